/*
 * Asks the backend for the heartbeat and turns the answer into a shared, read-only
 * HeartbeatResponse. send() goes through askAboutPlayer(), which compares the player's state
 * before and after the request and takes out of the answer what has become outdated meanwhile.
 * Only then does read() build the records; events and unlock levels are read by hand, with their
 * own checks. An answer without events or without a player's id counts as failed.
 */
#include "heartbeat.h"

#include "app/player/inventory.h"
#include "app/player/userdata.h"
#include "app/start/config.h"
#include "app/start/remoteconfig.h"
#include "foundation/log.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

/// Whether the app may be too old or too new for an event; throws nothing for odd texts but refuses them.
bool isForVersion(const Json &outputData, const QVersionNumber &appVersion)
{
    // The sign in refused says which side is ruled out. For app 3.1, a minVersion of 3.2 compares
    // greater, and times 1 that is positive: refused. A maxVersion of 3.2 times -1 is negative:
    // allowed. Equal versions give 0 and pass both.
    const auto compare = [&](const char *name, int refused) {
        const auto text = outputData[name].toText();
        if (text.isEmpty())
            return true;
        // Gets the place where the number stops. For "3.2beta" that is 3, short of the text's 7
        // characters, so the event is refused instead of being read as 3.2.
        qsizetype end = 0;
        const auto version = QVersionNumber::fromString(text, &end);
        if (end == text.size())
            return QVersionNumber::compare(version, appVersion) * refused <= 0;
        Log::warning(u"An event has the unreadable version '%1'"_s.arg(text), "eventsystem");
        return false;
    };
    return compare("minVersion", 1) && compare("maxVersion", -1);
}

/// The backend writes what is empty now as a list, now as an object: that is no change of an event.
Json withEmptyObjects(const Json &json)
{
    // Works at every depth: {"a": []} becomes {"a": {}}. Lists with elements stay lists, in their
    // order.
    if (json.isArray()) {
        QList<Json> elements;
        for (const auto &element : json)
            elements += withEmptyObjects(element);
        return elements.isEmpty() ? Json::parse("{}") : Json::array(elements);
    }
    if (!json.isObject())
        return json;
    QList<Json::Member> members;
    for (const auto &[name, value] : json.members())
        members.append({name.toUtf8(), withEmptyObjects(value)});
    return Json::object(members);
}

/// An event without a number there never begins, or never ends. A flag is none.
qint64 eventTime(const Json &time)
{
    // One fallback serves both ends: as a start it lies too far ahead to begin, as an end too far
    // ahead to finish.
    constexpr auto never = EventConfigResponseData::never;
    return time.type() == Json::Type::Bool ? never : time.toInteger(never);
}

QList<EventConfigResponseData> readEvents(const Json &events, const QVersionNumber &appVersion)
{
    // Only their presence is asked for. "order" and "multiplier" may be missing and then count as
    // 1.
    static constexpr const char *required[]
        = {"slug", "event_type", "sub_type", "start", "end", "outputData", "settings", "mobileTeasers"};
    QList<EventConfigResponseData> result;
    for (const auto &event : events) {
        // Stops at the first missing name, so the warning mentions just that one. The event is
        // dropped, the others are still read.
        const auto *missing = std::ranges::find_if(required, [&](const char *name) { return !event.contains(name); });
        if (missing != std::end(required)) {
            Log::warning(u"Event '%1' comes without %2"_s.arg(event["slug"].toText(), QLatin1StringView(*missing)),
                         "eventsystem");
            continue;
        }
        if (!isForVersion(event["outputData"], appVersion))
            continue;
        // The three Json fields are evened out here because operator== compares them; otherwise []
        // turning into {} would look like a new configuration.
        result.append({.slug = event["slug"].toText(),
                       .eventType = event["event_type"].toText(),
                       .subType = event["sub_type"].toText(),
                       .order = event["order"].toInteger(1),
                       .start = eventTime(event["start"]),
                       .end = eventTime(event["end"]),
                       .teaserData = withEmptyObjects(event["mobileTeasers"]),
                       .outputData = withEmptyObjects(event["outputData"]),
                       .settings = withEmptyObjects(event["settings"]),
                       .multiplier = event["multiplier"].toReal(1)});
    }
    return result;
}

/// A feature's entry counts more than an event's of the same name.
QHash<QString, UnlockConfig> readUnlockConfig(const Json &json)
{
    QHash<QString, UnlockConfig> result;
    // Without a feature list nothing is read, not even an event list that did come.
    if (!json["featureList"].isObject())
        return result;
    // The order decides: features are read last and overwrite events of the same name.
    for (const auto *list : {"eventList", "featureList"}) {
        for (const auto &[name, entry] : json[list].members())
            result[name] = Records::read<UnlockConfig>(entry, u"heartbeat"_s);
    }
    return result;
}

/// What changes between heartbeats, too.
struct PlayerNews {
    Json values; // by their names in the player's record
    QList<AvatarCosmeticData> cosmetics;
    ShopBonus chipsBonus;
    // Wallet and inventory are represented by their revision, which is enough to see that
    // something changed.
    int wallet;
    int inventory;

    bool operator==(const PlayerNews &) const = default;
    explicit PlayerNews(const App &app)
    {
        const auto &user = app.get<UserData>();
        const auto &record = user.record();
        // The names are those of the answer's "user" object, so that withoutOutdated() can write a
        // value back under the same name.
        values = Json::object({{"jackpotJoker", user.walletJoker()},
                               {"level", user.level()},
                               {"levelProgress", user.levelProgress()},
                               {"maxLevel", user.isMaxLevel()},
                               {"name", record.name},
                               {"avatar", record.avatar},
                               {"locale", record.locale},
                               {"newsletter", record.newsletter},
                               {"purgeDate", record.purgeDate}});
        cosmetics = user.equippedCosmetics();
        chipsBonus = user.dailyShopChipsBonus();
        wallet = user.walletRevision();
        inventory = app.get<InventoryData>().revision();
    }
};

/// News that came while the answer was on its way are newer than the state that it was made with.
Json withoutOutdated(const Json &heartbeat, const PlayerNews &then, const PlayerNews &now)
{
    auto user = heartbeat["user"];
    // Example: level 7 at the request, 8 now. The answer may still say 7, so 8 is written over it.
    // Values that didn't change here are left as the backend sent them.
    for (const auto &[name, value] : now.values.members()) {
        if (value != then.values[name])
            user = user.with(name.toUtf8(), value);
    }
    // There is only a revision and no value to put in, so null takes the place of the old balances
    // and the current ones stay.
    if (now.wallet != then.wallet)
        user = user.with("wallet", nullptr);
    if (now.inventory != then.inventory)
        user = user.with("inventory", nullptr);
    auto current = heartbeat.with("user", user);
    if (now.cosmetics != then.cosmetics)
        current = current.with("userCosmetics", nullptr);
    if (now.chipsBonus != then.chipsBonus)
        current = current.with("dailyShopBonus", nullptr);
    return current;
}

} // namespace

bool EventConfigResponseData::operator==(const EventConfigResponseData &other) const
{
    // A field added to the struct counts as a change only once it is listed here, too. std::tie
    // just refers to the fields, so no Json is copied.
    const auto compared = [](const EventConfigResponseData &event) {
        return std::tie(event.eventType, event.subType, event.order, event.start, event.end, event.multiplier,
                        event.teaserData, event.outputData, event.settings);
    };
    return compared(*this) == compared(other);
}

Heartbeat HeartbeatApi::read(const Json &json, const QVersionNumber &appVersion, int asked)
{
    auto heartbeat = std::make_shared<HeartbeatResponse>(Records::read<HeartbeatResponse>(json, u"heartbeat"_s));
    if (heartbeat->user.id.isEmpty())
        return nullptr;
    // These fields are no Q_PROPERTY of the record, so they are filled by hand after
    // Records::read().
    heartbeat->events = readEvents(json["events"], appVersion);
    heartbeat->featureUnlockConfig = readUnlockConfig(json);
    heartbeat->json = json;
    heartbeat->asked = asked;
    return heartbeat;
}

QCoro::Task<Reply> HeartbeatApi::askAboutPlayer(App &app, Endpoint endpoint, QList<Json::Member> fields)
{
    // Must be taken before the request is sent; later it would already contain the news that it is
    // meant to reveal.
    const PlayerNews before(app);
    auto reply = co_await app.get<ApiManager>().send(std::move(endpoint), std::move(fields));
    // Answers without a player's record, and those during which nothing happened, pass through
    // untouched.
    if (const PlayerNews now(app); reply && reply.json["user"] && now != before)
        reply.json = withoutOutdated(reply.json, before, now);
    co_return reply;
}

QCoro::Task<HeartbeatApi::Result> HeartbeatApi::send(App &app, QList<int> quietCodes)
{
    const auto version = app.get<Config>().appVersion();
    // Taken before sending: what happens from here on may be missing from the answer.
    const int asked = app.get<ApiManager>().nextMoment();
    auto reply = co_await askAboutPlayer(app, {.path = "heartbeat", .quietCodes = std::move(quietCodes), .force = true},
                                         {{"advertisingId", false},
                                          {"version", version.toString()},
                                          {"configRevision", app.get<RemoteConfig>().revision()},
                                          {"lobby", "social"},
                                          {"screen", "splash"}});
    if (!reply)
        co_return {reply, nullptr};
    // Taken as it stands, an answer without its events would end them all.
    auto heartbeat = reply.json["events"] ? read(reply.json, version, asked) : nullptr;
    // The reply is made to fail as well, so a caller who looks only at it doesn't take an unusable
    // answer for a success.
    if (!heartbeat)
        reply.fail(u"Error while finalizing response"_s);
    co_return {reply, heartbeat};
}

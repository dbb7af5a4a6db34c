/*
 * Keeps one SeasonCalendar for each event slug and fills it from the backend. requestData is the
 * path that data takes: it fetches the status, finds or adds the calendar and hands the answer
 * over. Socket messages, a returned connection, an expired chest and the turn of the day lead back
 * to it. Collecting sends a request, lets settle judge the outcome with the help of the calendar's
 * data, presents the gifts and only then reads the season again. Since nearly everything here
 * waits for answers, calendars are looked up anew after a wait, and slugs travel by value.
 */
#include "pluscalendar2.h"

#include "app/player/datamanager.h"
#include "app/player/userdata.h"
#include "app/session/session.h"
#include "app/start/config.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/features/linereturned.h"
#include "framework/features/offers.h"
#include "framework/features/settle.h"
#include "framework/features/teaseractions.h"
#include "framework/scenes/confirmation.h"
#include "framework/texts/localization.h"
#include "tiergift.h"

#include <QRegularExpression>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto scenesPath = u"pluscalendar2/scenes/"_s;
static const auto dayWatch = u"watch_day"_s;
// The name of the stored preference: with another one, the first visit would begin anew for
// everybody.
static const auto visitedKey = u"plus-calendar2"_s;
constexpr auto tag = "plus-calendar2";

static const auto &boosterType()
{
    return BoosterTypes::plusCalendar2Booster;
}

// m_none has an empty slug and never joins m_calendars. It stands in for a season that isn't
// there, and no status is written to it.
PlusCalendar2::PlusCalendar2(App &app) : BaseEvent(app, u"plus-calendar2"_s), m_none(newCalendar({}))
{
    connect(&app.get<Boosters>(), &Boosters::updated, this, [this] { setDirty(); });
    app.get<TeaserActions>().add(u"open_pluscalendar2"_s, [this](const QStringList &words) { open(words); });
    onLineReturned(app, this, [this] {
        for (const auto &config : configs())
            statusUpdate(config.slug);
    });
}

SeasonCalendar *PlusCalendar2::newCalendar(const QString &slug)
{
    return new SeasonCalendar(
        slug, [this] { return now(); }, this,
        [this](const QString &key) { return app().get<LocalizationManager>().keyExists(key); });
}

SeasonCalendar *PlusCalendar2::find(const QString &slug) const
{
    const auto found = std::ranges::find(m_calendars, slug, &SeasonCalendar::slug);
    return found == m_calendars.end() ? nullptr : *found;
}

SeasonCalendar *PlusCalendar2::findOrAdd(const QString &slug)
{
    // The signals are connected only for a new calendar, so repeated calls don't double them.
    // Calendars stay in the list when their season ends, so pointers to them remain valid.
    if (auto *known = find(slug))
        return known;
    auto *calendar = newCalendar(slug);
    m_calendars += calendar;
    connect(calendar, &SeasonCalendar::changed, this, [this] { setDirty(); });
    connect(calendar, &SeasonCalendar::chestExpired, this, [this, slug] { statusUpdate(slug); });
    return calendar;
}

SeasonCalendar *PlusCalendar2::calendar(const QString &slug) const
{
    if (slug.isEmpty())
        return latest();
    auto *known = find(slug);
    return known ? known : m_none;
}

SeasonCalendar *PlusCalendar2::latest() const
{
    // Strictly greater than a start of 0: a season without an end is passed over, and of two that
    // end together the one that came first stays. Ends of 0, 500 and 500 give the second.
    SeasonCalendar *latest = m_none;
    qint64 best = 0;
    for (auto *calendar : m_calendars) {
        if (calendar->exists() && calendar->data().expireCalendar > best) {
            latest = calendar;
            best = calendar->data().expireCalendar;
        }
    }
    return latest;
}

QDateTime PlusCalendar2::dayEnd() const
{
    return now().date().addDays(1).startOfDay();
}

BoosterData PlusCalendar2::booster() const
{
    const auto all = app().get<Boosters>().inventory().allBoosters();
    const auto found = std::ranges::find_if(all, [](const auto &one) { return one.type.contains(boosterType()); });
    return found == all.end() ? BoosterData() : *found;
}

bool PlusCalendar2::isBoosted() const
{
    return app().get<Boosters>().inventory().isBoosterActive(boosterType());
}

QCoro::Task<bool> PlusCalendar2::activate()
{
    on(u"_user_plus-calendar2"_s, [this](const Json &payload) { parseMessage(payload); });
    // Without a day to compare with, watchDay only sets its timer and asks for nothing; the loop
    // below reads the seasons itself.
    m_day = {};
    watchDay();
    bool any = false;
    for (const auto &config : QList(configs())) { // they may change meanwhile
        auto *calendar = findOrAdd(config.slug);
        calendar->setTheme(config.outputData["variant"].toText());
        calendar->setEnd(config.endTime());
        // The request has to stand on the left of ||. The other way round, the first success would
        // keep the remaining seasons from being read.
        any = co_await requestData(config.slug) || any;
    }
    co_return any;
}

/// Days turn at midnight, on the backend's clock: it may be a moment behind ours, and heartbeats may set it.
void PlusCalendar2::watchDay()
{
    // The day turns two seconds late here. At 23:59:50 this gives 23:59:48, so the timer waits 12
    // seconds and one millisecond; the extra millisecond makes sure that the next call finds the
    // new date.
    const auto late = now().addSecs(-2);
    const auto before = std::exchange(m_day, late.date());
    delayActionWithId(
        this, dayWatch, [this] { watchDay(); },
        std::chrono::milliseconds(late.msecsTo(m_day.addDays(1).startOfDay()) + 1));
    // The first call after activate has no day before it, and a heartbeat usually falls within the
    // same day: neither reads anything.
    if (!before.isValid() || before == m_day || !isActive())
        return;
    for (const auto &config : configs())
        statusUpdate(config.slug);
}

void PlusCalendar2::deactivate()
{
    clearDelayedActionWithId(this, dayWatch);
    // One season can end while others go on, so each is checked for its own configuration.
    // Finishing also matters to requestData, which then drops an answer that is still on its way.
    for (auto *calendar : m_calendars) {
        if (!standing().active || !configBySlug(calendar->slug()))
            calendar->finish();
    }
    // The popup that greet has queued may still be waiting for its turn.
    if (!isWanted())
        scenes().dropQueued(scenesPath + u"ultimatescene"_s);
}

void PlusCalendar2::started()
{
    // Looks for the configuration that ends last; those with an end of 0 are never chosen.
    const EventConfigResponseData *latest = nullptr;
    for (const auto &config : configs()) {
        if (config.end > (latest ? latest->end : 0))
            latest = &config;
    }
    // Copies the choice, so that nothing points into the list of configurations any longer. The
    // class name is needed because the new variable already hides the method of the same name in
    // its own initializer.
    const auto config = latest ? *latest : PlusCalendar2::config();
    if (!config.outputData["showPlusOnStart"].toBool() || m_plusShown || calendar(config.slug)->ownsAll()
        || app().get<DataManager>().isIntroLayerShown())
        return;
    // Set before the status is asked and never reset: a failed request isn't made up for at the
    // next start.
    m_plusShown = true;
    start(greet(config));
}

// Takes the configuration by value, because the caller's copy can be gone by the time the answer
// arrives.
QCoro::Task<> PlusCalendar2::greet(EventConfigResponseData config)
{
    if (co_await requestData(config.slug))
        scenes().queuePopupScene(scenesPath + u"ultimatescene"_s, Occasion::Offer, {{u"eventSlug"_s, config.slug}});
}

QCoro::Task<bool> PlusCalendar2::requestData(QString slug)
{
    const auto answer = co_await read<Json>({"plus-calendar2/status"}, {{"eventSlug", slug}});
    // Looked up after the wait, since the season may have ended in between. An answer for a
    // finished calendar without a configuration is dropped, so it can't revive the season; a
    // failed one leaves the old data as it is. A slug that has no calendar yet gets one.
    const auto *known = find(slug);
    if (!answer || !answer->isObject() || (known && known->isFinished() && !configBySlug(slug)))
        co_return false;
    findOrAdd(slug)->update(PlusCalendarData::from(*answer));
    co_return true;
}

// The signal follows only once the new data is in the calendar, so whoever listens can read it at
// once. When the request fails, there is no signal.
QCoro::Task<> PlusCalendar2::reloadAfterPurchase(QString slug)
{
    if (co_await requestData(slug))
        Q_EMIT purchaseUpdate();
}

QCoro::Task<> PlusCalendar2::reloadAfterCollectAll(QString slug)
{
    if (co_await requestData(slug))
        Q_EMIT collectedAll();
}

void PlusCalendar2::openMainScene(const QStringList &parameters)
{
    const auto slug = parameters.value(0), theme = parameters.value(1), kind = parameters.value(2);
    // Tiles and letters that don't name the theme bring an empty one.
    if (slug.isEmpty() || parameters.size() < 2 || !standing().active)
        return;
    // Any other third word, or none, leads to the main scene. Opening has an action of its own,
    // apart from the one that collects and pays.
    m_entering->open(&PlusCalendar2::enter, this, slug, theme,
                     kind == u"plusscene"             ? u"ultimatescene"_s
                         : kind == u"overchargescene" ? u"overchargescene2"_s
                                                      : u"mainscene"_s);
}

QCoro::Task<Outcome> PlusCalendar2::enter(QString slug, QString theme, QString scene)
{
    // Noted before the wait: if the player has gone elsewhere by the time the status is there, no
    // screen opens, yet the action counts as done.
    const PlayersPlace place(app());
    if (!co_await requestData(slug))
        co_return false;
    auto *calendar = findOrAdd(slug);
    // A theme that this client doesn't know is ignored, and the calendar keeps the one it has.
    if (SeasonCalendar::themes().contains(theme) && theme != calendar->theme())
        calendar->setTheme(theme);
    if (!place.isLeft())
        show(scene == u"mainscene" && !calendar->hasTileLayout() ? u"mainscene2"_s : scene, slug);
    co_return true;
}

void PlusCalendar2::show(const QString &scene, const QString &slug, QVariantMap parameter)
{
    static const QStringList large{u"mainscene"_s, u"mainscene2"_s, u"overviewscene"_s};
    const auto address = scenesPath + scene;
    // Inserted last, so it replaces an eventSlug that the caller may have put into the parameters.
    parameter.insert(u"eventSlug"_s, slug);
    if (large.contains(scene))
        scenes().showOverlayScene(address, parameter);
    else if (!scenes().isSceneOpen(address))
        scenes().showPopupScene(address, parameter);
}

QString PlusCalendar2::offerOf(const QString &slug) const
{
    const auto *config = configBySlug(slug);
    return config ? config->outputData["offerSlug"].toText() : QString();
}

void PlusCalendar2::triggerOffer(const QString &slug)
{
    unblockOffers();
    app().get<OfferManager>().trigger({.slug = offerOf(slug), .force = true, .wanted = true});
}

void PlusCalendar2::blockOffers()
{
    // Blocks under the event's name, which unblockOffers has to use as well to lift the same
    // block.
    app().get<OfferManager>().blockOffersWithTimer(name(), 20s);
}

void PlusCalendar2::unblockOffers()
{
    app().get<OfferManager>().unblockOffers(name());
}

void PlusCalendar2::refreshPlayer()
{
    app().get<Session>().reload();
}

/// When the answer was lost, the days themselves tell what they have paid.
QCoro::Task<Outcome> PlusCalendar2::takeStage(QString slug, int number)
{
    const PlayersPlace place(app());
    // A copy, because the calendar's data changes during the request. paid compares the current
    // data with it each time it is called, and so finds the days that were collected in between.
    const auto before = calendar(slug)->data();
    const auto paid = [&] { return calendar(slug)->data().paidSince(before); };
    auto won
        = co_await ask<PlusCollectData>({"plus-calendar2/reward/collect"}, {{"number", number}, {"eventSlug", slug}});
    // Without a day there is nothing to present, so the answer is turned into a failure and has to
    // be settled by the calendar's data.
    if (won && !won->stage.isObject())
        won.fail(u"The day is missing"_s);
    const auto outcome
        = co_await settle(won, [=, this] { return requestData(slug); }, [&] { return !paid().isEmpty(); });
    if (!isDone(outcome))
        co_return outcome;
    // first() needs at least one paid day, which is the very check that settle was given for a
    // failed answer. In that case the calendar already knows of the gift, so only a real answer
    // needs renew.
    const auto gifts = won ? *won : PlusCollectData{.stage = Records::write(paid().first())};
    presentGifts(place, u"collectrewardscene"_s, slug, QVariant::fromValue(gifts));
    if (won)
        co_await renew(slug); // behind the gifts, so that nothing offers them a second time
    co_return true;
}

/// After what went well: nobody hears that this didn't.
QCoro::Task<> PlusCalendar2::renew(QString slug)
{
    const auto read = [&] { return requestData(slug); };
    // One second try and no more; if that fails too, the calendar keeps its data until the next
    // status.
    if (!co_await unasked(read))
        co_await unasked(read);
}

/// At once, although the action goes on until the calendar knows that they are collected.
void PlusCalendar2::presentGifts(const PlayersPlace &askedAt, const QString &scene, const QString &slug,
                                 const QVariant &response)
{
    const auto address = scenesPath + scene;
    const QVariantMap parameter{{u"eventSlug"_s, slug}, {u"response"_s, response}};
    // If the player has moved on, or the same screen still shows earlier gifts, these wait in the
    // queue instead of being pushed in or lost.
    if (askedAt.isLeft() || scenes().isSceneOpen(address))
        scenes().queuePopupScene(address, Occasion::News, parameter);
    else
        scenes().showPopupScene(address, parameter);
}

// Serves both ways of taking everything: collectAll brings no fields, buyAndTakeAll brings the
// price. The slug is added here for both.
QCoro::Task<Outcome> PlusCalendar2::takeAll(QString slug, Endpoint endpoint, QList<Json::Member> fields)
{
    const PlayersPlace place(app());
    const auto before = calendar(slug)->data();
    const auto paid = [&] { return calendar(slug)->data().paidSince(before); };
    const auto reply = co_await send(std::move(endpoint), fields << Json::Member{"eventSlug", slug});
    const auto outcome
        = co_await settle(reply, [=, this] { return requestData(slug); }, [&] { return !paid().isEmpty(); });
    if (!isDone(outcome))
        co_return outcome;
    // Stands in for a lost answer: the rewards of all days paid since the copy was made, in an
    // object with a "data" list, so that the scene gets a response here too. With a reply this
    // list goes unused.
    QList<Json> won;
    for (const auto &day : paid()) {
        for (const auto &reward : day.allRewards())
            won += Records::write(reward);
    }
    const auto response = reply ? reply.json : Json::object({{"data", Json::array(won)}});
    presentGifts(place, u"collectallrewardsscene"_s, slug, QVariant::fromValue(response));
    if (reply)
        co_await renew(slug);
    co_return true;
}

QCoro::Task<Outcome> PlusCalendar2::buyAndTakeAll(QString slug)
{
    // Read once, before the question, so the backend is sent the same price that the player has
    // confirmed, even if the season changes meanwhile.
    const int price = calendar(slug)->unlockAllPrice();
    if (!co_await Confirmation::askForJokers(app(), price))
        co_return Outcome::cancelled();
    co_return co_await takeAll(slug, {"plus-calendar2/rewards/buy-collect"}, {{"price", price}});
}

QCoro::Task<Outcome> PlusCalendar2::buyStage(QString slug, int number)
{
    // The pointer is used only before the first wait, as an update may replace the stages; the
    // price is kept by value. An unknown stage has the price 0 and ends as cancelled without a
    // question.
    const auto *stage = calendar(slug)->data().stage(number);
    const int price = stage ? stage->jokerPrice : 0;
    if (price < 1 || !co_await Confirmation::askForJokers(app(), price))
        co_return Outcome::cancelled();
    const auto reply
        = co_await send({"plus-calendar2/reward/buy"}, {{"number", number}, {"price", price}, {"eventSlug", slug}});
    if (reply)
        co_await renew(slug);
    // A bought stage no longer has a price. If the answer is lost but the price has gone from 4 to
    // 0, the purchase can still be recognised.
    const auto isBought = [&] {
        const auto *after = calendar(slug)->data().stage(number);
        return after && after->jokerPrice < 1;
    };
    co_return co_await settle(reply, [=, this] { return requestData(slug); }, isBought);
}

QCoro::Task<Outcome> PlusCalendar2::takeChest(QString slug)
{
    const PlayersPlace place(app());
    // Taken before the request, while the calendar still describes the full chest; the reply isn't
    // read for gifts. If it fails, a chest that is no longer full tells that it was paid out.
    const auto gifts = TierGift::ofChest(calendar(slug)->data());
    const auto reply = co_await send({"plus-calendar2/overcharge-chest/collect"}, {{"eventSlug", slug}});
    const auto outcome = co_await settle(
        reply, [=, this] { return requestData(slug); }, [&] { return !calendar(slug)->isChestFull(); });
    if (!isDone(outcome))
        co_return outcome;
    presentGifts(place, u"overchargecollectrewardscene"_s, slug, QVariant::fromValue(gifts));
    if (reply)
        co_await renew(slug);
    co_return true;
}

QCoro::Task<Outcome> PlusCalendar2::buySeasonBooster(QString slug)
{
    const int price = calendar(slug)->data().boosterJokerPrice;
    // The two signals enclose the question. The closing one comes before any return, so it follows
    // whatever the answer is.
    Q_EMIT childrenSceneOpened();
    const auto answer
        = co_await Confirmation::ask(app(),
                                     {.icon = u"pluscalendar2/graphics/boosters/booster_icon"_s,
                                      .headline = text(calendar(slug)->boosterKey()),
                                      .description = text(u"pluscalendar2.buy_now"_s),
                                      .confirmButton = text(u"pluscalendar2.booster_price"_s, {{u"amount"_s, price}}),
                                      .cancelButton = text(u"div.no_button"_s),
                                      .jokers = price});
    Q_EMIT childrenSceneClosed();
    if (answer != Confirmation::Button::Confirm)
        co_return Outcome::cancelled();
    // Checked only after the player has confirmed. Even if jokers are bought now, this ends as
    // cancelled, and the booster has to be chosen again.
    if (app().get<UserData>().walletJoker() < price) {
        co_await Confirmation::offerJokers(app());
        co_return Outcome::cancelled();
    }
    const auto outcome = co_await app().get<Boosters>().book(
        boosterType(), {.path = "plus-calendar2/booster/buy", .handleBadConnection = false}, {{"eventSlug", slug}});
    // Started without waiting, and after a failed booking too; the outcome returned is that of the
    // booking alone.
    start(renew(slug));
    co_return outcome;
}

void PlusCalendar2::buyBooster()
{
    // Without a joker price in the inventory's entry nothing is bought.
    if (const auto wanted = booster(); wanted.buy.joker)
        app().get<Boosters>().buy(wanted.type, wanted.multiplier);
}

bool PlusCalendar2::isFirstVisit() const
{
    return Preferences::get<int>(visitedKey) == 0;
}

void PlusCalendar2::endFirstVisit()
{
    if (isFirstVisit())
        Preferences::set(visitedKey, 1);
}

int PlusCalendar2::tierOf(int mobileUsdPrice) const
{
    return priceTier(mobileUsdPrice, app().get<Config>().platform() == Config::Platform::IOS);
}

bool PlusCalendar2::sellsBoth(const PlusShopItem &complete) const
{
    // The tier limits only iOS: there a tier of 4 is still sold and 5 isn't, while other platforms
    // sell both. An empty slug means that there is no complete pass to sell.
    return !complete.slug.isEmpty() && (complete.tier <= 4 || app().get<Config>().platform() != Config::Platform::IOS);
}

void PlusCalendar2::handleReward(QString &key, SerializedReward &reward) const
{
    static const QStringList others{u"pluscalendar2spinbooster"_s, u"pluscalendar2booster"_s};
    // Done first, so that the check of the theme below also covers rewards that came under one of
    // the other names.
    if (others.contains(key))
        key = boosterType();
    if (key == boosterType() && !reward.theme.isEmpty() && !SeasonCalendar::themes().contains(reward.theme))
        reward.theme.clear(); // newer than this client
}

RewardLook PlusCalendar2::rewardLook(const SerializedReward &reward) const
{
    // A booster whose theme handleReward has cleared ends up here as well and gets the default
    // look instead of a key made from an unknown theme.
    if (reward.type != boosterType() || reward.theme.isEmpty())
        return {};
    return {.nameKey = u"pluscalendar2.booster_"_s + reward.theme};
}

void PlusCalendar2::parseMessage(const Json &payload)
{
    const auto event = payload["event"].toText();
    const auto slug = payload["eventSlug"].toText();
    auto *calendar = find(slug);
    if (event == u"stage-progress" || event == u"stage-achieved") {
        // -1 marks a missing number, because 0 is a valid progress.
        const auto number = payload["number"].toInteger(-1);
        const auto progress = payload["progress"].toInteger(-1);
        if (number < 0 || progress < 0)
            Log::warning(u"Socket - %1 data is null"_s.arg(event), tag);
        else if (const auto *stage = calendar ? calendar->data().stage(int(number)) : nullptr) {
            // Has to be worked out before setProgress overwrites the old value. From 80 to 100 the
            // status is read once; a repeated 100 doesn't read it again.
            const bool fills = stage->progress < 100 && progress >= 100;
            calendar->setProgress(int(number), int(progress));
            if (fills)
                statusUpdate(slug); // which alone tells what can be collected now
        }
    } else if (event == u"plus-enabled") {
        if (calendar)
            start(reloadAfterPurchase(slug));
    } else if (event == u"overcharge-chest-collect") {
        if (calendar)
            statusUpdate(slug);
    } else if (event == u"overcharge-chest-progress-updates" && calendar) {
        const auto chest = payload["collectables"];
        // Taken straight from the message without asking for the status; a missing progress counts
        // as 0.
        calendar->setChest(chest["status"].toText(), int(chest["progress"].toInteger()));
    }
}

/// Pictures of themes that are newer than this client come from the network as well; a name that could lead elsewhere
/// doesn't.
static QString pictureFolder(const SeasonCalendar &calendar)
{
    static const QRegularExpression plain(u"^[A-Za-z0-9_-]+$"_s);
    const auto theme = calendar.sentTheme();
    // A theme with a slash or a dot in it, for example, doesn't match, and the folder of the
    // calendar's own theme is used.
    return u"events/pluscalendar2/"_s + (plain.match(theme).hasMatch() ? theme : calendar.theme());
}

QList<Teaser> PlusCalendar2::teasers() const
{
    using enum Teaser::Type;
    QList<Teaser> teasers;
    for (const auto *calendar : m_calendars) {
        if (!calendar->exists() || !calendar->data().hasOpenStages)
            continue;
        const auto folder = pictureFolder(*calendar);
        const auto add = [&](Teaser::Type type, const QString &view, const QString &asset, const QString &kind = {}) {
            // The three parameters follow the order in which openMainScene reads its words: slug,
            // theme, kind.
            QVariantMap parameters{{u"param1"_s, calendar->slug()},
                                   {u"param2"_s, calendar->sentTheme()},
                                   {u"action"_s, u"open_pluscalendar2"_s}};
            if (!asset.isEmpty())
                parameters.insert(u"assetUrl"_s, folder + asset);
            if (!kind.isEmpty())
                parameters.insert(u"param3"_s, kind);
            teasers += {.type = type,
                        .view = u"pluscalendar2/teaser/"_s + view,
                        .parameters = parameters,
                        .endTime = calendar->eventEnd()};
        };
        add(Lobby, u"lobby teaser plus"_s, u"/lobbyteaser/lobbyteaser_{locale}.png"_s);
        // A season brings five teasers, or four once all its passes are owned. Two seasons, one of
        // them fully owned, give 5 + 4 and the shared bar: 10.
        if (!calendar->ownsAll())
            add(Lobby, u"lobby teaser plus"_s, u"/lobbyteaser_plus/lobbyteaserplus_{locale}.png"_s, u"plusscene"_s);
        add(Big, u"big teaser"_s, u"/bigteaser/lobbyteaser_{locale}.png"_s);
        add(Feature, u"feature teaser"_s, u"/feature.png"_s);
        add(TabRight, u"tab teaser"_s, {});
    }
    // One bar for all seasons, ending with the latest; it is left out when no season has added a
    // teaser.
    if (!teasers.isEmpty())
        teasers += {.type = Bar, .view = u"pluscalendar2/teaser/bar teaser"_s, .endTime = latest()->eventEnd()};
    return teasers;
}

QList<PlacedView> PlusCalendar2::views() const
{
    // Only the latest season counts: once it is fully owned there is no card, even if an earlier
    // one still has a pass to sell.
    if (!latest()->exists() || latest()->ownsAll())
        return {};
    return {{.place = u"shop cards"_s, .view = u"pluscalendar2/shop card"_s, .id = u"plus-pass-pc2"_s}};
}

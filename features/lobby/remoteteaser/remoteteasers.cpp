#include "remoteteasers.h"

#include "foundation/log.h"
#include "framework/content/remoteassets.h"
#include "framework/payment/paymentmanager.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;

namespace {

using Template = RemoteTeaserConfig::Template;

constexpr auto logTag = "teasersystem";

struct RemotePlace {
    const char *key;
    Teaser::Type type;
    const char *pictureView;
};
constexpr RemotePlace remotePlaces[] = {
    {"_rotationteaser", Teaser::Type::Rotation, "teaser/rotation event remote image"},
    {"_lobbyteaser", Teaser::Type::Lobby, "teaser/lobby event remote image"},
    {"_barteaser", Teaser::Type::Bar, "teaser/bar event remote image"},
    {"_featureteaser", Teaser::Type::Feature, "teaser/feature event remote image"},
    {"_bigteaser", Teaser::Type::Big, "teaser/big event remote image"},
    {"_fullscreenteaser", Teaser::Type::Fullscreen, "teaser/fullscreen teaser remote image scene"},
    {"_tabrightteaser", Teaser::Type::TabRight, "teaser/remote image event tabright"},
};

/// A flag under a key is about the event's own tiles.
QList<Json> elementsOf(const Json &value)
{
    QList<Json> elements;
    if (value.isArray()) {
        for (const auto &element : value)
            elements += element;
    } else if (value.isObject()) {
        elements += value;
    }
    elements.removeIf([](const Json &element) { return element.isEmpty(); });
    return elements;
}

/// Empty, with a line in the log, when the template has no view for that place.
QString viewOf(const RemoteTeaserConfig &config)
{
    if (config.kind == Template::RemoteImage)
        return QString::fromLatin1(std::ranges::find(remotePlaces, config.type, &RemotePlace::type)->pictureView);
    if (config.kind == Template::Custom && !config.address.isEmpty())
        return config.address;
    if (config.kind == Template::BuyTeaser && config.type == Teaser::Type::Lobby)
        return u"teaser/buy teaser"_s;
    const QLatin1StringView type(QMetaEnum::fromType<Teaser::Type>().valueToKey(int(config.type)));
    Log::error(u"Unknown TeaserTemplate provided for %1, skipping!"_s.arg(type), logTag);
    return {};
}

QVariantMap parametersOf(const RemoteTeaserConfig &config)
{
    return {{u"id"_s, config.id()},
            {u"asset"_s, config.asset},
            {u"eventEnd"_s, config.endTime}, // also a tile without a countdown needs it
            {u"action"_s, config.action},
            {u"parameters"_s, config.parameters}};
}

} // namespace

QList<RemoteTeaserConfig> remoteTeasersOf(const QList<EventConfigResponseData> &events)
{
    QList<RemoteTeaserConfig> configs;
    const auto add = [&](const EventConfigResponseData &event, const RemotePlace &place, const Json &element) {
        if (!element.isObject()) {
            Log::trace(u"Remote Teaser"_s,
                       u"In %1 Remote Teaser (%2) Configuration could not be parsed: %3"_s.arg(
                           event.slug, QLatin1StringView(place.key), element.toText()),
                       logTag);
            return;
        }
        const RemoteTeaserConfig config(element, place.type, event.endTime());
        if (config.deactivated)
            return;
        if (std::ranges::find(configs, config.id(), &RemoteTeaserConfig::id) != configs.end()) {
            Log::warning(u"Duplicated Teaser (%1) in %2"_s.arg(config.id(), event.slug), logTag);
            return;
        }
        configs += config;
        Log::print(u"Teaser found: %1 in %2 "_s.arg(config.id(), event.slug), logTag);
    };
    for (const auto &event : events) {
        if (!event.teaserData.isObject())
            continue;
        for (const auto &place : remotePlaces) {
            for (const auto &element : elementsOf(event.teaserData[place.key]))
                add(event, place, element);
        }
    }
    return configs;
}

RemoteTeaserChanges changesBetween(const QList<RemoteTeaserConfig> &held, const QList<RemoteTeaserConfig> &told)
{
    RemoteTeaserChanges changes{held, told};
    changes.gone.removeIf([&](const auto &config) { return told.contains(config); });
    changes.come.removeIf([&](const auto &config) { return held.contains(config); });
    return changes;
}

DynamicRemoteTeaserable::DynamicRemoteTeaserable(const RemoteTeaserConfig &config) : m_config(config)
{
    const auto view = config.type == Teaser::Type::Fullscreen ? QString() : viewOf(config);
    if (view.isEmpty())
        return;
    if (config.kind != Template::Custom && config.asset.isEmpty())
        Log::warning(u"Remote Image Teaser initializing is missing Asset Url!"_s, "eventsystem");
    m_teasers += {.type = config.type,
                  .view = view,
                  .priority = config.priority,
                  .parameters = parametersOf(config),
                  .endTime = config.countdown ? config.endTime : QDateTime()};
}

RemoteTeasers::RemoteTeasers(App &app) : BaseFeature(app, u"remote-teaser"_s)
{
    connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, this,
            [this] { offers.clear(); }); // and their carts
}

RemoteTeasers::~RemoteTeasers()
{
    for (auto &[id, teaserable] : m_teaserables)
        app().get<TeaserManager>().remove(&teaserable);
}

QList<RemoteTeaserConfig> RemoteTeasers::held() const
{
    QList<RemoteTeaserConfig> configs;
    for (const auto &[id, teaserable] : m_teaserables)
        configs += teaserable.config();
    return configs;
}

void RemoteTeasers::onHeartbeat(const Heartbeat &heartbeat)
{
    auto &manager = app().get<TeaserManager>();
    const auto [gone, come] = changesBetween(held(), remoteTeasersOf(heartbeat->events));
    for (const auto &config : gone) {
        const auto id = config.id();
        const bool updated = std::ranges::find(come, id, &RemoteTeaserConfig::id) != come.end();
        Log::print((updated ? u"Remove updated Teaser: "_s : u"Remove Obsolete Teaser: "_s) + id, logTag);
        manager.remove(&m_teaserables.at(id));
        m_teaserables.erase(id);
        // not beside others, which have the same view and may still wait
        if (config.type == Teaser::Type::Fullscreen
            && std::ranges::count(held(), config.type, &RemoteTeaserConfig::type) == 0)
            scenes().dropQueued(viewOf(config));
    }
    for (const auto &config : come) {
        Log::print(u"Teaser Created: "_s + config.id(), logTag);
        manager.add(&m_teaserables.try_emplace(config.id(), config).first->second);
        if (config.type == Teaser::Type::Fullscreen)
            showFullscreen(config);
    }
}

void RemoteTeasers::showFullscreen(const RemoteTeaserConfig &config)
{
    if (config.kind == Template::RemoteImage)
        start(preloadAndShow(config), logTag);
    else if (const auto view = viewOf(config); !view.isEmpty())
        scenes().queueOverlayScene(view, Occasion::Intro);
}

QCoro::Task<> RemoteTeasers::preloadAndShow(RemoteTeaserConfig config)
{
    const auto ending = app().get<LocalizationManager>().locale() + u".png"_s;
    QMap<QString, QString> pictures{{u"background"_s, config.asset + u"/bg_"_s + ending}};
    if (!config.action.isEmpty())
        pictures.insert(u"button"_s, config.asset + u"/button_"_s + ending);
    auto parameters = parametersOf(config);
    for (const auto &[name, address] : pictures.asKeyValueRange()) {
        if ((co_await app().get<RemoteAssets>().load(address, {64, 64})).isNull())
            co_return;
        parameters.insert(name, address);
    }
    if (held().contains(config)) // it may have ended meanwhile
        scenes().queueOverlayScene(viewOf(config), Occasion::Intro, {{u"teaserConfig"_s, parameters}});
}

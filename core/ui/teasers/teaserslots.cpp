#include "teaserslots.h"

#include "foundation/log.h"
#include "framework/features/featurelist.h"

using namespace Qt::StringLiterals;

namespace {

struct SlotCandidate {
    const TeaserSource *source;
    int priority;
};

/// The first one is the best.
QList<SlotCandidate> candidatesFor(const TeaserSlotConfig &config, const QList<const TeaserSource *> &sources,
                                   SlotScene scene)
{
    QList<SlotCandidate> candidates;
    const auto add = [&](const TeaserSource *source, qsizetype priority) {
        if (source->isEnabled() && std::ranges::find(candidates, source, &SlotCandidate::source) == candidates.end())
            candidates += {source, int(priority)};
    };
    const auto fill = [&](bool events) {
        for (const auto *source : sources) {
            if (source->isAnEvent() == events)
                add(source, candidates.size());
        }
    };
    for (qsizetype place = 0; place < config.featureOrder.size(); ++place) {
        const auto named = std::ranges::find(sources, config.featureOrder[place], &TeaserSource::name);
        if (named != sources.end())
            add(*named, place);
    }
    if (config.fillEvents)
        fill(true);
    if (config.fillFeatures)
        fill(false);
    for (auto &[source, priority] : candidates) {
        const int inScene
            = scene == SlotScene::Game ? source->remoteSlotPlayScenePriority() : source->remoteSlotLobbyPriority();
        for (const int remote : {source->remotePriority(), inScene}) {
            if (remote != -1)
                priority = remote;
        }
    }
    std::stable_sort(candidates.begin(), candidates.end(), [](auto &a, auto &b) { return a.priority < b.priority; });
    return candidates;
}

std::optional<Teaser> barTeaserOf(const TeaserSource &source, const QStringList &broken)
{
    for (auto teaser : source.shownTeasers()) {
        if (teaser.type == Teaser::Type::Bar && !broken.contains(teaser.view)) {
            teaser.feature = source.name();
            return teaser;
        }
    }
    return {};
}

} // namespace

QMap<QString, Teaser> slotWinners(const QList<TeaserSlotConfig> &configs, const QList<const TeaserSource *> &sources,
                                  SlotScene scene, const QStringList &broken)
{
    QMap<QString, Teaser> winners;
    QList<const TeaserSource *> shown;
    for (const auto &config : configs) {
        if (config.lobbyOnly && scene != SlotScene::Lobby)
            continue;
        for (const auto &candidate : candidatesFor(config, sources, scene)) {
            if (shown.contains(candidate.source))
                continue;
            if (const auto teaser = barTeaserOf(*candidate.source, broken)) {
                winners.insert(config.name, *teaser);
                shown += candidate.source;
                break;
            }
        }
    }
    return winners;
}

TeaserSlots::TeaserSlots(App &app) : m_app(app)
{
    for (const auto &[name, config] : FeatureSettings::barTeaser().members()) {
        m_configs += {name, config["featureOrder"].toTexts(), config["fillEvents"].toBool(),
                      config["fillFeatures"].toBool(), config["lobbyOnly"].toBool()};
    }
    const auto *manager = app.find<TeaserManager>();
    if (!manager)
        return;
    // Later, for a source also tells of its own end, when it can't be asked any more.
    connect(manager, &TeaserManager::changed, this, &TeaserSlots::update, Qt::QueuedConnection);
    update();
}

void TeaserSlots::drop(const QString &view)
{
    if (m_broken.contains(view))
        return;
    Log::error(u"Bar Teaser loaded with errors. "_s + view, "teasersystem");
    m_broken += view;
    QMetaObject::invokeMethod(this, &TeaserSlots::update, Qt::QueuedConnection);
}

/// The features in the order of the house, whichever began first, and then what the backend has made up.
QList<const TeaserSource *> TeaserSlots::sources() const
{
    const auto &features = m_app.get<FeatureList>().all();
    QList<const TeaserSource *> all(features.begin(), features.end());
    for (const auto *source : m_app.get<TeaserManager>().sources()) {
        if (!all.contains(source))
            all += source;
    }
    return all;
}

void TeaserSlots::update()
{
    const auto winners = [this, all = sources()](SlotScene scene) {
        QVariantMap map;
        const auto teasers = slotWinners(m_configs, all, scene, m_broken);
        for (const auto &[name, teaser] : teasers.asKeyValueRange())
            map.insert(name, QVariant::fromValue(teaser));
        return map;
    };
    const auto inLobby = winners(SlotScene::Lobby), inGame = winners(SlotScene::Game);
    if (inLobby == m_inLobby && inGame == m_inGame)
        return;
    m_inLobby = inLobby;
    m_inGame = inGame;
    Q_EMIT changed();
}

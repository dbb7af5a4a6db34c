#include "journeypanelmap.h"

#include "journeyworlds.h"

using namespace Qt::StringLiterals;

void JourneyPanelMap::componentComplete()
{
    connect(&App::of(qmlEngine(this)).get<JourneyWorlds>(), &BaseFeature::updated, this, &JourneyPanelMap::follow);
    follow();
}

void JourneyPanelMap::follow()
{
    const auto &journey = App::of(qmlEngine(this)).get<JourneyWorlds>();
    const auto place = u"%1/%2"_s.arg(journey.activeWorld().worldSlug).arg(journey.activeChapter().index);
    if (std::exchange(m_place, place) == place) {
        if (m_map)
            m_map->marker()->moveToNode(journey.activeNode().index);
        return;
    }
    m_scope = std::make_unique<Scope>();
    start(load(*m_scope), "journey-worlds");
}

QCoro::Task<> JourneyPanelMap::load(Scope &scope)
{
    auto &app = App::of(qmlEngine(this));
    const auto &journey = app.get<JourneyWorlds>();
    m_loading = true;
    Q_EMIT changed();
    auto map = co_await scope.wait(ChapterMap::load(app, journey.activeWorld().worldSlug, journey.activeChapter(),
                                                    journey.activeChapterNodes(), true));
    m_map.swap(map); // the old one outlives its view
    m_loading = false;
    Q_EMIT changed();
}

#pragma once

#include "features/journeys/worlds/journeyapi.h"
#include "framework/features/action.h"
#include "framework/features/loading.h"

class JourneyWorlds;

/// The ends of chapters, journeys and seasons: chests, the way on, the score, and what becomes of the keys.
class JourneyEndings : public QObject
{
    Q_OBJECT
    APP_SINGLETON(JourneyEndings)
    Q_PROPERTY(Loading *score MEMBER m_score CONSTANT)
    Q_PROPERTY(JourneyStatsOverview stats READ stats NOTIFY changed)
    Q_PROPERTY(bool seasonOver READ isSeasonOver NOTIFY changed)
    Q_PROPERTY(ChapterNodeData endpoint READ endpoint NOTIFY changed)
    /// A popup closes when the action that it follows has succeeded. So each has its own, and one that opens from
    /// another doesn't close that.
    Q_PROPERTY(Action *opening MEMBER m_opening CONSTANT)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)
    Q_PROPERTY(Action *leaving MEMBER m_leaving CONSTANT)
    Q_PROPERTY(Action *converting MEMBER m_converting CONSTANT)

public:
    explicit JourneyEndings(App &app);

    /// The place of the first chest of the endpoint that can be collected; -1 when there is none.
    Q_INVOKABLE int chestToOpen() const;
    Q_INVOKABLE void showScore() { m_score->run(&JourneyEndings::loadScore, this); }
    /// A chest of the endpoint; then the way on opens, if there is one.
    Q_INVOKABLE void collectChest(int node, int stage) { m_opening->run(&JourneyEndings::collect, this, node, stage); }
    /// Into the next chapter, with all that waits in this one.
    Q_INVOKABLE void goOn(int chapter, bool collectFirst)
    {
        m_leaving->run(&JourneyEndings::nextChapter, this, chapter, collectFirst);
    }
    Q_INVOKABLE void collectAll() { m_collecting->run(&JourneyEndings::collectEverything, this); }
    Q_INVOKABLE void collectOvercharge() { m_opening->run(&JourneyEndings::emptyOvercharge, this); }
    Q_INVOKABLE void startOver() { m_leaving->run(&JourneyEndings::restart, this); }
    /// The season is over: keys that are left can become chips.
    Q_INVOKABLE void leaveSeason() { m_leaving->run(&JourneyEndings::offerConversion, this); }
    Q_INVOKABLE void convertKeys() { m_converting->run(&JourneyEndings::convert, this); }

    const JourneyStatsOverview &stats() const { return m_stats; }
    /// Shows and collects all that still lies in a chapter before the player leaves it. Cancelled when he would rather
    /// stay.
    QCoro::Task<Outcome> collectWhatWaits();

    bool isSeasonOver() const;
    ChapterNodeData endpoint() const;

Q_SIGNALS:
    void changed();

private:
    QCoro::Task<bool> loadScore();
    QCoro::Task<Outcome> collect(int node, int stage);
    QCoro::Task<Outcome> nextChapter(int chapter, bool collectFirst);
    QCoro::Task<Outcome> collectEverything();
    QCoro::Task<Outcome> emptyOvercharge();
    QCoro::Task<Outcome> restart();
    QCoro::Task<Outcome> offerConversion();
    QCoro::Task<Outcome> convert();
    bool isJourneyDone() const;
    void showWayOn(int stage);
    void openChapterFinished(bool completed);

    App &m_app;
    JourneyWorlds &m_journey;
    JourneyStatsOverview m_stats;
    Loading *const m_score;
    Action *const m_opening;
    Action *const m_collecting;
    Action *const m_leaving;
    Action *const m_converting;
    int m_untold = 0; // the chest whose way on is left to the totem
};

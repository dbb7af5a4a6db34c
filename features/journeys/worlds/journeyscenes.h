#pragma once

#include "framework/scenes/scenesmanager.h"
#include "journeydata.h"

class JourneyWorlds;

/// Opens the screens of the journey. Some exist only while a season runs.
class JourneyScenes : public QObject
{
    Q_OBJECT
    APP_SINGLETON(JourneyScenes)

public:
    enum Screen {
        World,
        EventWorld,
        Chapter,
        Announcement,
        Notification,
        Help,
        EndOfSeason,
        FinishedScore,
        FinishedDecide,
        KeyConversion,
        OverchargeReward,
        OverchargeChest,
        FinishedConfirmation,
        Finished,
        ChapterCollect,
        Compass,
        PlusShop,
        KeyShop,
        KeyFactory,
        ChapterFinished,
        CollectAll,
        OutOfKeys,
        GoldLayer,
        Reset
    };
    Q_ENUM(Screen)

    explicit JourneyScenes(App &app);

    Q_INVOKABLE void open(JourneyScenes::Screen screen, const QVariantMap &parameter = {});
    /// A popup that comes by itself.
    void queue(Screen screen, Occasion occasion, const QVariantMap &parameter = {});

    /// The chapter that the player is in.
    Q_INVOKABLE void openChapter();
    void openChapter(const WorldData &world, const ChapterData &chapter, const QList<ChapterNodeData> &nodes);
    /// The world of an event. Without its chapters it asks for them itself.
    void openEventWorld(const WorldData &world, const QList<ChapterData> &chapters = {});
    void openCompass(const ChapterNodeData &node);
    /// Full, it gives its rewards; else it tells how it fills.
    Q_INVOKABLE void openOverchargeChest();
    Q_INVOKABLE void openKeyFactory(bool openChapterSceneOnBack);
    /// Whether all of it is done, and the chapter that follows.
    void openChapterFinished(bool completed, int nextChapterIndex, bool hasOpenCollectables);
    Q_INVOKABLE void openNotification(const QString &title, const QString &message);
    Q_INVOKABLE void openAnnouncement(const QString &videoName, const QString &action, const QDateTime &start,
                                      const QDateTime &end);

private:
    App &m_app;
    JourneyWorlds &m_journey;
};

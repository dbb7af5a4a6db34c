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

    static QString addressOf(Screen screen);
    Q_INVOKABLE void open(JourneyScenes::Screen screen, const QVariantMap &parameter = {});
    /// A popup that comes by itself.
    void queue(Screen screen, Occasion occasion, const QVariantMap &parameter = {});

    /// The chapter that the player is in.
    Q_INVOKABLE void openChapter();
    void openChapter(const WorldData &world, const ChapterData &chapter, const QList<ChapterNodeData> &nodes);
    /// Opens the world of an event. When no chapters are given, its screen fetches them.
    void openEventWorld(const WorldData &world, const QList<ChapterData> &chapters = {});
    void openCompass(const ChapterNodeData &node);
    /// A full compass gives its rewards; else the screen tells how it fills.
    Q_INVOKABLE void openOverchargeChest();
    Q_INVOKABLE void openKeyFactory(bool openChapterSceneOnBack);
    /// completed: all of the chapter is done. The second argument is the chapter that follows.
    void openChapterFinished(bool completed, int nextChapterIndex, bool hasOpenCollectables);
    Q_INVOKABLE void openNotification(const QString &title, const QString &message);
    Q_INVOKABLE void openAnnouncement(const QString &videoName, const QString &action, const QDateTime &start,
                                      const QDateTime &end);

private:
    App &m_app;
    JourneyWorlds &m_journey;
};

#pragma once

#include "framework/features/feature.h"
#include "framework/scenes/playersplace.h"
#include "journeyapi.h"
#include "journeystatus.h"

#include <QVariantAnimation>

/// A season of worlds to travel through: chapters are maps, and their stops are tasks for slot games. Here are the
/// player's ways and deeds; how things stand with them is told by JourneyStatus.
class JourneyWorlds : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(JourneyWorlds)
    Q_PROPERTY(WorldData activeWorld READ activeWorld NOTIFY updated)
    Q_PROPERTY(ChapterData activeChapter READ activeChapter NOTIFY updated)
    Q_PROPERTY(ChapterNodeData activeNode READ activeNode NOTIFY updated)
    Q_PROPERTY(JourneySeason season READ season NOTIFY updated)
    Q_PROPERTY(QDateTime seasonTurn READ seasonTurn NOTIFY updated)
    Q_PROPERTY(bool seasonRunning READ isSeasonRunning NOTIFY updated)
    Q_PROPERTY(int plusKeyAmount READ plusKeyAmount NOTIFY updated)
    Q_PROPERTY(bool plusPassActive READ isPlusPassActive NOTIFY updated)
    /// Slugs of those that the player has.
    Q_PROPERTY(QStringList plusPasses READ userPlusPasses NOTIFY updated)
    Q_PROPERTY(TreasureMap treasureMapData READ treasureMapData NOTIFY updated)
    Q_PROPERTY(PlusKeyFactory plusKeyFactory READ plusKeyFactory NOTIFY updated)
    Q_PROPERTY(JourneyOverchargeChest overchargeChest READ overchargeChest NOTIFY updated)
    Q_PROPERTY(JourneyFinished journeyFinished READ journeyFinished NOTIFY updated)
    Q_PROPERTY(bool journeyStarted READ hasJourneyStarted NOTIFY updated)
    Q_PROPERTY(bool beta READ isBeta NOTIFY updated)
    Q_PROPERTY(bool isJourneyLobby READ isJourneyLobby CONSTANT)
    /// Steps back while something else is to be heard.
    Q_PROPERTY(bool duckMusic READ isMusicDucked WRITE setDuckMusic NOTIFY duckMusicChanged)
    /// The player does one of these at a time.
    Q_PROPERTY(Action *acting MEMBER m_acting CONSTANT)

public:
    explicit JourneyWorlds(App &app);

    /// The first parameter may be "overview" or the slug of a world.
    void openMainScene(const QStringList &parameters = {}) override;
    QCoro::Task<> refresh(Heartbeat heartbeat) override;
    RewardLook rewardLook(const SerializedReward &reward) const override;

    JourneyApi &api() { return m_api; }
    Action &acting() const { return *m_acting; }
    QDateTime serverNow() const { return now(); }
    JourneyStatus &status() { return m_status; }
    const WorldData &activeWorld() const { return m_status.activeWorld(); }
    const ChapterData &activeChapter() const { return m_status.activeChapter(); }
    const QList<ChapterNodeData> &activeChapterNodes() const { return m_status.activeChapterNodes(); }
    ChapterNodeData activeNode() const { return m_status.activeNode(); }
    const JourneySeason &season() const { return m_status.season(); }
    bool isSeasonRunning() const { return season().isRunning(now()); }
    /// A season has begun or ended since the journey was told last, or nothing is known at all.
    bool isStatusDue() const { return m_statusLost || isSeasonRunning() != m_toldInSeason; }
    QDateTime seasonTurn() const { return season().turningPoint(now()); }
    int plusKeyAmount() const { return m_status.plusKeyAmount(); }
    const QStringList &userPlusPasses() const { return m_status.userPlusPasses(); }
    bool isPlusPassActive() const { return !userPlusPasses().isEmpty(); }
    Q_INVOKABLE int passNumber(const QString &slug) const { return JourneyStatus::plusPassNumber(slug); }
    const TreasureMap &treasureMapData() const { return m_status.treasureMapData(); }
    const PlusKeyFactory &plusKeyFactory() const { return m_status.plusKeyFactory(); }
    const JourneyOverchargeChest &overchargeChest() const { return m_status.overchargeChest(); }
    const JourneyFinished &journeyFinished() const { return m_status.journeyFinished(); }
    bool hasJourneyStarted() const { return m_status.hasJourneyStarted(); }
    bool isJourneyLobby() const;
    bool isBeta() const { return remoteSetting(false, "beta"); }
    bool hasTutorial() const { return remoteSetting(true, "tutorial"); }
    /// The player has never been in the worlds.
    bool isFirstFeatureStart() const;
    void setFeatureStarted();

    /// The player stands before the chapters of the active world.
    void enterWorld(const QList<ChapterData> &afterFirst);
    /// He looks at all worlds again, or dives into a chapter.
    void leaveWorld() { Q_EMIT worldLeft(); }
    /// The chapters that the first one leads to.
    const QList<ChapterData> &afterFirstChapter() const { return m_afterFirst; }

    /// Won while the map was closed, to be shown there.
    int freshlyCollectedStars() const { return m_freshStars; }
    void setFreshlyCollectedStars(int stars) { m_freshStars = stars; }
    bool isMusicDucked() const { return m_duckMusic; }
    void setDuckMusic(bool duck);

    /// True when there are too few keys: the player is told where more come from.
    bool tryCrystalKeysBailout(int keys);
    /// From a chapter to the map that it lies on.
    Q_INVOKABLE void leaveChapter();
    /// The journey begins anew: its screen closes and opens again.
    Q_INVOKABLE void startOver();

    Q_INVOKABLE void collectStage(int node, int stage) { m_acting->run(&JourneyWorlds::collect, this, node, stage); }
    Q_INVOKABLE void finishWithJokers(int node, int stage, int price)
    {
        m_acting->run(&JourneyWorlds::payJokers, this, node, stage, price);
    }
    Q_INVOKABLE void unlockPlusNode(int node, int price) { m_acting->run(&JourneyWorlds::payKeys, this, node, price); }
    Q_INVOKABLE void startEvent(int node) { m_acting->run(&JourneyWorlds::beginEvent, this, node); }
    Q_INVOKABLE void revert(int node, int stage, int price)
    {
        m_acting->run(&JourneyWorlds::revertChange, this, node, stage, price);
    }

    /// An answer has told the whole journey.
    void applyStatus(const Json &data);

Q_SIGNALS:
    void restartWanted();
    /// Its worlds aren't those of the season before.
    void seasonChanged();
    void duckMusicChanged();
    void plusNodeUnlocked(int number);
    void plusPassPurchased();
    // moments that a guide may speak at
    void worldEntered();
    void worldLeft();
    void chapterStarted();
    void chestsClosed();
    void compassClosed();
    void mapPieceCollected();

protected:
    QCoro::Task<bool> initialize() override;
    void started() override;
    QList<Teaser> teasers() const override;
    bool hasUserNotification() const override { return activeChapter().hasCollectables; }
    void passOver(const Json &answer) override { announceReset(answer["data"]); }

private:
    friend class JourneyApi;
    void announceReset(const Json &data);
    void withdrawNews();
    void watchSeason();
    void tellSeasonEnd();
    void noteShown(const QString &address);
    bool hasFactoryBooked();
    bool isNextSeasonDue() const;
    void enter(const QStringList &parameters);
    QCoro::Task<Outcome> askAgain(QStringList parameters);
    QCoro::Task<> renew();
    QCoro::Task<Outcome> collect(int node, int stage);
    QCoro::Task<Outcome> payJokers(int node, int stage, int price);
    QCoro::Task<Outcome> payKeys(int node, int price);
    QCoro::Task<Outcome> beginEvent(int node);
    QCoro::Task<Outcome> revertChange(int node, int stage, int price);

    JourneyApi m_api;
    JourneyStatus m_status;
    QList<ChapterData> m_afterFirst;
    int m_freshStars = 0;
    bool m_resetAnnounced = false;
    bool m_seasonRan = false;
    bool m_toldInSeason = false; // by the last status: else it is of another season
    bool m_statusLost = false; // the first answer
    bool m_renewing = false;
    QDateTime m_lastAsked;
    QDateTime m_nextBooking; // of the key factory, when it was last asked
    bool m_duckMusic = false;
    QVariantAnimation m_ducking;
    Action *const m_acting = newAction();
    Action *const m_opening = newAction();
};

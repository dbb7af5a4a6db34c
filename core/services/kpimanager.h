#pragma once

#include "foundation/json.h"

#include <QMap>
#include <QObject>
#include <QStringList>

/// What a purchase has earned, for those who attribute installs.
struct TrackedPayment {
    double revenue = 0;
    QString currency;
    QString productId;
};

/// What an event says beyond its name, to each of the three places that hear of it.
struct TrackingData {
    QString attribution;
    QList<Json::Member> analytics;
    QStringList backend;
    std::optional<TrackedPayment> payment;
};

/// The one door for measuring what players do.
class KpiManager : public QObject
{
    Q_OBJECT
public:
    /// The numbers are known to the backend.
    enum KpiEvent {
        AppStarted,
        AppStartedFirstTime,
        AppClosed,
        AppResumed,
        Level,
        LevelUp,
        Payment,
        PaymentD14,
        PaymentBackendCloseFailed,
        PaymentOpenRequestSent,
        PaymentControllerNotInitializedYet,
        PaymentControllerInitialized,
        PaymentPurchaseCloseStateFour,
        DeviceLogin,
        LoginSuccess,
        LoginFailed,
        TryingFacebookRegistration,
        RegisteredWithFacebook,
        TryingEmailLoginRegistration,
        RegisteredWithEmail,
        VideoRewarded,
        NoQuarnSession,
        SessionDataSet,
        Solar2dSessionRestored,
        NoSolar2dSessionFound,
        NoSolar2dLoginDataFound,
        Solar2dLoginDataRestored,
        SessionDataDeleted,
        Solar2dUserIdMatchSuccess,
        Solar2dUserIdMatchFailed,
        Solar2dMigrationTokenUsed,
        PasswordRecoverSend,
        UnlockAchievement,
        ServerConnectionFailed,
        MainMenuFirstClick,
        LobbyLoaded,
        SlotOpened,
        HomeButtonFirstClick,
        MagicBonusWheelFirstClick,
        JokerButtonFirstClick,
        TrophyButtonFirstClick,
        ProfileButtonFirstClick,
        ShopButtonFirstClick,
        IgmButtonFirstClick,
        RoadToVegasButtonFirstClick,
        AchievementsButtonFirstClick,
        StartupSessionLoaded,
        StartupDataLoadedLoca,
        StartupDataLoadedContentControl,
        StartupDataLoadedGames,
        StartupFeaturesLoaded,
        StartupUserSwitched
    };
    Q_ENUM(KpiEvent)

    virtual void track(KpiEvent event, const TrackingData &data = {}) = 0;
    /// Keeps details for a later report of that event, also beyond a reload.
    virtual void setUp(KpiEvent event, const QMap<QString, QString> &details) = 0;
};

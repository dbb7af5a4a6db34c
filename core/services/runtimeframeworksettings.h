#pragma once

#include <QObject>

/// What other companies know this build by. The build fills it from config/services.json.
struct RuntimeFrameworkSettings {
    Q_GADGET
    Q_PROPERTY(QString applicationIdentifierNumeric MEMBER applicationIdentifierNumeric)
    Q_PROPERTY(QString attributionAppDevKey MEMBER attributionAppDevKey)
    Q_PROPERTY(QString videoAdAppId MEMBER videoAdAppId)
    Q_PROPERTY(QString rewardedVideoAdUnit MEMBER rewardedVideoAdUnit)
    Q_PROPERTY(QString interstitialAdUnit MEMBER interstitialAdUnit)
    Q_PROPERTY(bool isVideoDebugModeEnabled MEMBER isVideoDebugModeEnabled)
    Q_PROPERTY(QString iosDeeplinkScheme MEMBER iosDeeplinkScheme)
    Q_PROPERTY(QString androidDeeplinkScheme MEMBER androidDeeplinkScheme)
    Q_PROPERTY(QString googleSignInWebClientId MEMBER googleSignInWebClientId)
    Q_PROPERTY(QString pavexClientId MEMBER pavexClientId)
    Q_PROPERTY(QString pavexEndpointUrl MEMBER pavexEndpointUrl)
    Q_PROPERTY(QString pavexRedirectUrl MEMBER pavexRedirectUrl)
    Q_PROPERTY(QString supportChatAppId MEMBER supportChatAppId)
    Q_PROPERTY(QString supportChatAppKey MEMBER supportChatAppKey)
    Q_PROPERTY(QString supportChatDomain MEMBER supportChatDomain)
public:
    QString applicationIdentifierNumeric; // in the Apple store
    QString attributionAppDevKey; // a secret: never logged, never shown
    QString videoAdAppId;
    QString rewardedVideoAdUnit;
    QString interstitialAdUnit;
    bool isVideoDebugModeEnabled = false;
    QString iosDeeplinkScheme;
    QString androidDeeplinkScheme;
    QString googleSignInWebClientId; // without it there is no sign-in with Google
    QString pavexClientId;
    QString pavexEndpointUrl;
    QString pavexRedirectUrl;
    QString supportChatAppId;
    QString supportChatAppKey; // a secret
    QString supportChatDomain;
};

#pragma once

#include "iads.h"
#include "iconsent.h"
#include "istore.h"
#include "isupportchat.h"
#include "itelemetry.h"
#include "outsideprompts.h"
#include "performancemonitor.h"
#include "runtimeframeworksettings.h"
#include "signinprovider.h"

/// Owns what speaks with other companies' services. It lives as long as the process and is lent to every run.
///
/// All parts exist from the beginning. One that this build's store doesn't allow, or whose time hasn't come yet,
/// answers that it has nothing.
class FrameworkManager
{
public:
    /// Errors are reported from here on. Without a store's name the phone is asked for it.
    explicit FrameworkManager(const QString &store = {});
    ~FrameworkManager();

    /// The player is known, and the push connection is on its way.
    void postStartUpInit(bool asksForConsent, bool hasSupportChat = true);

    /// "playstore", "amazon" or another one. Only the first brings analytics, adverts and accounts of Google.
    QString storeName() const { return m_storeName; }
    bool isPlayStore() const { return m_storeName == QStringLiteral("playstore"); }
    const RuntimeFrameworkSettings &settings() const { return m_settings; }

    OutsidePrompts &prompts() { return m_prompts; }
    ITelemetry &telemetry() const;
    class CrashReporter &crashReporter() const { return *m_crashReporter; }
    PerformanceMonitor &performance() const { return *m_performance; }
    SignInProvider &signIn() const { return *m_signIn; }
    IStore &store() const { return *m_store; }
    IAds &ads() const;
    IConsent &consent() const { return *m_consent; }
    ISupportChat &supportChat() const;

private:
    const std::unique_ptr<class TelemetryJournal> m_telemetry;
    const std::unique_ptr<class CrashReporter> m_crashReporter;
    const RuntimeFrameworkSettings m_settings;
    const QString m_storeName;
    OutsidePrompts m_prompts;
    std::unique_ptr<PerformanceMonitor> m_performance;
    std::unique_ptr<SignInProvider> m_signIn;
    std::unique_ptr<IStore> m_store;
    std::unique_ptr<IConsent> m_consent;
    std::unique_ptr<class AdClips> m_ads;
    std::unique_ptr<class PhoneSupportChat> m_supportChat;
};

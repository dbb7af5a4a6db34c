#include "frameworkmanager.h"

#include "crashreporter.h"
#include "foundation/log.h"
#include "foundation/records.h"
#include "local/accountchooser.h"
#include "local/adclips.h"
#include "local/consentform.h"
#include "local/paymentsheet.h"
#include "local/phoneperformance.h"
#include "local/phonesupportchat.h"
#include "local/telemetryjournal.h"

#include <QFile>

using namespace Qt::StringLiterals;

static RuntimeFrameworkSettings builtInSettings()
{
    QFile file(u":/config/services.json"_s);
    return file.open(QFile::ReadOnly) ? Records::read<RuntimeFrameworkSettings>(Json::parse(file.readAll()))
                                      : RuntimeFrameworkSettings();
}

static QString storeOfBuild()
{
    const auto name = NativeTargetStore().get();
    return name.isEmpty() ? u"playstore"_s : name;
}

FrameworkManager::FrameworkManager(const QString &store)
    : m_telemetry(std::make_unique<TelemetryJournal>()), m_crashReporter(std::make_unique<CrashReporter>(*m_telemetry)),
      m_settings(builtInSettings()), m_storeName(store.isEmpty() ? storeOfBuild() : store),
      m_performance(std::make_unique<PhonePerformance>(isPlayStore())),
      m_signIn(
          std::make_unique<AccountChooser>(m_prompts, isPlayStore() && !m_settings.googleSignInWebClientId.isEmpty())),
      m_store(std::make_unique<PaymentSheet>(m_prompts)), m_consent(std::make_unique<ConsentForm>(m_prompts)),
      m_ads(std::make_unique<AdClips>(m_prompts)), m_supportChat(std::make_unique<PhoneSupportChat>(m_prompts))
{
    if (!isPlayStore())
        m_telemetry->leaveOut({TelemetryRecord::Analytics, TelemetryRecord::CrashLog});
}

FrameworkManager::~FrameworkManager() = default;

void FrameworkManager::postStartUpInit(bool asksForConsent, bool hasSupportChat)
{
    m_consent->setNeeded(asksForConsent);
    if (hasSupportChat)
        m_supportChat->open(m_settings);
    if (isPlayStore())
        m_ads->open();
    else
        Log::warning(u"Interstitials not allowed on platform"_s, "adunit");
}

ITelemetry &FrameworkManager::telemetry() const
{
    return *m_telemetry;
}

IAds &FrameworkManager::ads() const
{
    return *m_ads;
}

ISupportChat &FrameworkManager::supportChat() const
{
    return *m_supportChat;
}

#include "crashreporter.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

static constexpr qsizetype stepsKept = 30;

CrashReporter::CrashReporter(ITelemetry &telemetry) : m_telemetry(telemetry)
{
    const auto reportTo = [this](TelemetryRecord::Service service) {
        return [this, service](const QString &type, const QString &description) { report(service, type, description); };
    };
    Log::hooks() = {.crashLog = reportTo(TelemetryRecord::CrashLog),
                    .crashReporter = reportTo(TelemetryRecord::CrashReporter),
                    .breadcrumb = [this](const QString &step, const Json &details) {
                        m_steps += details.isEmpty() ? step : step + u" : "_s + QString::fromUtf8(details.toJson());
                        if (m_steps.size() > stepsKept)
                            m_steps.removeFirst();
                    }};
}

CrashReporter::~CrashReporter()
{
    Log::hooks() = {};
}

void CrashReporter::report(TelemetryRecord::Service service, const QString &type, const QString &description)
{
    m_telemetry.send({service, u"error"_s, type, Json::object({{"description", description}, {"steps", m_steps}})});
}

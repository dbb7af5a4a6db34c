#include "crashreporter.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

static constexpr qsizetype stepsKept = 30;

CrashReporter::CrashReporter(ITelemetry &telemetry) : m_telemetry(telemetry)
{
    // Any thread may write to the log, but only this one may look at the run.
    const auto onOwnThread = [this](auto handler) {
        return [this, handler](const auto &first, const auto &second) {
            QMetaObject::invokeMethod(this, [=, this] { (this->*handler)(first, second); });
        };
    };
    Log::hooks() = {.crashLog = onOwnThread(&CrashReporter::logException),
                    .crashReporter = onOwnThread(&CrashReporter::trace),
                    .breadcrumb = onOwnThread(&CrashReporter::leaveBreadcrumb)};
}

CrashReporter::~CrashReporter()
{
    Log::hooks() = {};
}

void CrashReporter::logException(const QString &type, const QString &description)
{
    m_telemetry.send({TelemetryRecord::CrashLog, u"error"_s, type, Json::object({{"description", description}})});
}

void CrashReporter::trace(const QString &type, const QString &description)
{
    if (!m_isReporting) {
        logException(type, description);
        return;
    }
    QList<Json::Member> report{{"context", type}, {"groupingHash", QString(type + description)}};
    if (m_status)
        report.emplaceBack("Status", m_status());
    report.emplaceBack("steps", m_steps);
    m_telemetry.send({TelemetryRecord::CrashReporter, u"error"_s, description, Json::object(report)});
}

void CrashReporter::leaveBreadcrumb(const QString &step, const Json &details)
{
    const QString line = details.isEmpty() ? step : step + u" : "_s + QString::fromUtf8(details.toJson());
    m_steps += line;
    if (m_steps.size() > stepsKept)
        m_steps.removeFirst();
    m_telemetry.send({TelemetryRecord::CrashLog, u"log"_s, line});
}

#include "telemetryjournal.h"

#include "foundation/localstorage.h"

#include <QDateTime>
#include <QDir>
#include <QFile>
#include <QMetaEnum>

using namespace Qt::StringLiterals;

static constexpr qint64 largest = 1'000'000;
static constexpr qsizetype linesShown = 300;
static constexpr qsizetype logLinesKept = 30;
static constexpr qsizetype bytesShown = 500; // the report of an error is fifty times as long

static void writeLine(const QByteArray &line)
{
    const auto folder = LocalStorage::root() + u"/Reports"_s;
    QDir().mkpath(folder);
    QFile file(folder + u"/telemetry.jsonl"_s);
    if (file.size() > largest) {
        const auto before = folder + u"/telemetry.before.jsonl"_s;
        QFile::remove(before);
        QFile::rename(file.fileName(), before);
    }
    if (file.open(QFile::Append))
        file.write(line + '\n');
}

QCoro::Task<bool> TelemetryJournal::start()
{
    auto &starting = m_starting.emplace();
    m_isReady = m_condition == Condition::Ready || m_leftOut.contains(TelemetryRecord::Analytics);
    if (!m_isReady && m_condition == Condition::Never)
        co_await Later<>(starting);
    if (!m_isReady)
        co_await starting.delay(std::chrono::seconds(5));
    m_isReady = true;
    co_return true;
}

void TelemetryJournal::setUser(TelemetryRecord::Service service, const QString &id, const QString &name)
{
    m_users[service] = name.isEmpty() ? id : u"%1 (%2)"_s.arg(id, name);
}

void TelemetryJournal::send(const TelemetryRecord &record)
{
    const bool isCrashLog = record.service == TelemetryRecord::CrashLog;
    if (m_leftOut.contains(record.service)
        || (!m_isReady && (isCrashLog || record.service == TelemetryRecord::Analytics)))
        return;
    if (isCrashLog && record.kind == u"log") {
        m_logLines += record.name;
        if (m_logLines.size() > logLinesKept)
            m_logLines.removeFirst();
        return;
    }
    const auto params = isCrashLog ? record.params.with("log", std::exchange(m_logLines, {})) : record.params;
    const auto line = Json::object({{"time", QDateTime::currentDateTimeUtc().toString(Qt::ISODate)},
                                    {"service", QMetaEnum::fromType<TelemetryRecord::Service>().key(record.service)},
                                    {"kind", record.kind},
                                    {"name", record.name},
                                    {"params", params},
                                    {"user", m_users[record.service]}})
                          .toJson();
    writeLine(line);
    m_recent.prepend(QString::fromUtf8(line.left(bytesShown)));
    if (m_recent.size() > linesShown)
        m_recent.removeLast();
    Q_EMIT written();
}

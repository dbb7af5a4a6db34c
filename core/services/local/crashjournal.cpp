#include "crashjournal.h"

#include "foundation/localstorage.h"
#include "foundation/log.h"

#include <QDateTime>
#include <QDir>
#include <QFile>

using namespace Qt::StringLiterals;

static constexpr qsizetype stepsKept = 30;
static constexpr qint64 largest = 1'000'000;

CrashJournal::CrashJournal()
{
    const auto write = [this](const QString &type, const QString &description) { report(type, description); };
    Log::hooks() = {.crashLog = write, .crashReporter = write, .breadcrumb = [this](const QString &step, const Json &) {
                        m_steps += step;
                        if (m_steps.size() > stepsKept)
                            m_steps.removeFirst();
                    }};
}

CrashJournal::~CrashJournal()
{
    Log::hooks() = {};
}

void CrashJournal::setUser(const QString &id, const QString &)
{
    m_user = id;
}

void CrashJournal::report(const QString &type, const QString &description)
{
    const auto folder = LocalStorage::root() + u"/Reports"_s;
    QDir().mkpath(folder);
    QFile file(folder + u"/errors.jsonl"_s);
    if (file.size() > largest) {
        const auto before = folder + u"/errors.before.jsonl"_s;
        QFile::remove(before);
        QFile::rename(file.fileName(), before);
    }
    if (!file.open(QFile::Append))
        return;
    const auto report = Json::object({{"time", QDateTime::currentDateTimeUtc().toString(Qt::ISODate)},
                                      {"type", type},
                                      {"description", description},
                                      {"user", m_user},
                                      {"steps", m_steps}});
    file.write(report.toJson() + '\n');
}

#include "core/foundation/localstorage.h"
#include "core/foundation/log.h"
#include "core/services/crashreporter.h"
#include "core/services/frameworkmanager.h"
#include "tests/housetest.h"

#include <QDir>

using namespace Qt::StringLiterals;

class TelemetryTest : public QObject
{
    Q_OBJECT

    static QList<Json> journal()
    {
        QFile file(LocalStorage::root() + u"/Reports/telemetry.jsonl"_s);
        QList<Json> lines;
        if (file.open(QFile::ReadOnly)) {
            while (!file.atEnd())
                lines += Json::parse(file.readLine());
        }
        return lines;
    }

private Q_SLOTS:
    void init() { QDir(LocalStorage::root()).removeRecursively(); }

    void error_isReportedWithWhoMetItAndWhatLedToIt()
    {
        const FrameworkManager services;
        services.telemetry().setUser(TelemetryRecord::CrashReporter, u"u-7"_s);
        Log::breadcrumb(u"Scene showed"_s, Json::object({{"Address", "shop"}}));
        Log::trace(u"Shop"_s, u"It is empty"_s);
        const auto lines = journal();
        QCOMPARE(lines.size(), 1);
        QCOMPARE(lines[0]["service"].toText(), u"CrashReporter"_s);
        QCOMPARE(lines[0]["user"].toText(), u"u-7"_s);
        QCOMPARE(lines[0]["params"]["steps"].toTexts(), QStringList{u"Scene showed : {\"Address\":\"shop\"}"_s});
    }

    void trace_ofAnotherEdition_goesToTheCrashLogWithBothTexts()
    {
        const FrameworkManager services;
        services.crashReporter().setReporting(false);
        Log::breadcrumb(u"Scene showed"_s, Json::object({{"Address", "shop"}}));
        Log::trace(u"Shop"_s, u"It is empty"_s);
        const auto lines = journal();
        QCOMPARE(lines.size(), 1);
        QCOMPARE(lines[0]["service"].toText(), u"CrashLog"_s);
        QCOMPARE(lines[0]["name"].toText(), u"Shop"_s);
        QCOMPARE(lines[0]["params"]["description"].toText(), u"It is empty"_s);
        QCOMPARE(lines[0]["params"]["log"].toTexts(), QStringList{u"Scene showed : {\"Address\":\"shop\"}"_s});
    }

    void buildsOfOtherStores_measureNobody()
    {
        const FrameworkManager services(u"amazon"_s);
        services.telemetry().send({TelemetryRecord::Analytics, u"event"_s, u"Level"_s});
        QVERIFY(journal().isEmpty());
        services.telemetry().send({TelemetryRecord::Attribution, u"event"_s, u"Level"_s});
        QCOMPARE(journal().size(), 1);
    }
};

HOUSE_TEST(TelemetryTest)
#include "tst_telemetry.moc"

#include "foundation/log.h"
#include "tests/housetest.h"

#include <QLoggingCategory>

using namespace Qt::StringLiterals;

static QStringList loggedLines;

static void keepLine(QtMsgType type, const QMessageLogContext &context, const QString &line)
{
    const QMap<QtMsgType, QString> names{
        {QtInfoMsg, u"info"_s}, {QtWarningMsg, u"warning"_s}, {QtCriticalMsg, u"error"_s}};
    loggedLines += names.value(type) + u' ' + QString::fromLatin1(context.category) + u": "_s + line;
}

class LogTest : public QObject
{
    Q_OBJECT

    QtMessageHandler m_handler = nullptr;

    /// What becomes of a call: lines of the log, then what the hooks heard.
    static QStringList heard(const std::function<void()> &call)
    {
        loggedLines.clear();
        Log::hooks() = {.crashLog = [](auto &, auto &text) { loggedLines += u"crash log: "_s + text; },
                        .crashReporter = [](auto &type, auto &) { loggedLines += u"reporter: "_s + type; },
                        .breadcrumb = [](auto &text, auto &) { loggedLines += u"breadcrumb: "_s + text; }};
        call();
        Log::hooks() = {};
        return loggedLines;
    }

private Q_SLOTS:
    void init() { m_handler = qInstallMessageHandler(keepLine); }
    void cleanup()
    {
        Log::setUp({}, {});
        qInstallMessageHandler(m_handler);
    }

    void print_goesWhereTheSettingsSay_data()
    {
        QTest::addColumn<QByteArray>("settings");
        QTest::addColumn<QString>("shownTag");
        QTest::addColumn<QString>("hiddenTag");
        QTest::addColumn<QString>("unknownTag");
        QTest::newRow("plain") << QByteArray("{}") << u"info API: [API] x"_s << u""_s << u"info odd: x"_s;
        QTest::newRow("known only") << QByteArray(R"({"showUntagged":false})") << u"info API: [API] x"_s << u""_s
                                    << u""_s;
        QTest::newRow("no prints") << QByteArray(R"({"mode":1})") << u""_s << u""_s << u""_s;
        QTest::newRow("breadcrumbs, whatever the mode") << QByteArray(R"({"mode":2,"printsToBreadcrumbs":true})")
                                                        << u"breadcrumb: [API] x"_s << u""_s << u"breadcrumb: x"_s;
        QTest::newRow("everything") << QByteArray(R"({"mode":2,"printsToBreadcrumbs":true,"forceShowAll":true})")
                                    << u"info API: [API] x"_s << u"info kpi: [kpi] x"_s << u"info odd: x"_s;
    }
    void print_goesWhereTheSettingsSay()
    {
        QFETCH(QByteArray, settings);
        Log::setUp(Json::parse(settings).with("tags", QStringList{u"api"_s}).with("hidden", QStringList{u"kpi"_s}));
        QTEST(heard([] { Log::print(u"x"_s, "API"); }).join(u'|'), "shownTag");
        QTEST(heard([] { Log::print(u"x"_s, "kpi"); }).join(u'|'), "hiddenTag");
        QTEST(heard([] { Log::print(u"x"_s, "odd"); }).join(u'|'), "unknownTag");
    }

    void errors_areAlwaysWrittenAndHandedOn()
    {
        Log::setUp(Json::parse(R"({"mode":2,"showUntagged":false,"hidden":["kpi"]})"));
        QCOMPARE(heard([] { Log::error(u"x"_s, "kpi"); }), QStringList({u"error kpi: [kpi] x"_s, u"crash log: x"_s}));
        QCOMPARE(heard([] { Log::warning(u"x"_s, "kpi"); }), QStringList());
        Log::setUp(Json::parse(R"({"mode":1,"hidden":["kpi"]})"));
        QCOMPARE(heard([] { Log::warning(u"x"_s, "kpi"); }), QStringList(u"warning kpi: [kpi] x"_s));
    }

    void traces_reachTheLogOnlyWithATag()
    {
        QCOMPARE(heard([] { Log::trace(u"a"_s, u"b"_s); }), QStringList(u"reporter: a"_s));
        QCOMPARE(heard([] { Log::trace(u"a"_s, u"b"_s, "odd"); }),
                 QStringList({u"error odd: a - b"_s, u"reporter: a"_s}));
        QCOMPARE(heard([] { Log::trace(u"a"_s, u"a"_s, "odd"); }), QStringList({u"error odd: a"_s, u"reporter: a"_s}));
    }

    void qtsRules_holdForTags()
    {
        QLoggingCategory::setFilterRules(u"odd.info=false"_s);
        QCOMPARE(heard([] { Log::print(u"x"_s, "odd"); }), QStringList());
        QLoggingCategory::setFilterRules({});
        QCOMPARE(heard([] { Log::print(u"x"_s, "odd"); }), QStringList(u"info odd: x"_s));
    }

    void tail_showsTooLittleToUse()
    {
        QCOMPARE(Log::tail(u"0123456789abcdef"_s), u"…cdef"_s);
        QCOMPARE(Log::tail(u"abc"_s), u"…c"_s);
        QCOMPARE(Log::tail({}), u"none"_s);
    }
};

HOUSE_TEST(LogTest)
#include "tst_log.moc"

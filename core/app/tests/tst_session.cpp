#include "core/app/core.h"
#include "core/app/session.h"
#include "sandbox/server.h"
#include "tests/housetest.h"

#include <QSignalSpy>
#include <QStandardPaths>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

using ResultType = Session::SessionResultType;

class SessionTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void firstStart_signsAGuestIn()
    {
        Sandbox sandbox({});
        QVERIFY(sandbox.start());
        App app;
        addCore(app, {.server = sandbox.url()});
        std::optional<ResultType> result;
        const auto run = [&]() -> QCoro::Task<> {
            co_await app.get<DataManager>().loadInitialAndRemoteConfig();
            auto loaded = co_await app.get<Session>().loadInitialSessionData();
            if (loaded.type == ResultType::Expired)
                loaded = co_await app.get<Session>().createSession();
            result = loaded.type;
        };
        start(run());
        QTRY_COMPARE(result, std::optional(ResultType::Loaded));
        QCOMPARE(app.get<UserData>().chipsText(), u"1\u00A0000\u00A0000"_s);
    }
};

HOUSE_TEST(SessionTest)
#include "tst_session.moc"

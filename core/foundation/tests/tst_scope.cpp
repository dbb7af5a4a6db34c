#include "foundation/oneatatime.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

/// Tells that the coroutine around it has ended, whichever way.
struct Mark {
    int &count;
    ~Mark() { ++count; }
};

} // namespace

class ScopeTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void cancel_endsEveryWaitAtOnce()
    {
        int ended = 0;
        int wentOn = 0;
        Scope inner;
        {
            Scope scope;
            const Later<int> later(scope);
            const auto waitForValue = [&]() -> QCoro::Task<int> {
                const Mark mark{ended};
                co_return co_await later;
            };
            const auto outer = [&]() -> QCoro::Task<> {
                const Mark mark{ended};
                co_await waitForValue();
                ++wentOn;
            };
            const auto sleep = [&]() -> QCoro::Task<> {
                const Mark mark{ended};
                co_await scope.delay(1h);
                ++wentOn;
            };
            const auto signal = [&]() -> QCoro::Task<> {
                const Mark mark{ended};
                co_await scope.signal(this, &QObject::objectNameChanged);
                ++wentOn;
            };
            const auto otherScope = [&]() -> QCoro::Task<> {
                const Mark mark{ended};
                co_await scope.wait(inner.delay(1h));
                ++wentOn;
            };
            start(outer());
            start(sleep());
            start(signal());
            start(otherScope());
            later.set(1); // too late: nobody has gone on yet
            QCOMPARE(ended, 0);
        }
        QCOMPARE(ended, 5);
        QCOMPARE(wentOn, 0);
        inner.cancel();
        QCoreApplication::processEvents();
        QCOMPARE(wentOn, 0);
    }

    void later_servesAllWaitersWithTheFirstValue()
    {
        Scope scope;
        const Later<int> later(scope);
        QList<int> got;
        const auto wait = [&]() -> QCoro::Task<> { got += co_await later; };
        start(wait());
        later.set(7);
        later.set(8);
        start(wait());
        QCOMPARE(got, QList<int>());
        QTRY_COMPARE(got, QList<int>({7, 7}));
        start(wait());
        QCOMPARE(got.size(), 3);
    }

    void signal_tellsWhenTheSenderDied()
    {
        Scope scope;
        std::optional<bool> came;
        const auto wait = [&](QObject *sender) -> QCoro::Task<> {
            came = co_await scope.signal(sender, &QObject::objectNameChanged);
        };
        auto sender = std::make_unique<QObject>();
        start(wait(sender.get()));
        sender.reset();
        QTRY_COMPARE(came, std::optional(false));
        QObject other;
        start(wait(&other));
        other.setObjectName(QStringLiteral("x"));
        QTRY_COMPARE(came, std::optional(true));
    }

    void whenAll_waitsForAllAndReportsTheFirstFailure()
    {
        Scope scope;
        int done = 0;
        const auto work = [&](std::chrono::milliseconds time, bool fail) -> QCoro::Task<> {
            co_await scope.delay(time);
            ++done;
            if (fail)
                throw std::runtime_error("broken");
        };
        QByteArray error;
        const auto all = [&]() -> QCoro::Task<> {
            std::vector<QCoro::Task<>> tasks;
            tasks.push_back(work(1ms, true));
            tasks.push_back(work(20ms, false));
            try {
                co_await whenAll(std::move(tasks));
            } catch (const std::exception &e) {
                error = e.what();
            }
        };
        start(all());
        QTRY_COMPARE(error, "broken");
        QCOMPARE(done, 2);
    }

    void oneAtATime_runsOnceMoreForAllThatWasWantedMeanwhile()
    {
        Scope scope;
        QStringList log;
        const auto work = [&](QString name) -> QCoro::Task<> {
            log += u"begin "_s + name;
            co_await scope.delay(5ms);
            log += u"end "_s + name;
            if (name == u"a")
                throw std::runtime_error("broken");
        };
        OneAtATime one;
        for (const auto &name : {u"a"_s, u"b"_s, u"c"_s})
            one.start([&, name] { return work(name); });
        QTRY_VERIFY(!one.isRunning());
        QCOMPARE(log, QStringList({u"begin a"_s, u"end a"_s, u"begin c"_s, u"end c"_s}));
        one.start([&] { return work(u"d"_s); });
        QCOMPARE(log.last(), u"begin d"_s);
        QTRY_VERIFY(!one.isRunning());
    }
};

HOUSE_TEST(ScopeTest)
#include "tst_scope.moc"

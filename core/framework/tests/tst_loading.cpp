#include "framework/features/loading.h"
#include "tests/housetest.h"

class LoadingTest : public QObject
{
    Q_OBJECT

    using State = Loading::State;

    struct Ranking {
        Scope scope;
        QList<Later<bool>> requests;
        int shown = 0;
        Loading loading{nullptr, [this] { return shown == 0; }};

        QCoro::Task<bool> fetch(int page)
        {
            const Later<bool> request(scope);
            requests += request;
            if (!co_await request)
                co_return false;
            shown = page;
            co_return true;
        }
        State after(bool answer)
        {
            requests.last().set(answer);
            QCoreApplication::processEvents();
            return loading.state();
        }
    };

private Q_SLOTS:
    void failure_canBeTriedAgainAndNeverHidesWhatIsKnown()
    {
        Ranking ranking;
        ranking.loading.run(&Ranking::fetch, &ranking, 1);
        QCOMPARE(ranking.after(false), State::Failed);
        ranking.loading.retry();
        QCOMPARE(ranking.loading.state(), State::Loading);
        QCOMPARE(ranking.after(true), State::Ready);
        ranking.loading.run(&Ranking::fetch, &ranking, 1);
        QCOMPARE(ranking.loading.state(), State::Ready);
        QCOMPARE(ranking.after(false), State::Ready);
        ranking.loading.run(&Ranking::fetch, &ranking, 0);
        QCOMPARE(ranking.after(true), State::Empty);
    }

    void otherData_areTheOnesThatShow()
    {
        Ranking ranking;
        for (const int page : {1, 2, 3})
            ranking.loading.replace(&Ranking::fetch, &ranking, page);
        QCOMPARE(ranking.after(true), State::Loading);
        QCOMPARE(ranking.after(true), State::Ready);
        QCOMPARE(ranking.shown, 3);
        QCOMPARE(ranking.requests.size(), 2);
    }
};

HOUSE_TEST(LoadingTest)
#include "tst_loading.moc"

#include "sandboxtest.h"

#include <QJSEngine>

/// The reels of the slot page, on a machine without a screen whose clock the test turns.
class PageTest : public QObject
{
    Q_OBJECT

    std::unique_ptr<QJSEngine> m_engine;

    QJSValue run(const QString &script)
    {
        const auto result = m_engine->evaluate(script);
        if (result.isError())
            qWarning("%s in line %d", qPrintable(result.toString()), result.property(u"lineNumber"_s).toInt());
        QCoreApplication::processEvents(); // promises go on
        return result;
    }
    /// Lets the page draw as many frames as it wants in that time.
    void pass(int milliseconds) { run(u"page.pass(%1)"_s.arg(milliseconds)); }

private Q_SLOTS:
    void init()
    {
        m_engine = std::make_unique<QJSEngine>();
        QFile script(u":/slot/reels.js"_s);
        QVERIFY(script.open(QFile::ReadOnly));
        const auto before = uR"(
            let time = 1000, frames = [], done = 0;
            const performance = { now: () => time };
            const requestAnimationFrame = frame => frames.push(frame);
            const pass = lasts => {
                for (const end = time + lasts; time < end; time += 16)
                    frames.splice(0).forEach(frame => frame(time));
            };
            const gradient = { addColorStop() {} };
            const pen = new Proxy({}, { get: (own, name) => name in own ? own[name] : () => gradient });
            const canvas = { style: {}, getContext: () => pen };
            const machine = { clientWidth: 1000, clientHeight: 440, querySelector: () => canvas };
            const getComputedStyle = () => ({ paddingLeft: '20px' });
            const devicePixelRatio = 1;
            class ResizeObserver { observe() {} }
        )"_s;
        const auto behind = uR"(
            const strip = [...Array(32).keys()].map(place => place % 9);
            const reels = new Reels(machine, { edition: 'tovrin', strips: Array(5).fill(strip) }, {});
            ({
                pass, reels,
                answer: stops => reels.stop(stops, Infinity, () => {}).then(() => ++done),
                done: () => done,
                resting: () => frames.length === 0,
                places: () => reels.reels.map(reel => reel.state === 'still' ? reel.at : reel.state).join(' '),
            });
        )"_s;
        const auto page = run(before + QString::fromUtf8(script.readAll()) + behind);
        QVERIFY(!page.isError());
        m_engine->globalObject().setProperty(u"page"_s, page);
    }

    void reels_standWhereTheAnswerSays_data()
    {
        QTest::addColumn<int>("hurriedAfter"); // the start, or never
        QTest::addColumn<int>("answeredAfter");
        QTest::newRow("in their own time") << -1 << 20;
        QTest::newRow("a slow answer") << -1 << 3000;
        QTest::newRow("hurried") << 400 << 20;
        QTest::newRow("hurried before the answer") << 100 << 900;
    }
    void reels_standWhereTheAnswerSays()
    {
        QFETCH(int, hurriedAfter);
        QFETCH(int, answeredAfter);
        for (int round = 1; round <= 2; ++round) {
            run(u"page.reels.start()"_s);
            for (int at = 0; at < 4000; at += 20) {
                if (at == answeredAfter)
                    run(u"page.answer([1, 2, 3, 4, 5])"_s);
                if (at == hurriedAfter)
                    run(u"page.reels.hurry()"_s);
                pass(20);
                // the next round begins while the last reel still swings
                if (round == 1 && run(u"page.done()"_s).toInt() == 1)
                    break;
            }
            QCOMPARE(run(u"page.done()"_s).toInt(), round);
        }
        QCOMPARE(run(u"page.places()"_s).toString(), u"1 2 3 4 5"_s);
        QVERIFY2(run(u"page.resting()"_s).toBool(), "a machine at rest draws nothing");
    }
};

HOUSE_TEST(PageTest)
#include "tst_page.moc"

#include "tests/watchedclient.h"

#include <QRandomGenerator>

#if defined(__SANITIZE_ADDRESS__) || __has_feature(address_sanitizer)
#include <sanitizer/allocator_interface.h>
static qint64 liveBytes()
{
    return qint64(__sanitizer_get_current_allocated_bytes());
}
#else
#include <malloc.h>
static qint64 liveBytes()
{
    const auto info = mallinfo2();
    return qint64(info.uordblks + info.hblkhd);
}
#endif

static qsizetype openFiles()
{
    return QDir(u"/proc/self/fd"_s).entryList(QDir::Files | QDir::System | QDir::NoDotAndDotDot).size();
}

class ReloadTest : public QObject
{
    Q_OBJECT

    struct Use {
        qint64 bytes = std::numeric_limits<qint64>::max();
        qsizetype files = std::numeric_limits<qsizetype>::max();
    };
    /// Once the lobby stands; pictures come and go for a while.
    static Use useOf(const WatchedClient &client)
    {
        Use least;
        const bool started = QTest::qWaitFor([&] { return client.isStarted(); }, HouseTest::patience);
        QTest::qWait(7000); // the web engine gets ready in a quiet lobby
        for (int i = 0; started && i < 15; ++i) {
            QTest::qWait(200);
            least = {std::min(least.bytes, liveBytes()), std::min(least.files, openFiles())};
        }
        return least;
    }

private Q_SLOTS:
    /// Some come while the client still starts, some while requests are under way.
    void hundredReloads_leaveNothingBehind()
    {
        const auto seed
            = qEnvironmentVariable("CASINO_SEED", QString::number(QRandomGenerator::global()->bounded(1'000'000)));
        qInfo("The same waits come again with CASINO_SEED=%s", qPrintable(seed));
        QRandomGenerator random(seed.toUInt());
        WatchedClient client;
        client.open();
        Use before;
        for (int i = 1; i <= 100; ++i) {
            if (i == 40)
                before = useOf(client);
            if (i % 5 == 0) {
                QTRY_VERIFY(client.isStarted());
                client.get<Session>().reload(true);
            }
            QTest::qWait(random.bounded(300));
            client.main->app().reload(QString::number(i));
            QTRY_VERIFY(client.reloads.size() == i && !client.main->app().isReloading());
        }
        const auto after = useOf(client);
        const auto use = u"After 40 reloads %1 KB and %2 files, after 100 %3 KB and %4 files"_s.arg(before.bytes / 1000)
                             .arg(before.files)
                             .arg(after.bytes / 1000)
                             .arg(after.files);
        QVERIFY2(after.files <= before.files + 10, qPrintable(use)); // connections stay open for a while
        QVERIFY2(after.bytes <= before.bytes + 3'000'000, qPrintable(use));
    }
};

HOUSE_TEST(ReloadTest)
#include "tst_reload.moc"

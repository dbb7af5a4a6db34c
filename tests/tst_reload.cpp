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

private Q_SLOTS:
    /// Some come while the client still starts, some while requests are under way.
    void hundredReloads_leaveNothingBehind()
    {
        WatchedClient client;
        client.open();
        qint64 bytes = 0;
        qsizetype files = 0;
        for (int i = 1; i <= 100; ++i) {
            if (i % 5 == 0) {
                QTRY_VERIFY_WITH_TIMEOUT(client.isStarted(), 20'000);
                client.get<Session>().reload(true);
            }
            QTest::qWait(QRandomGenerator::global()->bounded(300));
            if (i % 20 == 0) {
                QTest::qWait(1000);
                qInfo("%d reloads: %lld KB, %lld files", i, liveBytes() / 1000, qint64(openFiles()));
            }
            if (i == 20) {
                bytes = liveBytes();
                files = openFiles();
            }
            auto *run = &client.main->app();
            run->reload(QString::number(i));
            QTRY_VERIFY(client.reloads.size() == i && !client.main->app().isReloading());
        }
        QTRY_VERIFY_WITH_TIMEOUT(client.isStarted(), 20'000);
        QTest::qWait(1000);
        QCOMPARE_LE(openFiles(), files);
        QCOMPARE_LE(liveBytes(), bytes + 2'000'000);
    }
};

HOUSE_TEST(ReloadTest)
#include "tst_reload.moc"

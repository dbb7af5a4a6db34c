#include "foundation/secretstore.h"
#include "tests/housetest.h"

#include <QTemporaryDir>

#include <sys/socket.h>
#include <sys/un.h>
#include <unistd.h>

using namespace Qt::StringLiterals;

/// With a keychain that takes connections and never says a word.
class SecretStoreTest : public QObject
{
    Q_OBJECT

    static std::optional<QString> read(const QString &key, int patience)
    {
        Scope scope;
        std::optional<QString> secret;
        const auto ask = [&]() -> QCoro::Task<> { secret = co_await SecretStore::read(scope, key); };
        start(ask());
        (void)QTest::qWaitFor([&] { return secret.has_value(); }, patience);
        return secret;
    }

private Q_SLOTS:
    void read_whenTheKeychainIsSilent_givesUpWithoutBlockingAndKeepsToMemory()
    {
        const QTemporaryDir dir;
        const int server = socket(AF_UNIX, SOCK_STREAM, 0);
        sockaddr_un address{.sun_family = AF_UNIX, .sun_path = {}};
        const auto path = dir.filePath(u"bus"_s).toUtf8();
        qstrncpy(address.sun_path, path, sizeof address.sun_path);
        QCOMPARE(bind(server, reinterpret_cast<sockaddr *>(&address), sizeof address), 0);
        QCOMPARE(listen(server, 10), 0);
        qputenv("DBUS_SESSION_BUS_ADDRESS", "unix:path=" + path);

        int beats = 0; // of a client that goes on meanwhile
        QTimer beat;
        connect(&beat, &QTimer::timeout, this, [&] { ++beats; });
        beat.start(10);
        QCOMPARE(read(u"token"_s, 30'000), QString());
        QVERIFY2(beats > 20, qPrintable(QString::number(beats)));
        close(server);

        SecretStore::write(u"token"_s, u"s3cret"_s);
        QCOMPARE(read(u"token"_s, 0), u"s3cret"_s);
        SecretStore::write(u"token"_s, {});
        QCOMPARE(read(u"token"_s, 0), QString());
    }
};

HOUSE_TEST(SecretStoreTest)
#include "tst_secretstore.moc"

#include "app/main.h"
#include "app/player/userdata.h"
#include "app/push/casinosocket.h"
#include "framework/start/startup.h"
#include "sandbox/sandbox.h"
#include "sandbox/server.h"

#include <QDeadlineTimer>
#include <QElapsedTimer>
#include <QGuiApplication>
#include <QTemporaryDir>

#include <malloc.h>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// The client in its lobby, for as long as players leave it there: a line that dies without a word, and ten thousand
/// push messages.

static constexpr int batch = 500;

static qint64 waitFor(const std::function<bool()> &condition, std::chrono::milliseconds longest)
{
    QElapsedTimer time;
    time.start();
    while (!condition() && time.elapsed() < longest.count())
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents, 20);
    if (!condition())
        qFatal("This doesn't end");
    return time.elapsed();
}

/// What the program has allocated and doesn't give back when left alone: messages on their way and the last of the
/// start come and go by the megabyte.
static qint64 memoryKept()
{
    qint64 least = std::numeric_limits<qint64>::max();
    const QDeadlineTimer end(4s);
    waitFor(
        [&] {
            const auto info = mallinfo2();
            least = qMin(least, qint64(info.uordblks + info.hblkhd));
            return end.hasExpired();
        },
        10s);
    return least;
}

static void pushMessages(Sandbox &sandbox, CasinoSocket &socket, int count)
{
    int received = 0;
    const auto counting = QObject::connect(&socket, &CasinoSocket::messageReceived, [&] { ++received; });
    for (int sent = 0; sent < count; sent += batch) {
        sandbox.run([&](Backend::Server &server) {
            for (int i = 0; i < batch; ++i) {
                const auto wallet = Json::object({{"chips", 1'000'000 + sent + i}});
                server.push(u"suite_user_wallet"_s, Json::object({{"user", Json::object({{"wallet", wallet}})}}));
            }
        });
        waitFor([&] { return received >= sent + batch; }, 30s);
    }
    QObject::disconnect(counting);
}

int main(int argc, char *argv[])
{
    const QTemporaryDir home;
    qputenv("XDG_DATA_HOME", home.path().toUtf8());
    qputenv("XDG_CONFIG_HOME", home.path().toUtf8());
    QGuiApplication application(argc, argv);
    qInstallMessageHandler([](QtMsgType, const QMessageLogContext &, const QString &) { });
    Sandbox sandbox({.lively = false});
    sandbox.start();
    Main client({.config = {.server = sandbox.url()}});
    const auto &app = client.app();
    auto &socket = app.get<CasinoSocket>();
    waitFor([&] { return app.get<StartUp>().isStarted() && socket.socketState() == SocketIo::State::Open; }, 60s);

    sandbox.run([](Backend::Server &server) {
        for (const auto &connection : server.sockets)
            connection->fallSilent();
        server.players.latest()->chips = 777'777;
    });
    const auto noticed = waitFor([&] { return socket.socketState() != SocketIo::State::Open; }, 60s);
    const auto right = waitFor(
        [&] { return socket.socketState() == SocketIo::State::Open && app.get<UserData>().walletChips() == 777'777; },
        30s);
    printf("Silently cut line: noticed after %.1f s (at most 45), the balance right %.1f s later\n",
           double(noticed) / 1000, double(right) / 1000);

    pushMessages(sandbox, socket, 5000); // caches and lists reach their size; the start was long ago
    const auto before = memoryKept();
    pushMessages(sandbox, socket, 10'000);
    const double growth = 100 * (double(memoryKept()) / double(before) - 1);
    printf("10,000 push messages: memory grows by %.2f %% (at most 2)\n", growth);
    return growth <= 2 && noticed <= 46'000 ? 0 : 1;
}

#include "app/backend/api.h"
#include "app/main.h"
#include "app/player/userdata.h"
#include "commands.h"
#include "foundation/localstorage.h"
#include "foundation/preferences.h"
#include "framework/payment/paymentmanager.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/start/startup.h"
#include "paw.h"
#include "sandbox/sandbox.h"
#include "sandbox/server.h"
#include "tests/support/roadclient.h"

#include <QDirIterator>
#include <QGuiApplication>
#include <QProcess>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

constexpr int chipsOfThePack = 1'300'001;

void say(const char *what, const QString &value = {})
{
    std::printf("%s %s\n", what, qPrintable(value));
    std::fflush(stdout);
}

void pass(std::chrono::milliseconds time)
{
    QEventLoop loop;
    QTimer::singleShot(time, &loop, &QEventLoop::quit);
    loop.exec();
}

/// The client that will be killed: it tells its wallet until it may play, then collects and buys for ever.
class Prey
{
public:
    Prey(const QString &server, quint32 seed)
        : m_client({.size = {640, 360}, .config = {.server = server}}), m_paw(seed, pass)
    {
        m_client.app().get<FrameworkManager>().prompts().setAsk(
            [](QString, QVariantMap) -> QCoro::Task<QVariant> { co_return u"paid"_s; });
        QObject::connect(&m_client.app().get<IStore>(), &IStore::purchased,
                         [](const StoreProduct &product) { say("paid", product.transactionId); });
    }

    void live(int deeds)
    {
        const auto isBusy = [this] { // who signs in again gets another app
            const auto &app = m_client.app();
            return app.isReloading() || !app.get<StartUp>().isStarted() || app.get<ApiManager>().isWaiting();
        };
        while (isBusy())
            pass(20ms);
        say("started", m_client.app().get<UserData>().id());
        for (int time = 0; time < 20 || !isDone(); ++time) {
            const auto &user = m_client.app().get<UserData>();
            say("wallet", u"%1 %2"_s.arg(user.walletChips()).arg(user.walletJoker()));
            pass(50ms);
        }
        say("plays");
        if (deeds > 0)
            start(buy(m_client.app()));
        for (int deed = 0; deed < deeds; ++deed)
            act();
    }

private:
    /// The store has nothing left over from an earlier life.
    static bool isDone() { return Preferences::get<QList<StoreProduct>>(u"store-purchases"_s).isEmpty(); }

    void act()
    {
        auto &app = m_client.app();
        const int roll = m_paw.dice().bounded(100);
        if (app.isReloading() || !app.get<StartUp>().isStarted() || roll < 65)
            m_paw.touch(m_client.window());
        else if (roll < 67)
            m_paw.swipe(m_client.window());
        else if (roll < 70)
            m_paw.scroll(m_client.window());
        else if (roll < 78)
            m_paw.goBack(m_client.window());
        else if (roll < 82)
            app.get<ScenesManager>().showOverlayScene(u"shop/v2/scenes/shopv2"_s);
        else
            start(buy(app));
        pass(std::chrono::milliseconds(m_paw.dice().bounded(1, 30)));
    }
    static QCoro::Task<> buy(App &app)
    {
        co_await app.get<PaymentManager>().purchase({.tier = 299, .itemSlug = u"pack"_s});
    }

    Main m_client;
    Paw m_paw;
};

/// Starts clients on one data folder, kills them, and holds what they told against the backend, which lives on.
class Hunter
{
public:
    explicit Hunter(quint32 seed)
        : m_dice(seed), m_sandbox({.folder = m_folder.path(), .lively = false, .saved = false})
    {
        m_sandbox.start();
        m_sandbox.run([this](Backend::Server &server) {
            server.till.addItem({.slug = "pack", .tier = 299, .goods = {{"chips", chipsOfThePack}}});
            server.till.onPurchase([this](auto &, const Backend::Order &order, auto &) {
                if (m_booked.contains(order.transactionId))
                    m_faults += u"booked twice: "_s + order.transactionId;
                m_booked += order.transactionId;
            });
        });
    }

    /// Empty, or what went wrong.
    QStringList hunt(int kills)
    {
        for (; m_kills < kills && m_faults.isEmpty(); ++m_kills)
            live(true);
        if (m_faults.isEmpty())
            live(false);
        for (const auto &payment : m_paid - m_booked)
            m_faults += u"paid, but not booked: "_s + payment;
        return m_faults;
    }
    QString summary() const { return u"%1 kills, %2 payments, %3 taps"_s.arg(m_kills).arg(m_paid.size()).arg(m_taps); }

private:
    void live(bool dies)
    {
        QProcess client;
        client.setProcessChannelMode(QProcess::SeparateChannels);
        client.start(
            QCoreApplication::applicationFilePath(),
            {u"prey"_s, m_sandbox.url(), QString::number(m_dice.bounded(1'000'000)), dies ? u"100000"_s : u"0"_s});
        QByteArray said;
        const QDeadlineTimer deadline(2 * RoadClient::patience());
        bool plays = false, agrees = false;
        while (!plays && client.state() != QProcess::NotRunning && !deadline.hasExpired()) {
            client.waitForReadyRead(100);
            listen(client);
            said += client.readAllStandardOutput();
            for (auto end = said.indexOf('\n'); end >= 0; end = said.indexOf('\n')) {
                const auto line = said.left(end).simplified();
                said.remove(0, end + 1);
                plays |= line == "plays";
                hear(line, agrees);
            }
        }
        if (!plays)
            m_faults += (client.state() == QProcess::Running ? u"the client doesn't start\n"_s
                                                             : u"the client ended while it started\n"_s)
                + QString::fromUtf8(m_log);
        else if (!agrees)
            m_faults += u"the wallet isn't the sandbox's: %1, %2"_s.arg(m_shown, m_kept);
        if (dies && m_faults.isEmpty()) {
            giveSomething();
            const QDeadlineTimer life(m_dice.bounded(4000));
            while (!life.hasExpired() && client.state() == QProcess::Running) {
                client.waitForReadyRead(int(qMax<qint64>(1, qMin<qint64>(50, life.remainingTime()))));
                listen(client);
            }
            if (client.state() != QProcess::Running)
                m_faults += u"the client ended by itself\n"_s + QString::fromUtf8(m_log);
        }
        client.kill();
        client.waitForFinished();
        listen(client);
        std::fprintf(stderr, "killed\n");
        for (const auto &line : (said + client.readAllStandardOutput()).split('\n'))
            hear(line.simplified(), agrees);
        lookAtFiles();
    }

    void listen(QProcess &client)
    {
        const auto told = client.readAllStandardError();
        m_taps += int(told.count("  tap "));
        m_log = (m_log + told).right(6000);
        for (const auto &line : told.split('\n')) { // its deeds are this log's, too
            if (line.startsWith("  "))
                std::fprintf(stderr, "%s\n", line.constData());
        }
    }
    void hear(const QByteArray &line, bool &agrees)
    {
        const auto value = QString::fromUtf8(line.mid(line.indexOf(' ') + 1));
        if (line.startsWith("paid ")) {
            m_paid += value;
        } else if (line.startsWith("started ")) {
            if (!m_player.isEmpty() && m_player != value)
                m_faults += u"another player has started: %1 for %2"_s.arg(value, m_player);
            m_player = value;
        } else if (line.startsWith("wallet ")) {
            m_shown = value;
            m_sandbox.run([this](Backend::Server &server) {
                const auto &player = *server.players.latest();
                m_kept = u"%1 %2"_s.arg(player.chips).arg(player.jokers);
            });
            agrees = m_shown == m_kept;
        }
    }

    /// What there is to be collected comes with time, and by what others do.
    void giveSomething()
    {
        m_sandbox.run([this](Backend::Server &server) {
            QList<Backend::Switches::Switch> switches = server.switches.all();
            switches.removeIf([](const auto &one) { // nor may the till refuse on purpose what was paid
                return one.disruptive || one.name.startsWith(u"network.") || one.name.startsWith(u"purchase.");
            });
            for (int i = 0; i < 3; ++i) {
                const auto &one = switches[m_dice.bounded(int(switches.size()))];
                server.switches.turn(
                    one.name, one.choices.isEmpty() ? QString() : one.choices[m_dice.bounded(int(one.choices.size()))]);
            }
            server.switches.turn(u"time.hour"_s);
        });
    }

    /// A file that couldn't be read was set aside.
    void lookAtFiles()
    {
        QDirIterator files(LocalStorage::root(), QDir::Files, QDirIterator::Subdirectories);
        while (files.hasNext()) {
            if (const auto file = files.next(); file.contains(u"unreadable"))
                m_faults += u"a broken file: "_s + file;
        }
    }

    QRandomGenerator m_dice;
    const QTemporaryDir m_folder;
    QSet<QString> m_paid, m_booked; // by transaction
    QStringList m_faults;
    QString m_player, m_shown, m_kept;
    QByteArray m_log;
    int m_kills = 0, m_taps = 0;
    Sandbox m_sandbox;
};

} // namespace

int Driver::runPrey(const QString &server, quint32 seed, int deeds)
{
    Prey(server, seed).live(deeds);
    return 0;
}

int Driver::killClients(quint32 seed, int kills)
{
    Hunter hunter(seed);
    if (const auto faults = hunter.hunt(kills); !faults.isEmpty())
        return refuse(u"Seed %1 after %2: %3"_s.arg(seed).arg(hunter.summary(), faults.join(u'\n')));
    std::printf("Seed %u: %s; each payment booked once\n", seed, qUtf8Printable(hunter.summary()));
    return 0;
}

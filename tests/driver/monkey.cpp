#include "app/backend/api.h"
#include "app/player/userdata.h"
#include "app/session/session.h"
#include "commands.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/start/startup.h"
#include "framework/texts/localization.h"
#include "paw.h"
#include "sandbox/plenty.h"
#include "sandbox/server.h"
#include "tests/support/exhibits.h"
#include "tests/support/roadclient.h"
#include "ui/painted/picturestore.h"
#include "ui/rewards/rewardflights.h"

#include <QElapsedTimer>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

/// How long it plays: so many steps, or at a player's speed as many minutes as "60min" says.
struct Length {
    explicit Length(const QString &text)
        : steps(text.endsWith(u"min") ? std::numeric_limits<int>::max() : text.toInt()),
          time(text.endsWith(u"min") ? std::chrono::minutes(text.chopped(3).toInt()) : 0min)
    {
    }
    bool isAtPlayersSpeed() const { return time > 0min; }

    int steps;
    std::chrono::minutes time;
};

/// Chips and jokers that the sandbox has paid and that haven't flown to the wallet yet. Only its thread touches them.
class Payments
{
public:
    void add(const QString &kind, qint64 amount)
    {
        auto &sums = m_sums[kind];
        sums += amount;
        if (sums.size() > 200)
            sums.removeFirst();
    }
    /// One sum, or several that followed each other when there is none.
    bool take(const QString &kind, qint64 amount)
    {
        auto &sums = m_sums[kind];
        if (const auto one = sums.lastIndexOf(amount); one >= 0) {
            sums.remove(one);
            return true;
        }
        for (auto first = sums.size() - 1; first >= 0; --first) {
            qint64 sum = 0;
            for (auto next = first; next < sums.size() && sum < amount; ++next) {
                sum += sums[next];
                if (sum != amount)
                    continue;
                sums.remove(first, next - first + 1);
                return true;
            }
        }
        return false;
    }

private:
    QHash<QString, QList<qint64>> m_sums;
};

/// Touches whatever there is, while the backend changes its mind. It knows no feature. Now and then it has to find
/// its way back to the lobby, and there the wallet has to be right.
///
/// A seed decides all that it chooses, but not how fast the client is: two runs are alike, not the same.
class Monkey
{
public:
    Monkey(quint32 seed, const Length &length, const QString &way)
        : m_paw(seed, [this](auto time) { m_road.runUntil([] { return false; }, time); }), m_length(length),
          m_spoil(way == u"spoil"), m_lobby(way == u"lobby"), m_late(m_lobby || way == u"late"),
          m_unseen(Exhibit::of({})), m_road(options(seed, length, way))
    {
        m_unseen.removeIf(
            [](const Exhibit &exhibit) { return exhibit.address.startsWith(u"gallery/"); }); // developers'
        for (const auto &exhibit : std::as_const(m_unseen))
            m_never += exhibit.address;
        m_unseen.removeIf([](const Exhibit &exhibit) { return isGround(exhibit.address); });
        // Each seed begins elsewhere in the same order, so that a few of them open everything.
        QRandomGenerator order(1);
        std::shuffle(m_unseen.begin(), m_unseen.end(), order);
        std::rotate(m_unseen.begin(), m_unseen.begin() + seed * 97 % m_unseen.size(), m_unseen.end());
        if (seed % 8 != 0) { // painting takes half of the time, and it looks at nothing
            QImage picture(64, 64, QImage::Format_ARGB32_Premultiplied);
            picture.fill(Qt::transparent);
            PictureStore::setStandIn(picture);
        }
        m_road.inSandbox([this](Backend::Server &server) {
            server.paid = [this](const QString &kind, qint64 amount) { m_payments.add(kind, amount); };
        });
    }

    /// Empty, or what went wrong.
    QString run()
    {
        constexpr int stepsOfOuting = 60;
        QElapsedTimer time;
        time.start();
        setOut();
        for (int step = 1; step <= m_length.steps && m_road.failure().isEmpty(); ++step) {
            act();
            const bool isLast = step == m_length.steps
                || (m_length.isAtPlayersSpeed() && time.hasExpired(std::chrono::milliseconds(m_length.time).count()));
            if (step % stepsOfOuting == 0 || isLast)
                comeHome();
            if (isLast)
                break;
            if (step % stepsOfOuting == 0)
                setOut();
        }
        m_road.takeComplaints();
        m_seconds = int(time.elapsed() / 1000);
        return m_road.failure();
    }
    int touches() const { return m_paw.touches(); }
    QString summary() const
    {
        auto text = u"%1 touches in %2 scenes, %3 s"_s.arg(m_paw.touches()).arg(m_scenes.size()).arg(m_seconds);
        for (const auto &address : m_never)
            text += u"\nnever there: "_s + address;
        return text;
    }

private:
    static RoadOptions options(quint32 seed, const Length &length, const QString &way)
    {
        const QStringList locales{u"en_GB"_s, u"de_DE"_s, u"pl_PL"_s};
        QList<Words> switches{u"dice.seed=%1"_s.arg(seed)};
        if (way == u"lobby")
            switches += {"journey.lobby=on", "journey.tutorial=off"};
        return {.switches = switches, .locale = locales[seed % 3], .speed = length.isAtPlayersSpeed() ? 1 : 16};
    }

    /// What popups stand on, and never opens as one.
    static bool isGround(const QString &address)
    {
        return QStringList{u"lobby/scenes/lobby"_s, u"play/scenes/play"_s, u"play/scenes/cover"_s,
                           u"common/scenes/loading"_s}
            .contains(address);
    }

    void act()
    {
        const int roll = m_paw.dice().bounded(100);
        if (roll < 76)
            touch();
        else if (roll < 78)
            m_paw.swipe(m_road.window());
        else if (roll < 82)
            m_paw.scroll(m_road.window());
        else if (roll < 87)
            m_paw.goBack(m_road.window());
        else if (roll < 88)
            disturbLine();
        else if (roll < 95)
            turnAnySwitch();
        else if (roll < 98)
            openUnseen();
        else
            turn(m_paw.dice().bounded(4) == 0 ? u"time.day"_s : u"time.hour"_s, {});
        pause();
    }

    void touch()
    {
        const auto name = m_paw.touch(m_road.window());
        const auto isOn = [&](const QString &key) {
            return isRunning() && name == m_road.get<LocalizationManager>().translated(key);
        };
        if (isOn(u"delete_account.close_app"_s) || isOn(u"confirmation.leave"_s))
            startAgain();
    }
    /// What the client asks of the system is to end, and then the player comes back.
    void startAgain()
    {
        if (m_spoil)
            turn(u"network.spoil"_s, u"0"_s);
        mendLine();
        m_road.takeComplaints();
        m_road.restart();
    }

    /// Often too short for an answer or an animation, as an impatient player's is.
    void pause()
    {
        const int longest = m_length.isAtPlayersSpeed() ? 2000 : 30;
        m_road.runUntil([] { return false; }, std::chrono::milliseconds(m_paw.dice().bounded(1, longest)));
        hear(m_road.takeComplaints());
        if (const auto unpaid = std::exchange(m_unpaid, {}); !unpaid.isEmpty())
            m_road.fail(unpaid.join(u'\n'));
        if (m_road.app().isReloading())
            return;
        followMoney();
        for (const auto *scene : m_road.get<ScenesManager>().scenes()) {
            const auto address = scene->address();
            if (m_scenes.contains(address))
                continue;
            m_scenes += address;
            m_never -= address;
            m_unseen.removeIf([&](const Exhibit &exhibit) { return exhibit.address == address; });
        }
    }

    /// What flies to the wallet was paid, once, before it flew. Every start has flights of its own. A scene that the
    /// monkey has opened may tell of a prize that nobody has won.
    void followMoney()
    {
        auto &flights = m_road.get<RewardFlights>();
        if (m_spoil || m_flights == &flights)
            return;
        m_flights = &flights;
        QObject::connect(&flights, &RewardFlights::sent, &flights, [this](const QVariantList &rewards) {
            for (const auto &one : rewards) {
                const auto reward = one.value<Reward>();
                const bool isMoney = reward.key == u"chips" || reward.key == u"joker" || reward.key == u"jackpotjoker";
                bool isPaid = !isMoney || reward.amount <= 1; // one chip stands for a pot
                m_road.inSandbox([&](Backend::Server &server) {
                    isPaid = isPaid || server.switches.isOn("network.full")
                        || m_payments.take(reward.key == u"chips" ? u"chips"_s : u"joker"_s, reward.amount);
                });
                if (!isPaid && !m_invented)
                    m_unpaid += u"%1 %2 fly to the wallet, and the sandbox hasn't paid them"_s.arg(reward.amount)
                                    .arg(reward.key);
            }
        });
    }

    /// A scene that it hasn't found by itself, as a link or a message of the backend would.
    void openUnseen()
    {
        if (m_unseen.isEmpty() || !isRunning() || m_outing % 2 == 0)
            return;
        m_invented = true;
        const auto exhibit = m_unseen.takeFirst();
        for (const auto &setting : exhibit.switches())
            turn(setting.section(u'=', 0, 0), setting.section(u'=', 1));
        m_road.runUntil([this] { return isRunning() && !m_road.get<ApiManager>().isWaiting(); }, 5s);
        if (!isRunning())
            return;
        auto complaints = m_road.takeComplaints();
        Paw::tell(u"open "_s + exhibit.address);
        auto &scenes = m_road.get<ScenesManager>();
        if (exhibit.address == u"levelup/scenes/levelup") // below the road that it opens it would come back for ever
            scenes.showPopupScene(exhibit.address, exhibit.parameter());
        else
            scenes.showOverlayScene(exhibit.address, exhibit.parameter()); // below the popups it opens
        for (const auto &complaint : m_road.takeComplaints()) {
            if (complaint.contains(u"it is no Scene"))
                m_never -= exhibit.address;
            else
                complaints += complaint;
        }
        hear(complaints);
    }

    /// Of nonsense a client may complain; then it only stands in the log, once.
    void hear(const QStringList &complaints)
    {
        if (!complaints.isEmpty() && !m_spoil)
            m_road.fail(complaints.join(u'\n'));
        for (const auto &complaint : complaints) {
            if (!m_heard.contains(complaint))
                Paw::tell(u"! "_s + complaint);
            m_heard += complaint;
        }
    }

    void turn(const QString &name, const QString &value)
    {
        Paw::tell(u"turn %1=%2"_s.arg(name, value));
        bool turned = false;
        m_road.inSandbox([&](Backend::Server &server) { turned = server.switches.turn(name, value); });
        if (!turned)
            m_road.fail(u"The sandbox doesn't take its own switch "_s + name);
        else if (isRunning())
            m_road.get<Session>().reload(true);
    }

    void turnAnySwitch()
    {
        QList<Backend::Switches::Switch> switches;
        m_road.inSandbox([&](Backend::Server &server) { switches = server.switches.all(); });
        switches.removeIf([this](const auto &one) {
            return one.disruptive || one.name == u"network.spoil" || (m_lobby && one.name == u"journey.lobby");
        });
        const auto one = m_paw.anyOf(switches);
        turn(one.name, one.choices.isEmpty() ? QString() : m_paw.anyOf(one.choices));
    }

    void disturbLine()
    {
        m_disturbed = true;
        if (m_paw.dice().bounded(2) == 0)
            turn(u"network.cut"_s, {});
        else
            turn(u"network.answers"_s, u"out of order"_s);
    }
    /// What was pushed meanwhile is lost, and only then may the wallet need a heartbeat.
    void mendLine()
    {
        if (!std::exchange(m_disturbed, false))
            return;
        turn(u"network.answers"_s, u"at once"_s);
        m_road.runUntil([this] { return isRunning() && !m_road.get<ApiManager>().isWaiting(); },
                        RoadClient::patience());
        m_road.get<Session>().reload(true);
    }

    bool isRunning() const { return !m_road.app().isReloading() && m_road.get<StartUp>().isStarted(); }
    bool isHome() const
    {
        const auto &scenes = m_road.get<ScenesManager>();
        return isRunning() && !scenes.isPopUpVisible() && !scenes.isOverlayVisible()
            && m_road.get<BaseScenes>().state() == BaseScenes::State::Lobby;
    }

    void setOut()
    {
        ++m_outing;
        m_invented = false;
        if (m_spoil)
            turn(u"network.spoil"_s, u"5"_s);
        if (m_late) {
            turn(u"network.answers"_s, u"at any time"_s);
            m_disturbed = true;
        }
    }

    /// By the back key and by whatever can be touched. Some screens take a while, and some a whole game.
    void comeHome()
    {
        constexpr int leastTries = 300;
        if (m_spoil) // a client that is told nonsense may well refuse to start; it must come round afterwards
            turn(u"network.spoil"_s, u"0"_s);
        const QDeadlineTimer deadline(2 * RoadClient::patience());
        for (int tries = 0; !isHome() && m_road.failure().isEmpty(); ++tries) {
            if (tries > leastTries && deadline.hasExpired())
                m_road.fail("There is no way back to the lobby");
            else if (isRunning() && m_road.get<BaseScenes>().state() == BaseScenes::State::Returning)
                m_road.runUntil([] { return false; }, 50ms);
            else if (tries % 2 == 0)
                m_paw.goBack(m_road.window());
            else if (tries % 3 == 2)
                m_paw.swipe(m_road.window());
            else
                touch();
            pause();
        }
        mendLine();
        if (!m_spoil)
            compareWallets();
    }

    void compareWallets()
    {
        std::pair<qint64, qint64> shown, kept;
        const auto agree = [&] {
            if (!isRunning() || m_road.get<ApiManager>().isWaiting())
                return false;
            const auto &user = m_road.get<UserData>();
            shown = {user.walletChips(), user.walletJoker()};
            m_road.inSandbox([&](Backend::Server &server) {
                const auto &player = *server.players.latest();
                const auto wallet = Json::object({{"chips", player.chips}});
                const auto user = Json::object({{"wallet", wallet}, {"jackpotJoker", player.jokers}});
                // When everything is full the client is told of more.
                const auto told = server.switches.isOn("network.full") ? Backend::Plenty::of(user, {}) : user;
                kept = {told["wallet"]["chips"].toInteger(), told["jackpotJoker"].toInteger()};
            });
            return shown == kept || !isHome(); // a new screen may hold back what it is about to give
        };
        // What is pushed while the line is down comes with the next heartbeat, which is a minute away at most.
        if (m_road.failure().isEmpty() && !m_road.runUntil(agree, 1min + RoadClient::patience()))
            m_road.fail(u"The wallet has %1 chips and %2 jokers, the sandbox's %3 and %4"_s.arg(shown.first)
                            .arg(shown.second)
                            .arg(kept.first)
                            .arg(kept.second));
    }

    Paw m_paw;
    const Length m_length;
    const bool m_spoil;
    const bool m_lobby; // is the journey
    const bool m_late; // each answer takes its own time
    Payments m_payments;
    QStringList m_unpaid;
    int m_outing = 0; // in every second it opens nothing by itself
    bool m_invented = false; // it has
    QPointer<RewardFlights> m_flights; // those that it follows
    QList<Exhibit> m_unseen; // what it could still open
    Road m_road;
    QSet<QString> m_scenes;
    QSet<QString> m_heard; // complaints
    QSet<QString> m_never; // addresses of scenes that it hasn't met
    int m_seconds = 0;
    bool m_disturbed = false;
};

} // namespace

int Driver::runMonkey(quint32 seed, const QString &length, const QString &way)
{
    Monkey monkey(seed, Length(length), way);
    if (const auto failure = monkey.run(); !failure.isEmpty())
        return refuse(u"Seed %1 after %2 touches: %3"_s.arg(seed).arg(monkey.touches()).arg(failure));
    std::printf("Seed %u: %s\n", seed, qUtf8Printable(monkey.summary()));
    return 0;
}

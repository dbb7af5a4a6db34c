#include "app/backend/api.h"
#include "app/player/userdata.h"
#include "app/session/session.h"
#include "commands.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/start/startup.h"
#include "sandbox/server.h"
#include "tests/support/roadclient.h"
#include "tests/support/sight.h"

#include <QRandomGenerator>
#include <QTest>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

/// Touches whatever there is, while the backend changes its mind. It knows no feature. Now and then it has to find
/// its way back to the lobby, and there the wallet has to be right.
///
/// A seed decides all that it chooses, but not how fast the client is: two runs are alike, not the same.
class Monkey
{
public:
    Monkey(quint32 seed, bool spoil) : m_dice(seed), m_spoil(spoil), m_road(options(seed)) { }

    /// Empty, or what went wrong.
    QString run(int steps)
    {
        constexpr int stepsOfOuting = 40;
        if (m_spoil)
            turn(u"network.spoil"_s, u"5"_s);
        for (int step = 1; step <= steps && m_road.failure().isEmpty(); ++step) {
            act();
            if (step % stepsOfOuting == 0 || step == steps)
                comeHome();
        }
        m_road.takeComplaints();
        return m_road.failure();
    }
    QString summary() const { return u"%1 touches in %2 scenes"_s.arg(m_touches).arg(m_scenes.size()); }

private:
    static RoadOptions options(quint32 seed)
    {
        const QStringList locales{u"en_GB"_s, u"de_DE"_s, u"pl_PL"_s};
        return {.switches = {u"dice.seed=%1"_s.arg(seed)}, .locale = locales[seed % 3]};
    }

    template <class List>
    auto anyOf(const List &list)
    {
        return list[m_dice.bounded(int(list.size()))];
    }
    /// At once, for a crash leaves no time.
    static void tell(const QString &deed) { std::fprintf(stderr, "  %s\n", qUtf8Printable(deed)); }

    void act()
    {
        const int roll = m_dice.bounded(100);
        if (roll < 74)
            touch();
        else if (roll < 80)
            scroll();
        else if (roll < 85)
            goBack();
        else if (roll < 87)
            disturbLine();
        else if (roll < 97)
            turnAnySwitch();
        else
            turn(m_dice.bounded(4) == 0 ? u"time.day"_s : u"time.hour"_s, {});
        pause();
    }

    /// Often too short for an answer or an animation, as an impatient player's is.
    void pause()
    {
        m_road.runUntil([] { return false; }, std::chrono::milliseconds(m_dice.bounded(1, 120)));
        if (const auto complaints = m_road.takeComplaints(); !complaints.isEmpty() && !m_spoil)
            m_road.fail(complaints.join(u'\n'));
    }

    /// First a kind of control, and of those what it has touched least: else a lobby would be all games.
    void touch()
    {
        QMap<QString, QList<Sight::Control>> kinds;
        for (const auto &control : Sight::reachable(m_road.window())) {
            const bool isGame = control.item->inherits("GameTile");
            kinds[isGame ? u"game"_s : control.name] += control;
        }
        if (kinds.isEmpty())
            return;
        const auto names = kinds.keys();
        const auto one = anyOf(names), other = anyOf(names);
        const auto kind = m_touched[one] <= m_touched[other] ? one : other;
        const auto control = anyOf(kinds[kind]);
        const auto place = *Sight::placeOf(*control.item);
        const auto *scene = Sight::sceneOf(control.item);
        const auto address = scene ? scene->address() : QString();
        ++m_touched[kind];
        ++m_touches;
        m_scenes += address;
        const bool holds = m_dice.bounded(kind == u"game" ? 4 : 40) == 0;
        tell(u"%1 %2  (%3)"_s.arg(holds ? u"hold"_s : u"tap"_s, control.name, address));
        if (holds) {
            QTest::mousePress(&m_road.window(), Qt::LeftButton, {}, place);
            m_road.runUntil([] { return false; }, 600ms);
            QTest::mouseRelease(&m_road.window(), Qt::LeftButton, {}, place);
        } else {
            QTest::mouseClick(&m_road.window(), Qt::LeftButton, {}, place);
        }
        if (control.item && control.item->flags().testFlag(QQuickItem::ItemAcceptsInputMethod)) {
            const QStringList texts{u"a"_s, u"Monkey 7"_s, u"me@example.org"_s, u"<b>ż%1</b>"_s, QString(80, u'W')};
            QTest::sendKeyEvent(QTest::Click, &m_road.window(), Qt::Key_unknown, anyOf(texts), {});
        }
    }

    void scroll()
    {
        if (const auto lists = Sight::lists(m_road.window()); !lists.isEmpty()) {
            tell(u"scroll"_s);
            Sight::scroll(*anyOf(lists), m_dice.bounded(3.0) - 1);
        }
    }

    void goBack()
    {
        tell(u"back"_s);
        QTest::keyClick(&m_road.window(), Qt::Key_Escape);
    }

    void turn(const QString &name, const QString &value)
    {
        tell(u"turn %1=%2"_s.arg(name, value));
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
        switches.removeIf([](const auto &one) { return one.disruptive || one.name == u"network.spoil"; });
        const auto one = anyOf(switches);
        turn(one.name, one.choices.isEmpty() ? QString() : anyOf(one.choices));
    }

    void disturbLine()
    {
        m_disturbed = true;
        if (m_dice.bounded(2) == 0)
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
            else if (tries % 3 != 2)
                goBack();
            else if (!isRunning() || m_road.get<BaseScenes>().state() != BaseScenes::State::Returning)
                touch();
            pause();
        }
        mendLine();
        if (m_spoil)
            turn(u"network.spoil"_s, u"5"_s);
        else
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
                kept = {server.players.latest()->chips, server.players.latest()->jokers};
            });
            return shown == kept || !isHome(); // a new screen may hold back what it is about to give
        };
        if (m_road.failure().isEmpty() && !m_road.runUntil(agree, RoadClient::patience()))
            m_road.fail(u"The wallet has %1 chips and %2 jokers, the sandbox's %3 and %4"_s.arg(shown.first)
                            .arg(shown.second)
                            .arg(kept.first)
                            .arg(kept.second));
    }

    QRandomGenerator m_dice;
    const bool m_spoil;
    Road m_road;
    QHash<QString, int> m_touched; // by name
    QSet<QString> m_scenes;
    int m_touches = 0;
    bool m_disturbed = false;
};

} // namespace

int Driver::runMonkey(quint32 seed, int steps, bool spoil)
{
    Monkey monkey(seed, spoil);
    if (const auto failure = monkey.run(steps); !failure.isEmpty())
        return refuse(u"Seed %1: %2"_s.arg(seed).arg(failure));
    std::printf("Seed %u: %s\n", seed, qUtf8Printable(monkey.summary()));
    return 0;
}

#include "app/backend/api.h"
#include "app/player/userdata.h"
#include "app/session/session.h"
#include "commands.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/start/startup.h"
#include "framework/texts/localization.h"
#include "paw.h"
#include "sandbox/server.h"
#include "tests/support/exhibits.h"
#include "tests/support/roadclient.h"
#include "ui/painted/picturestore.h"

#include <QElapsedTimer>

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
    Monkey(quint32 seed, bool spoil)
        : m_paw(seed, [this](auto time) { m_road.runUntil([] { return false; }, time); }), m_spoil(spoil),
          m_unseen(Exhibit::of({})), m_road(options(seed))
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
    }

    /// Empty, or what went wrong.
    QString run(int steps)
    {
        constexpr int stepsOfOuting = 60;
        QElapsedTimer time;
        time.start();
        if (m_spoil)
            turn(u"network.spoil"_s, u"5"_s);
        for (int step = 1; step <= steps && m_road.failure().isEmpty(); ++step) {
            act();
            if (step % stepsOfOuting == 0 || step == steps)
                comeHome();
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
    static RoadOptions options(quint32 seed)
    {
        const QStringList locales{u"en_GB"_s, u"de_DE"_s, u"pl_PL"_s};
        return {.switches = {u"dice.seed=%1"_s.arg(seed)}, .locale = locales[seed % 3], .speed = 16};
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
        m_road.runUntil([] { return false; }, std::chrono::milliseconds(m_paw.dice().bounded(1, 30)));
        hear(m_road.takeComplaints());
        if (m_road.app().isReloading())
            return;
        for (const auto *scene : m_road.get<ScenesManager>().scenes()) {
            const auto address = scene->address();
            if (m_scenes.contains(address))
                continue;
            m_scenes += address;
            m_never -= address;
            m_unseen.removeIf([&](const Exhibit &exhibit) { return exhibit.address == address; });
        }
    }

    /// A scene that it hasn't found by itself, as a link or a message of the backend would.
    void openUnseen()
    {
        if (m_unseen.isEmpty() || !isRunning())
            return;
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
        switches.removeIf([](const auto &one) { return one.disruptive || one.name == u"network.spoil"; });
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

    Paw m_paw;
    const bool m_spoil;
    QList<Exhibit> m_unseen; // what it could still open
    Road m_road;
    QSet<QString> m_scenes;
    QSet<QString> m_heard; // complaints
    QSet<QString> m_never; // addresses of scenes that it hasn't met
    int m_seconds = 0;
    bool m_disturbed = false;
};

} // namespace

int Driver::runMonkey(quint32 seed, int steps, bool spoil)
{
    Monkey monkey(seed, spoil);
    if (const auto failure = monkey.run(steps); !failure.isEmpty())
        return refuse(u"Seed %1 after %2 touches: %3"_s.arg(seed).arg(monkey.touches()).arg(failure));
    std::printf("Seed %u: %s\n", seed, qUtf8Printable(monkey.summary()));
    return 0;
}

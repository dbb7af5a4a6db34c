#include "betroulette.h"

#include "app/player/format.h"
#include "app/player/userdata.h"
#include "features/slots/play/playscene.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "foundation/messagepack.h"
#include "foundation/preferences.h"
#include "framework/features/settle.h"
#include "framework/scenes/notifications.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;
using Roulette::GameState;

static constexpr auto logTag = "bet-roulette";
static constexpr int resultStays = 4; // seconds for which the wheel says who has won
static const auto helpScene = u"betroulette/scenes/helpscene"_s;
static const auto winEvent = u"bet-roulette-win"_s;

BetRoulette::BetRoulette(App &app) : BaseEvent(app, u"bet-roulette"_s), m_line(app, "competitions4/initData", logTag)
{
    addScreens({helpScene});
    auto &user = app.get<UserData>();
    connect(&user, &UserData::walletChanged, &m_betArea, &BetArea::setWallet);
    m_betArea.setWallet(user.walletChips());
    connect(&m_line, &LiveLine::received, this, &BetRoulette::receive);
    connect(&m_line, &LiveLine::onlineChanged, this, &BetRoulette::changed);
    connect(&m_line, &LiveLine::socketConnected, this, [this] {
        if (m_panels.hasAny() && (!m_joined || !m_game))
            start(join(), logTag);
    });
    // News wait from the end of the bets until the player has seen what has become of his.
    app.get<PlayScene>().addFinish([this] {
        const auto closed = ownBet() && isCounting() ? drawEnd().secsTo(now()) : -1;
        return m_panels.hasAny() && (now() < m_resultRead || (closed >= 0 && closed < 5));
    });
}

const Roulette::GameData &BetRoulette::shown() const
{
    static const Roulette::GameData example{
        .users = 42, .bankShare = 0.1, .pot = {.maxPlayers = 20, .currentPlayers = 6}};
    return m_game ? *m_game : example;
}

QString BetRoulette::bankShare() const
{
    return QString::number(std::round(shown().bankShare * 10'000) / 100);
}

const Roulette::Bet *BetRoulette::ownBet() const
{
    return m_game ? m_game->pot.betOf(app().get<UserData>().id()) : nullptr;
}

Roulette::Slices BetRoulette::slices() const
{
    return Roulette::slicesOf(m_game ? m_game->pot.bets : QList<Roulette::Bet>(), QColor(u"#3A0318"_s));
}

int BetRoulette::ownSlice() const
{
    const auto *own = ownBet();
    return own ? int(own - m_game->pot.bets.constData()) * 2 + 1 : -1;
}

QList<Roulette::Bet> BetRoulette::ownBets() const
{
    auto bets = m_game ? m_game->pot.bets : QList<Roulette::Bet>();
    bets.removeIf([me = app().get<UserData>().id()](const auto &bet) { return bet.userId != me; });
    return bets;
}

QList<qreal> BetRoulette::ownMiddles() const
{
    QList<qreal> middles;
    for (const auto &bet : ownBets())
        middles += (bet.from + bet.to) / 2;
    return middles;
}

qint64 BetRoulette::staked() const
{
    qint64 staked = 0;
    for (const auto &bet : ownBets())
        staked += bet.amount;
    return staked;
}

QString BetRoulette::ownStake() const
{
    return staked() > 0 ? Format::toChipString(staked(), Format::Short) : QString();
}

QColor BetRoulette::ownColor() const
{
    const auto *own = ownBet();
    return own ? own->color() : QColor(Qt::transparent);
}

bool BetRoulette::isWaitingForBets() const
{
    return state() == GameState::Waiting && m_game->pot.currentPlayers <= 1;
}

QList<Teaser> BetRoulette::teasers() const
{
    return {{.type = Teaser::Type::Game, .view = u"betroulette/prefabs/gameteaser"_s},
            {.type = Teaser::Type::Tab, .view = u"betroulette/teaser/tab teaser"_s},
            {.type = Teaser::Type::Bar, .view = u"betroulette/teaser/bar teaser"_s},
            {.type = Teaser::Type::Feature, .view = u"betroulette/teaser/feature teaser"_s}};
}

QCoro::Task<bool> BetRoulette::activate()
{
    on(u"_broadcast_bet-roulette-win"_s, [this](const Json &payload) { tellOfWin(payload); });
    if (m_panels.hasAny())
        m_line.open();
    co_return true;
}

void BetRoulette::deactivate()
{
    hangUp();
}

bool BetRoulette::isHeld() const
{
    const bool isOpen = state() == GameState::Waiting || state() == GameState::Countdown;
    return (isOpen && ownBet()) || now() < m_resultRead;
}

void BetRoulette::started()
{
    if (!app().get<PlayScene>().hasLive())
        showIntro(u"betroulette/scenes/intro"_s, app().get<UserData>().ownKey(u"bet-roulette-intro-last-shown-"_s));
}

void BetRoulette::openPanel()
{
    start(goToPanel(), logTag);
}

/// Opens the rules first, and only then the game, which may ask for a bet.
QCoro::Task<> BetRoulette::goToPanel()
{
    noteVisit();
    auto &play = app().get<PlayScene>();
    if (!play.isActive() && takeFirstOpen()) {
        const auto read = co_await scenes().ask(helpScene);
        if (!read.toBool())
            co_return;
    }
    play.playWith(name());
}

/// Only once on a device.
bool BetRoulette::takeFirstOpen()
{
    const auto firstOpen = u"bet-roulette-first-open"_s;
    const bool isFirst = Preferences::get(firstOpen, true);
    if (isFirst)
        Preferences::set(firstOpen, false);
    return isFirst;
}

void BetRoulette::openHelp()
{
    scenes().showPopupScene(helpScene);
}

void BetRoulette::readRules(bool reads)
{
    if (m_panels.hasAny())
        return;
    if (reads && isActive())
        m_line.open();
    else
        hangUp();
}

void BetRoulette::enter()
{
    if (!m_panels.enter())
        return;
    ++m_visit;
    m_joined = false;
    m_line.open();
    if (takeFirstOpen())
        openHelp();
}

void BetRoulette::leave()
{
    m_panels.leave(this, [this] {
        if (!m_panels.hasAny())
            hangUp();
    });
}

/// Asks once for each opening of the panel. Who sits at the wheel already may be refused, and plays on. Without an
/// answer the player may try again.
QCoro::Task<> BetRoulette::join()
{
    const auto visit = m_visit;
    m_joined = true;
    m_seatLost = false;
    const auto reply = co_await send(
        {.path = "competitions4/joinGame", .handleBadConnection = false, .force = true, .repeatable = true});
    if (visit != m_visit)
        co_return;
    m_joined = bool(reply); // else the next connection tries again
    m_seatLost = isLost(reply);
    if (m_seatLost)
        m_line.giveUp();
}

/// Who comes back has to join anew, also when the event has begun again below an open panel.
void BetRoulette::hangUp()
{
    ++m_visit;
    m_joined = false;
    m_seatLost = false;
    m_winShown = false;
    m_line.shut();
    setGame({});
}

QCoro::Task<Outcome> BetRoulette::placeBet(qint64 amount)
{
    Log::print(u"Bet %1"_s.arg(amount), logTag);
    const auto before = staked();
    const auto reply = co_await send({.path = "competitions4/triggerGameAction", .handleBadConnection = false},
                                     {{"type", "place-bet"}, {"data", Json::object({{"bet", amount}})}});
    if (reply || isRefused(reply))
        co_return outcomeOf(reply, u"bet-roulette.refused"_s);
    co_return co_await settle(reply, [this] { return m_line.look(); }, [=, this] { return staked() > before; });
}

void BetRoulette::receive(const QList<QByteArray> &parts)
{
    if (parts.size() != 1) {
        Log::warning(u"Packet Bytes: %1"_s.arg(parts.size()), logTag);
        return;
    }
    const auto frame = MessagePack::read(parts.first());
    if (frame.isObject() && !frame.contains("gameData"))
        return;
    const auto game = Roulette::readGame(frame["gameData"]);
    if (!game) {
        Log::warning(u"A state of the game can't be read"_s, logTag);
        return;
    }
    if (!m_seatLost)
        m_line.heard();
    setGame(game);
}

void BetRoulette::setGame(const std::optional<Roulette::GameData> &game)
{
    const auto before = std::exchange(m_game, game);
    if (m_game) {
        m_betArea.setUp(BetArea::tenThousandths(m_game->pot.betStep), BetArea::tenThousandths(m_game->pot.maxBet));
        noticeEnd();
    }
    Q_EMIT changed();
    if (!m_game)
        return;
    const auto &bets = m_game->pot.bets;
    for (auto i = before ? before->pot.bets.size() : bets.size(); i < bets.size(); ++i)
        Q_EMIT betCame(bets[i].isHuge());
    if (m_game->users > (before ? before->users : 0))
        Q_EMIT viewerCame();
    if (const auto earlier = before ? before->pot.state : GameState::Unknown; earlier != state())
        follow(earlier, state());
}

void BetRoulette::follow(GameState before, GameState state)
{
    const auto &pot = m_game->pot;
    const bool isBetweenPots = before == GameState::Drawing && state == GameState::Inactive;
    if (state == GameState::Drawing)
        m_betArea.close();
    else if (!isBetweenPots && (state == GameState::Waiting || before != GameState::Waiting))
        m_betArea.open();
    if (state == GameState::Waiting)
        Q_EMIT opened();
    if (state == GameState::Drawing && !pot.winner.id.isEmpty()) {
        const auto left = std::max<qint64>(0, now().msecsTo(pot.drawEnd())) / 1000;
        const int seconds = pot.nextStep.isValid() ? int(std::min<qint64>(left, 60)) : 0;
        m_winShown = pot.winner.id == app().get<UserData>().id();
        m_resultRead = ownBet() ? now().addSecs(seconds + resultStays) : QDateTime();
        Q_EMIT drawn(seconds, pot.needlePos, QVariant::fromValue(pot.winner), m_winShown, ownBet());
    }
}

/// Two rounds before the event's end there are no bets any more.
void BetRoulette::noticeEnd()
{
    const auto lastBets = endTime().addSecs(-2 * qint64(m_game->roundDuration));
    const auto left = now().msecsTo(lastBets);
    m_betArea.setExpiring(endTime().isValid() && left < 0);
    const auto timer = u"last bets"_s;
    clearDelayedActionWithId(this, timer);
    if (left >= 0 && left < 3'600'000)
        delayActionWithId(
            this, timer, [this] { m_betArea.setExpiring(m_game.has_value()); }, std::chrono::milliseconds(left + 1));
}

void BetRoulette::tellOfWin(const Json &payload)
{
    const auto event = payload["event"].toText();
    if (event != winEvent) {
        Log::error(u"Unknown socket event '%1'"_s.arg(event), logTag);
        return;
    }
    auto &notices = app().get<Notifications>();
    const bool isOwn = notices.isAboutThisPlayer(payload);
    const bool isOnWheel = m_panels.hasAny() && isOnline(); // it may still be drawn there
    if (isOwn && (std::exchange(m_winShown, false) || isOnWheel))
        return;
    const auto avatar = Records::read<AvatarData>(payload["avatarData"], winEvent);
    notices.show({.view = u"betroulette/notifications/notification"_s,
                  .data = {{u"winner"_s, QVariant::fromValue(avatar)},
                           {u"wager"_s, Format::toChipString(payload["chipsBet"].toInteger())},
                           {u"win"_s, Format::toChipString(payload["chipsWon"].toInteger())}},
                  .time = 10s,
                  .ofOthers = !isOwn});
}

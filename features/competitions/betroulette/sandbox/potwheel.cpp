#include "potwheel.h"

#include "colorgenerator.h"
#include "foundation/messagepack.h"

namespace Backend::BetRoulettePart {

constexpr int seats = 20, countdownTime = 20, drawTime = 9;
constexpr int stepPercent = 1, limitPercent = 25;

static qint64 shareOf(qint64 chips, int percent)
{
    return chips / 100 * percent + chips % 100 * percent / 100;
}

qint64 Pot::sum() const
{
    qint64 sum = 0;
    for (const auto &stake : bets)
        sum += stake.bet;
    return sum;
}

Stake *Pot::of(const QString &userId)
{
    const auto stake = std::ranges::find(bets, userId, &Stake::userId);
    return stake == bets.end() ? nullptr : &*stake;
}

PotWheel::PotWheel(Server &server) : m_server(server), m_line(server.socket("bet-roulette"))
{
    m_line.onCommand([this](Player &player, const Json &) { send(player); });
}

Json PotWheel::address() const
{
    QUrl url(m_line.url());
    url.setScheme(QStringLiteral("http")); // as a server of Socket.IO is usually named
    return inData({{"socket", Json::object({{"host", url.toString(QUrl::RemovePath)}, {"path", url.path()}})}});
}

void PotWheel::join(Player &player)
{
    player.state<Pot>().joined = true;
    send(player);
}

static QString colorAt(int index)
{
    ColorGenerator colors;
    for (int i = 0; i < index % 360; ++i)
        colors.nextColor();
    return colors.nextColor();
}

void PotWheel::add(Pot &pot, const QString &userId, qint64 chips)
{
    if (auto *stake = pot.of(userId); stake && !m_server.switches.isOn("potwheel.apart"))
        stake->bet += chips;
    else
        pot.bets += {userId, colorAt(pot.colors++), chips};
    if (pot.phase == Pot::Open && pot.bets.size() > 1) {
        pot.phase = Pot::Running;
        pot.nextStep = m_server.clock.now() + countdownTime;
    }
}

void PotWheel::bet(Player &player, qint64 chips)
{
    auto &pot = player.state<Pot>();
    if (pot.phase == Pot::Finishing)
        throw Refusal{40, "Bets are closed"};
    if (chips <= 0 || chips > shareOf(player.chips, limitPercent))
        throw Refusal{41, "That is no possible bet"};
    if (pot.bets.size() >= seats && !pot.of(player.id))
        throw Refusal{42, "The pot is full"};
    m_server.spendChips(player, chips);
    add(pot, player.id, chips);
    send(player);
}

bool PotWheel::addRival(Player &player, qint64 chips)
{
    auto &pot = player.state<Pot>();
    if (pot.phase == Pot::Finishing || pot.bets.size() >= seats)
        return false;
    for (const auto &person : m_server.dice.shuffled(people())) {
        if (pot.of(person.id))
            continue;
        add(pot, person.id, chips);
        return true;
    }
    return false;
}

void PotWheel::tick(Player &player)
{
    auto &pot = player.state<Pot>();
    if (!pot.joined)
        return;
    const auto now = m_server.clock.now();
    if (pot.phase == Pot::Finishing) {
        if (!pot.paid && now >= pot.nextStep - 1)
            pay(player);
        if (now < pot.nextStep)
            return;
        pot = {.joined = true, .nextRival = now + 4, .colors = pot.colors, .viewers = pot.viewers};
        send(player);
    } else if (pot.phase == Pot::Running && now >= pot.nextStep) {
        draw(player);
        send(player);
    } else if (now >= pot.nextRival && !m_server.switches.isOn("potwheel.alone")) {
        pot.nextRival = now + m_server.dice.between(2, 5);
        pot.viewers = int(std::clamp<qint64>(pot.viewers + m_server.dice.between(-2, 3), 9, 40));
        addRival(player, std::max<qint64>(1000, player.chips / 100 * m_server.dice.between(2, 15)));
        send(player);
    }
}

void PotWheel::draw(Player &player)
{
    auto &pot = player.state<Pot>();
    const auto wanted = m_server.switches.value("potwheel.draw");
    QList<Stake> possible = pot.bets;
    if (wanted != u"fair")
        possible.removeIf([&](const Stake &stake) { return (stake.userId == player.id) != (wanted == u"won"); });
    if (possible.isEmpty())
        possible = pot.bets;
    auto place = double(m_server.dice.real())
        * double(std::accumulate(possible.begin(), possible.end(), qint64(0),
                                 [](qint64 sum, const Stake &stake) { return sum + stake.bet; }));
    pot.winner = possible.last().userId;
    for (const auto &stake : possible) {
        place -= double(stake.bet);
        if (place < 0) {
            pot.winner = stake.userId;
            break;
        }
    }
    double from = 0;
    for (const auto &stake : pot.bets) {
        const auto size = double(stake.bet) / double(pot.sum());
        if (stake.userId == pot.winner)
            pot.needle = from + size * (0.1 + 0.8 * m_server.dice.real());
        from += size;
    }
    pot.phase = Pot::Finishing;
    pot.nextStep = m_server.clock.now() + drawTime;
    pot.paid = false;
}

void PotWheel::pay(Player &player)
{
    auto &pot = player.state<Pot>();
    pot.paid = true;
    const bool isOwn = pot.winner == player.id;
    const auto won = shareOf(pot.sum(), 100 - bankPercent());
    if (isOwn)
        m_server.pay(player, won);
    if (isOwn || (m_server.options.lively && m_server.dice.oneIn(4)))
        announce(isOwn ? m_server.personOf(player) : *personById(pot.winner), pot.of(pot.winner)->bet, won);
}

void PotWheel::beginCountdown(Player &player)
{
    auto &pot = player.state<Pot>();
    if (pot.phase == Pot::Finishing)
        return;
    while (pot.bets.size() < 2 && addRival(player, 50'000)) { }
    pot.phase = Pot::Running;
    pot.nextStep = m_server.clock.now() + 4;
    send(player);
}

void PotWheel::betHuge(Player &player)
{
    addRival(player, std::max<qint64>(1'000'000, player.state<Pot>().sum() * 9));
    send(player);
}

void PotWheel::fill(Player &player)
{
    while (addRival(player, 10'000 * m_server.dice.between(3, 40))) { }
    send(player);
}

void PotWheel::announce(const Person &winner, qint64 stake, qint64 won)
{
    m_server.push("_broadcast_bet-roulette-win",
                  Json::object({{"event", "bet-roulette-win"},
                                {"avatarData", avatarDataOf(winner)},
                                {"chipsWon", won},
                                {"chipsBet", stake}}));
}

Json PotWheel::winnerOf(Player &player) const
{
    const auto &pot = player.state<Pot>();
    const auto *rival = personById(pot.winner);
    return avatarDataOf(rival ? *rival : m_server.personOf(player)).with("needlePos", pot.needle);
}

Json PotWheel::stateOf(Player &player) const
{
    const auto &pot = player.state<Pot>();
    QList<Json> bets;
    qint64 before = 0;
    const auto sum = double(std::max<qint64>(1, pot.sum()));
    for (const auto &[userId, color, bet] : pot.bets) {
        bets += Json::object({{"userId", userId},
                              {"color", color},
                              {"from", double(before) / sum},
                              {"to", double(before + bet) / sum},
                              {"bet", bet}});
        before += bet;
    }
    constexpr std::array statuses{"open", "running", "finishing"};
    Members members{
        {"maxPlayers", seats},           {"currentPlayers", pot.bets.size()},     {"betStep", stepPercent / 100.},
        {"maxBet", limitPercent / 100.}, {"status", statuses[size_t(pot.phase)]}, {"betSum", pot.sum()},
        {"bets", Json::array(bets)}};
    if (pot.phase != Pot::Open)
        members.emplaceBack("nextStep", pot.nextStep);
    if (pot.phase == Pot::Finishing)
        members.emplaceBack("winner", winnerOf(player));
    return Json::object({{"gameData",
                          Json::object({{"users", pot.viewers},
                                        {"bankShare", bankPercent() / 100.},
                                        {"roundDuration", countdownTime + drawTime},
                                        {"pot", Json::object(members)}})}});
}

void PotWheel::send(Player &player)
{
    m_line.sendBinary(player, "game", {MessagePack::write(stateOf(player))});
}

void PotWheel::sendBroken(const Player &player)
{
    m_line.sendBinary(player, "game", {QByteArray("\xdf\xff\xff\xff\xff\x01", 6)});
    const auto unknown = Json::object({{"gameData", Json::object({{"pot", Json::object({{"status", "melting"}})}})}});
    m_line.sendBinary(player, "game", {MessagePack::write(unknown)});
}

void PotWheel::sendSeveral(Player &player)
{
    const auto state = MessagePack::write(stateOf(player));
    m_line.sendBinary(player, "game", {state, state});
}

} // namespace Backend::BetRoulettePart

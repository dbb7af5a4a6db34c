#include "features/status/highrollerduel/duel.fbs.h"
#include "sandbox/server.h"

#include <QTimer>

namespace Backend::DuelPart {

using namespace ::Duel::Wire;
using flatbuffers::Offset;

constexpr std::array<qint64, 3> stakes{1'000'000, 250'000, 50'000}; // highest first
constexpr qint64 matchAfter = 5'000, startAfter = 5'000, lasts = 180'000; // milliseconds
constexpr qint64 points = 150; // of loyalty, for a win

struct Match {
    enum Phase { Choosing, Paid, Matched, Running, Won, Lost };
    Phase phase = Choosing;
    qint64 stake = 0;
    qint64 paidAt = 0;
    qint64 start = 0;
    qint64 end = 0;
    qint64 number = 0; // every one has another rival
    int own = 0;
    int rival = 0;
    SAVED_AS("highroller duel", phase, stake, paidAt, start, end, number, own, rival)

    qint64 bonus() const { return 2 * stake; }
    bool leads() const { return own >= rival; }
};

std::string text(qint64 number)
{
    return std::to_string(number);
}

template <class Table>
QByteArray message(flatbuffers::FlatBufferBuilder &builder, ClientPayload kind, Offset<Table> payload)
{
    const auto type = kind == ClientPayload::ClientGame ? ClientType::GAME : ClientType::STATUS;
    builder.Finish(CreateClientMessage(builder, type, kind, payload.Union()));
    return {reinterpret_cast<const char *>(builder.GetBufferPointer()), qsizetype(builder.GetSize())};
}

QByteArray statusMessage(UserStatus status, const Match &match = {})
{
    flatbuffers::FlatBufferBuilder builder;
    Offset<ClientReward> reward;
    if (status == UserStatus::PENDING)
        reward = CreateClientRewardDirect(builder, text(match.bonus()).c_str(), "1", text(match.own).c_str(),
                                          text(points).c_str());
    std::vector<Offset<flatbuffers::String>> amounts;
    if (status == UserStatus::UNKNOWN) {
        for (const auto stake : stakes)
            amounts.push_back(builder.CreateString(text(stake)));
    }
    return message(builder, ClientPayload::ClientStatus,
                   CreateClientStatusDirect(builder, status, reward, nullptr, amounts.empty() ? nullptr : &amounts));
}

QByteArray claimMessage(qint64 amount)
{
    flatbuffers::FlatBufferBuilder builder;
    return message(builder, ClientPayload::ClientClaim, CreateClientClaimDirect(builder, text(amount).c_str()));
}

Person rivalOf(const Player &player, const Match &match)
{
    return people()[(qHash(player.id) + size_t(match.number) * 37) % size_t(people().size())];
}

QByteArray gameMessage(const Player &player, const Match &match, GameStatus status)
{
    flatbuffers::FlatBufferBuilder builder;
    const auto team = [&](const QString &id, int progress, bool leads, const char *index) {
        const std::vector users{CreateClientUserDirect(builder, id.toUtf8().constData(), leads ? "1" : "2",
                                                       text(match.bonus()).c_str(), text(progress).c_str(), true,
                                                       nullptr, nullptr, index)};
        return CreateClientTeamDirect(builder, index, &users);
    };
    const std::vector teams{team(rivalOf(player, match).id, match.rival, !match.leads(), "0"),
                            team(player.id, match.own, match.leads(), "1")};
    const auto game = CreateClientGameDirect(builder, text(match.number).c_str(), text(match.start).c_str(), status,
                                             &teams, nullptr, text(match.end).c_str());
    return message(builder, ClientPayload::ClientGame, game);
}

/// Turned by a button, for one command.
struct Hearing {
    bool losesNext = false;
};

/// One duel at a time for each player, against somebody who isn't there.
struct Arena {
    Server &server;
    Line &line = server.socket("highroller-duel");

    bool send(const Player &player, const QByteArray &bytes) const { return line.sendBinary(player, "duel", {bytes}); }

    /// The present state, as somebody hears it who has just come.
    void tell(Player &player) const
    {
        auto &match = player.state<Match>();
        switch (match.phase) {
        case Match::Choosing:
            send(player, statusMessage(UserStatus::UNKNOWN));
            break;
        case Match::Paid:
            send(player, statusMessage(UserStatus::PAID));
            break;
        case Match::Matched:
            send(player, statusMessage(UserStatus::MATCHING));
            send(player, gameMessage(player, match, GameStatus::PREPARING));
            break;
        case Match::Running:
            send(player, gameMessage(player, match, GameStatus::RUNNING));
            send(player, statusMessage(UserStatus::RUNNING));
            break;
        case Match::Won:
            send(player, gameMessage(player, match, GameStatus::FINISHED));
            send(player, statusMessage(UserStatus::PENDING, match));
            break;
        case Match::Lost: // told once, to a player who hears it
            send(player, gameMessage(player, match, GameStatus::FINISHED));
            if (send(player, statusMessage(UserStatus::UNKNOWN)))
                match = {.number = match.number};
            break;
        }
    }

    void obey(Player &player, const Json &command) const
    {
        if (std::exchange(server.shared<Hearing>().losesNext, false))
            return;
        auto &match = player.state<Match>();
        const auto type = command["type"].toText();
        if (type == u"bet") {
            const auto stake = command["data"].type() == Json::Type::Integer ? command["data"].toInteger() : 0;
            if (match.phase == Match::Choosing && std::ranges::count(stakes, stake) && player.chips >= stake) {
                server.spendChips(player, stake);
                match = {
                    .phase = Match::Paid, .stake = stake, .paidAt = server.clock.nowMs(), .number = match.number + 1};
            }
        } else if (type == u"cancel" && match.phase == Match::Paid) {
            giveBack(player);
        } else if (type == u"collect" && match.phase == Match::Won) {
            const Match won = match;
            match = {.number = won.number};
            server.grant(player, {{"chips", won.bonus()}, {"loyaltypoints", points}});
            send(player, claimMessage(won.bonus()));
        }
        tell(player);
    }

    void giveBack(Player &player) const
    {
        auto &match = player.state<Match>();
        server.pay(player, match.stake);
        match = {.number = match.number};
    }

    void start(Player &player) const
    {
        auto &match = player.state<Match>();
        match.phase = Match::Matched;
        match.start = server.clock.nowMs() + startAfter;
        match.end = match.start + lasts;
        tell(player);
    }

    void finish(Player &player, bool won) const
    {
        auto &match = player.state<Match>();
        if (match.phase != Match::Running && match.phase != Match::Matched)
            return;
        (won ? match.own : match.rival) = std::max({match.own, match.rival, 60}) + 1;
        match.end = server.clock.nowMs();
        match.phase = won ? Match::Won : Match::Lost;
        tell(player);
    }

    void tick(Player &player) const
    {
        auto &match = player.state<Match>();
        const auto now = server.clock.nowMs();
        if (match.phase == Match::Paid && now >= match.paidAt + matchAfter) {
            start(player);
        } else if (match.phase == Match::Matched && now >= match.start) {
            match.phase = Match::Running;
            tell(player);
        } else if (match.phase == Match::Running) {
            // The rival moves in bursts, and stays close.
            if (server.dice.oneIn(4))
                match.rival
                    = std::min(99, match.rival + int(server.dice.between(2, match.rival < match.own + 4 ? 9 : 3)));
            if (now >= match.end || match.own >= 100)
                finish(player, match.leads());
            else
                send(player, gameMessage(player, match, GameStatus::RUNNING));
        }
    }

    void move(Player &player, const Round &round) const
    {
        auto &match = player.state<Match>();
        if (match.phase != Match::Running)
            return;
        match.own = std::min(
            100,
            match.own
                + (round.win > 0 ? int(std::clamp<qint64>(2 * round.win / std::max<qint64>(1, round.bet), 2, 12)) : 1));
        send(player, gameMessage(player, match, GameStatus::RUNNING));
    }
};

/// The hours as the event tells them, in the clock time of this machine.
std::pair<QString, QString> hoursOf(const Server &server)
{
    const auto at = [&](qint64 seconds) {
        return QDateTime::fromSecsSinceEpoch(server.clock.now() + seconds).toString(QStringLiteral("HH:mm"));
    };
    static QString soon; // it stays the minute that it was when the switch was turned
    if (server.switches.is("duel.hours", "closed"))
        return {at(3 * 3600), at(7 * 3600)};
    if (!server.switches.is("duel.hours", "soon"))
        soon.clear();
    else if (soon.isEmpty())
        soon = at(60);
    if (!soon.isEmpty())
        return {soon, at(4 * 3600)};
    return {QStringLiteral("00:00"), QStringLiteral("00:00")};
}

} // namespace Backend::DuelPart

void Backend::Features::highrollerduel(Server &server)
{
    using namespace DuelPart;
    server.events.addFeature("highrollerduel", 10, 10);
    const Arena arena{server};
    server.events.add(
        {.slug = "highroller-duel",
         .type = "highrollerduell",
         .runs = std::chrono::hours(24 * 300),
         .outputData = [&](Player &) {
             const auto [start, end] = hoursOf(server);
             const auto url = server.socket("highroller-duel").url();
             return Json::object(
                 {{"start_interval", start}, {"end_interval", end}, {"socket", url}, {"socket_dev", url}});
         }});
    arena.line.onCommand([arena](Player &player, const Json &command) { arena.obey(player, command); });
    server.onRound([arena](Player &player, const Round &round) { arena.move(player, round); });
    server.everySecond([arena](Player &player) {
        arena.tick(player);
        if (!arena.server.switches.isOn("duel.busy") || player.state<Match>().phase != Match::Running)
            return;
        for (int more = 1; more < 10; ++more)
            QTimer::singleShot(100 * more, &arena.server, [arena, id = player.id] {
                if (auto *player = arena.server.players.byId(id))
                    arena.send(*player, gameMessage(*player, player->state<Match>(), GameStatus::RUNNING));
            });
    });

    server.switches.choice("duel.hours", "When the duel is open", {"all day", "closed", "soon"});
    server.switches.toggle("duel.busy", "Ten messages a second", false);
    server.button("duel.match", "A rival comes now", [arena](Player &player) {
        if (player.state<Match>().phase == Match::Paid)
            arena.start(player);
    });
    server.button("duel.last", "130 seconds are left",
                  [arena](Player &player) { player.state<Match>().end = arena.server.clock.nowMs() + 130'000; });
    server.button("duel.minute", "50 seconds are left",
                  [arena](Player &player) { player.state<Match>().end = arena.server.clock.nowMs() + 50'000; });
    server.button("duel.win", "The player wins", [arena](Player &player) { arena.finish(player, true); });
    server.button("duel.lose", "The rival wins", [arena](Player &player) { arena.finish(player, false); });
    server.button("duel.cancel", "The round is called off", [arena](Player &player) {
        const auto &match = player.state<Match>();
        if (match.phase != Match::Matched && match.phase != Match::Running)
            return;
        arena.send(player, gameMessage(player, match, GameStatus::CANCELED));
        arena.giveBack(player);
        arena.tell(player);
    });
    server.button("duel.deaf", "The next command gets lost",
                  [&server](Player &) { server.shared<Hearing>().losesNext = true; });
    server.button("duel.drop", "The line breaks", [arena](Player &) { arena.line.cut(); });
    server.button("duel.broken", "A broken message", [arena](Player &player) {
        auto bytes = statusMessage(UserStatus::MATCHING);
        bytes.replace(4, 8, "rubbish!");
        arena.send(player, bytes);
    });
}

#include "circuit.h"

#include <QTimer>

namespace Backend::RacingPart {

using flatbuffers::FlatBufferBuilder;
using flatbuffers::Offset;

constexpr qint64 joinsWithin = 2'000, matchesWithin = 1'000, startsAfter = 5'000, comesLate = 9'000;

static std::string text(qint64 number)
{
    return std::to_string(number);
}

template <class Table>
static QByteArray message(FlatBufferBuilder &builder, ClientPayload kind, Offset<Table> payload)
{
    const auto type = kind == ClientPayload::ClientGame ? ClientType::GAME : ClientType::STATUS;
    builder.Finish(CreateClientMessage(builder, type, kind, payload.Union()));
    return {reinterpret_cast<const char *>(builder.GetBufferPointer()), qsizetype(builder.GetSize())};
}

static std::vector<Offset<GameStepReward>> write(FlatBufferBuilder &builder, const QList<Step> &steps, qint64 reached)
{
    std::vector<Offset<GameStepReward>> written;
    for (const auto &[progress, reward] : steps) {
        const auto given = CreateRewardDirect(builder, reward.type.toUtf8().constData(),
                                              reward.subType.toUtf8().constData(), "1", text(reward.amount).c_str());
        written.push_back(
            CreateGameStepRewardDirect(builder, text(progress).c_str(), given,
                                       progress <= reached ? StepRewardStatus::BOOKED : StepRewardStatus::DEFAULT));
    }
    return written;
}

int Run::placeOf(qsizetype runner) const
{
    int place = 1;
    for (qsizetype i = 0; i < runners.size(); ++i) {
        if (runners[i].progress > runners[runner].progress
            || (runners[i].progress == runners[runner].progress && i < runner))
            ++place;
    }
    return place;
}

Circuit::Circuit(Server &server, const Name &name, int players)
    : m_server(server), m_name(name), m_players(players), m_line(server.socket(name))
{
    m_line.onCommand([this](Player &player, const Json &command) { obey(player, command); });
    server.onRound([this](Player &player, const Round &round) { count(player, round); });
    server.everySecond([this](Player &player) { tick(player); });
}

void Circuit::sendStatus(Player &player, UserStatus status) const
{
    const auto &run = runOf(player);
    FlatBufferBuilder builder;
    Offset<ClientReward> reward;
    std::vector<Offset<GameStepReward>> steps;
    if (status == UserStatus::PENDING) {
        const auto &own = run.own();
        if (run.reward >= 0)
            reward = CreateClientRewardDirect(builder, text(run.reward).c_str(), text(run.place).c_str(),
                                              text(progressOf(run, own)).c_str(), text(own.coins).c_str(),
                                              text(own.overtaken).c_str());
        steps = write(builder, stepsOf(run), progressOf(run, own));
    }
    const auto body = CreateClientStatusDirect(builder, status, reward, steps.empty() ? nullptr : &steps,
                                               text(wagerOf(player, run)).c_str());
    send(player, message(builder, ClientPayload::ClientStatus, body));
}

void Circuit::sendGame(const Player &player, const Run &run, GameStatus status) const
{
    FlatBufferBuilder builder;
    const auto &switches = m_server.switches;
    const auto toldOf = [&](int place) {
        return switches.is("race.places", "shared") ? (place + 1) / 2
            : switches.is("race.places", "untold")  ? 0
                                                    : place;
    };
    std::vector<Offset<ClientUser>> users;
    for (qsizetype i = 0; i < run.runners.size(); ++i) {
        const auto &runner = run.runners[i];
        const auto place = run.placeOf(i);
        const auto progress = progressOf(run, runner);
        const auto frozen = std::max<qint64>(0, (runner.frozenUntil - run.start + 999) / 1000);
        // A real server's arithmetic leaves such a remainder in the place of 0.
        users.push_back(CreateClientUserDirect(
            builder, runner.id.toUtf8().constData(), text(toldOf(place)).c_str(), text(rewardAt(run, place)).c_str(),
            progress == 0 && i > 0 ? "3.5e-05" : text(progress).c_str(), true, text(runner.coins).c_str(),
            text(runner.overtaken).c_str(), text(i + 1).c_str(), nullptr, text(frozen).c_str(),
            text(runner.frozenBy).c_str()));
    }
    const std::vector teams{CreateClientTeamDirect(builder, "1", &users)};
    const auto steps = write(builder, stepsOf(run), run.runners.isEmpty() ? 0 : progressOf(run, run.own()));
    std::vector<Offset<ClientCoinState>> coins;
    for (const auto &gem : run.gems) {
        const auto taken = gem.until > m_server.clock.nowMs();
        coins.push_back(CreateClientCoinStateDirect(
            builder, text(taken ? gem.owner : 0).c_str(),
            taken ? text(std::max<qint64>(2, (gem.until - run.start) / 1000)).c_str() : "1"));
    }
    const auto game = CreateClientGameDirect(builder, text(run.number).c_str(), text(run.start).c_str(), status, &teams,
                                             nullptr, switches.isOn("race.endless") ? nullptr : text(run.end).c_str(),
                                             steps.empty() ? nullptr : &steps, coins.empty() ? nullptr : &coins);
    send(player, message(builder, ClientPayload::ClientGame, game));
}

void Circuit::tell(Player &player) const
{
    const auto &run = runOf(player);
    switch (run.phase) {
    case Run::Idle:
        sendStatus(player, UserStatus::UNKNOWN);
        break;
    case Run::Joined:
        sendStatus(player, UserStatus::OPTIN);
        break;
    case Run::Paid:
        sendStatus(player, UserStatus::PAID);
        break;
    case Run::Matching:
        sendStatus(player, UserStatus::MATCHING);
        break;
    case Run::Preparing:
        sendStatus(player, UserStatus::MATCHING);
        sendGame(player, run, GameStatus::PREPARING);
        break;
    case Run::Running:
    case Run::Late:
        sendStatus(player, UserStatus::RUNNING);
        sendGame(player, run, GameStatus::RUNNING);
        break;
    case Run::Pending:
        sendGame(player, run, GameStatus::FINISHED);
        sendStatus(player, UserStatus::PENDING);
        break;
    }
}

void Circuit::enter(Player &player, Run::Phase phase) const
{
    auto &run = runOf(player);
    run.phase = phase;
    run.since = m_server.clock.nowMs();
    tell(player);
}

void Circuit::obey(Player &player, const Json &command) const
{
    if (std::exchange(m_losesNext, false))
        return;
    auto &run = runOf(player);
    const auto type = command["type"].toText();
    if (run.phase == Run::Idle && takes(type)) {
        const bool withWager = type == u"bet" && command["data"].toText().isEmpty();
        const auto wager = withWager ? wagerOf(player, run) : 0;
        if (wager > player.chips) {
            tell(player);
            return;
        }
        if (wager > 0)
            m_server.spendChips(player, wager);
        run = {.number = run.number + 1, .wager = wager};
        enter(player, type == u"bet" ? Run::Paid : Run::Joined);
    } else if (type == u"cancel" && (run.phase == Run::Joined || run.phase == Run::Paid)) {
        giveBack(player, run);
        tell(player);
    } else if (type == u"collect" && run.phase == Run::Pending) {
        const Run won = std::exchange(run, Run{.number = run.number});
        if (const auto prize = prizeOf(won); !prize.isEmpty())
            m_server.grant(player, prize);
        if (dueSteps(player) > 1) { // a single one needs no announcement
            FlatBufferBuilder builder;
            const auto claim = CreateClientClaimDirect(builder, text(won.reward).c_str());
            send(player, message(builder, ClientPayload::ClientClaim, claim));
        }
        if (spinsToQualify() > 0 && m_server.switches.isOn("race.at_once"))
            startNow(player);
        else
            tell(player);
    } else {
        tell(player);
    }
}

void Circuit::giveBack(Player &player, Run &run) const
{
    if (run.wager > 0)
        m_server.pay(player, run.wager);
    run = {.number = run.number};
}

void Circuit::begin(Player &player) const
{
    auto &run = runOf(player);
    run = {.number = run.phase == Run::Idle ? run.number + 1 : run.number, .wager = run.wager};
    enter(player, Run::Matching);
}

void Circuit::lineUp(Player &player) const
{
    auto &run = runOf(player);
    run.start = m_server.clock.nowMs() + startsAfter;
    run.end = run.start + lasts();
    run.runners = {Runner{.id = player.id}};
    run.gems = QList<Gem>(gems());
    const auto rivals = crowd(QStringLiteral("%1 %2 %3").arg(m_name, player.id).arg(run.number), players(player) - 1);
    for (const auto &person : rivals)
        run.runners += Runner{.id = person.id};
}

void Circuit::startNow(Player &player) const
{
    auto &run = runOf(player);
    if (run.phase == Run::Idle && spinsToQualify() > 0)
        begin(player);
    if (run.phase == Run::Joined || run.phase == Run::Paid || run.phase == Run::Matching)
        lineUp(player);
    else if (run.phase != Run::Preparing)
        return;
    run.start = m_server.clock.nowMs();
    run.end = run.start + lasts();
    enter(player, Run::Running);
}

void Circuit::tick(Player &player) const
{
    if (!player.state<Runs>().byKind.contains(m_name))
        return;
    auto &run = runOf(player);
    const auto now = m_server.clock.nowMs();
    switch (run.phase) {
    case Run::Idle:
    case Run::Pending:
        break;
    case Run::Joined:
    case Run::Paid:
        if (now >= run.since + joinsWithin && m_server.switches.isOn("race.rivals"))
            enter(player, Run::Matching);
        break;
    case Run::Matching:
        if (now >= run.since + matchesWithin) {
            lineUp(player);
            enter(player, Run::Preparing);
        }
        break;
    case Run::Preparing:
        if (now >= run.start)
            enter(player, Run::Running);
        break;
    case Run::Running:
        if (m_server.switches.isOn("race.rivals"))
            moveRivals(player, run);
        if (now >= run.end
            || (hasFinishLine() && std::ranges::max(run.runners, {}, &Runner::progress).progress >= wholeWay))
            finish(player);
        else
            sendGame(player, run, GameStatus::RUNNING);
        break;
    case Run::Late:
        if (now >= run.since + comesLate)
            pend(player);
        break;
    }
    if (m_server.switches.isOn("race.busy") && run.phase == Run::Running) {
        for (int more = 1; more < 20; ++more)
            QTimer::singleShot(50 * more, &m_server, [this, id = player.id] {
                auto *racing = m_server.players.byId(id);
                if (racing && runOf(*racing).phase == Run::Running)
                    sendGame(*racing, runOf(*racing), GameStatus::RUNNING);
            });
    }
}

void Circuit::count(Player &player, const Round &round) const
{
    auto &run = runOf(player);
    if (run.phase == Run::Idle && spinsToQualify() > 0) {
        if (++run.spins >= spinsToQualify())
            begin(player);
    } else if (run.phase == Run::Running) {
        spin(player, run, round);
        sendGame(player, run, GameStatus::RUNNING);
    }
}

/// About 25 spins are the whole way.
void Circuit::spin(Player &, Run &run, const Round &round) const
{
    run.own().progress = std::min<qint64>(wholeWay, run.own().progress + (round.win > 0 ? 6 : 3));
}

/// Rivals stay close, and the lead changes. They wait for a slow player.
void Circuit::moveRivals(Player &, Run &run) const
{
    auto &dice = m_server.dice;
    for (auto &rival : run.runners | std::views::drop(1)) {
        if (const auto ahead = rival.progress - run.own().progress; ahead < -4)
            rival.progress += dice.between(1, 5);
        else if (ahead < 5 ? dice.oneIn(3) : dice.oneIn(12))
            rival.progress += dice.between(1, 3);
        rival.progress = std::min<qint64>(rival.progress, wholeWay);
    }
}

void Circuit::finish(Player &player, int wantedPlace) const
{
    auto &run = runOf(player);
    if (run.phase != Run::Running)
        return;
    if (wantedPlace > 0) {
        const auto place = std::min(wantedPlace, int(run.runners.size()));
        const auto best = hasFinishLine() ? qint64(wholeWay) : run.own().progress + 1000;
        for (int i = 0; i < run.runners.size(); ++i) {
            const int behind = i == 0 ? place : i < place ? i : i + 1;
            run.runners[i].progress = best - (behind - 1) * (hasFinishLine() ? 3 : 50);
        }
    }
    run.end = m_server.clock.nowMs();
    run.place = run.placeOf(0);
    run.reward = m_server.switches.isOn("race.no_reward") ? -1
        : m_server.switches.isOn("race.huge_reward")      ? 3'000'000'000
                                                          : rewardAt(run, run.place);
    const bool late = m_server.switches.isOn("race.late");
    run.phase = late ? Run::Late : Run::Pending;
    run.since = run.end;
    if (!late && resultComesFirst())
        sendStatus(player, UserStatus::PENDING);
    sendGame(player, run, GameStatus::FINISHED);
    if (!late && !resultComesFirst())
        sendStatus(player, UserStatus::PENDING);
}

void Circuit::pend(Player &player) const
{
    runOf(player).phase = Run::Pending;
    sendStatus(player, UserStatus::PENDING);
}

/// No panel reacts to a game that is called off, so a status follows.
void Circuit::callOff(Player &player) const
{
    auto &run = runOf(player);
    if (run.phase != Run::Preparing && run.phase != Run::Running)
        return;
    sendGame(player, run, GameStatus::CANCELED);
    giveBack(player, run);
    tell(player);
}

void Circuit::sendRubbish(const Player &player) const
{
    FlatBufferBuilder builder;
    auto bytes = message(builder, ClientPayload::ClientClaim, CreateClientClaimDirect(builder, "5"));
    bytes.replace(4, 8, "rubbish!");
    send(player, bytes);
}

} // namespace Backend::RacingPart

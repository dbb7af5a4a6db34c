#include "racemessage.h"

#include "features/competitions/racing/race.fbs.h"
#include "foundation/flatbuffer.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace Race {

using namespace FlatBuffers;

static QList<RaceStep> stepsOf(const flatbuffers::Vector<flatbuffers::Offset<Wire::GameStepReward>> *wire)
{
    QList<RaceStep> steps;
    forEach(wire, [&](const Wire::GameStepReward *step) {
        RaceStep read{.progress = text(step->progress()), .percent = Text::toFloat(text(step->progress()))};
        if (const auto *reward = step->reward()) {
            read.reward.type = text(reward->type());
            read.reward.subType = text(reward->subType());
            read.reward.amount = text(reward->value()); // its amount is something else
        }
        steps += read;
    });
    return steps;
}

static Status read(const Wire::ClientStatus &wire)
{
    Status status{.steps = stepsOf(wire.additionalRewards()), .wager = number(wire.amount())};
    if (wire.status() >= Wire::UserStatus::MIN && wire.status() <= Wire::UserStatus::MAX)
        status.status = UserStatus(wire.status());
    if (const auto *reward = wire.reward())
        status.result = RaceResult{number(reward->reward()), smallNumber(reward->place()), number(reward->progress()),
                                   smallNumber(reward->coins()), smallNumber(reward->overtaken())};
    return status;
}

static RacePlayer read(const Wire::ClientUser &wire, qint64 start)
{
    const auto progress = text(wire.progress());
    return {.userId = text(wire.userId()),
            .place = std::max(1, smallNumber(wire.place())),
            .progress = progress.contains(u"e-"_s) ? 0 : Text::toLong(progress), // "3.5e-05" is nearly nothing
            .reward = number(wire.reward()),
            .index = smallNumber(wire.index()),
            .coins = smallNumber(wire.coins()),
            .overtaken = smallNumber(wire.overtaken()),
            .stolenCoins = smallNumber(wire.stolenCoins()),
            .frozenBy = smallNumber(wire.frozenBy()),
            .oneRound = text(wire.oneRound()),
            .endTime = start + qint64(smallNumber(wire.endTime())) * 1000};
}

static Game read(const Wire::ClientGame &wire)
{
    const auto start = strictNumber(wire.start());
    Game game{.id = text(wire.gameId()),
              .start = time(wire.start()),
              .end = time(wire.end()),
              .steps = stepsOf(wire.additionalRewards())};
    if (wire.status() >= Wire::GameStatus::MIN && wire.status() <= Wire::GameStatus::MAX)
        game.status = GameStatus(wire.status());
    forEach(wire.teams(), [&](const Wire::ClientTeam *team) {
        forEach(team->users(), [&](const Wire::ClientUser *user) { game.players += read(*user, start); });
    });
    std::ranges::stable_sort(game.steps, {}, &RaceStep::percent);
    forEach(wire.coinStates(), [&](const Wire::ClientCoinState *coin) {
        const auto seconds = std::clamp<qint64>(strictNumber(coin->endTime()), -1'000'000'000, 1'000'000'000);
        game.coins += {text(coin->userIndex()), start + (seconds == 1 ? 0 : seconds * 1000)}; // 1 means 0
    });
    return game;
}

std::optional<Message> readMessage(const QByteArray &buffer)
{
    const FlatBuffer<Wire::ClientMessage> message(buffer);
    if (!message)
        return {};
    switch (message->payload_type()) {
    case Wire::ClientPayload::NONE:
        return Message();
    case Wire::ClientPayload::ClientStatus:
        return read(*message->payload_as_ClientStatus());
    case Wire::ClientPayload::ClientGame:
        return read(*message->payload_as_ClientGame());
    case Wire::ClientPayload::ClientClaim:
        return Claim();
    default:
        return {};
    }
}

} // namespace Race

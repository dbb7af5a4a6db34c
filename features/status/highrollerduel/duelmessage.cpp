#include "duelmessage.h"

#include "features/status/highrollerduel/duel.fbs.h"
#include "foundation/flatbuffer.h"

#include <algorithm>
#include <cmath>

namespace Duel {

using namespace FlatBuffers;

static std::optional<ClientMessage> read(const Wire::ClientStatus &wire)
{
    if (wire.status() < Wire::UserStatus::MIN || wire.status() > Wire::UserStatus::MAX)
        return {};
    ClientStatus status{.status = UserStatus(wire.status())};
    if (const auto *reward = wire.reward())
        status.reward = ClientReward{number(reward->reward()), smallNumber(reward->place()), text(reward->coins())};
    forEach(wire.amounts(), [&](const flatbuffers::String *written) {
        bool isNumber = false;
        const auto amount = text(written).toLongLong(&isNumber);
        if (isNumber && amount > 0)
            status.amounts += amount;
    });
    return status;
}

static std::optional<ClientMessage> read(const Wire::ClientGame &wire)
{
    ClientGame game{.start = time(wire.start()), .end = time(wire.end())};
    if (wire.status() >= Wire::GameStatus::MIN && wire.status() <= Wire::GameStatus::MAX)
        game.status = GameStatus(wire.status());
    forEach(wire.teams(), [&](const Wire::ClientTeam *team) {
        forEach(team->users(), [&](const Wire::ClientUser *user) {
            game.users += {text(user->userId()), std::max(smallNumber(user->place()), 1), number(user->reward()),
                           std::min(smallNumber(user->progress()), 100), smallNumber(user->index())};
        });
    });
    forEach(wire.additionalRewards(), [&](const Wire::GameStepReward *step) {
        bool isNumber = false;
        const auto progress = text(step->progress()).toDouble(&isNumber);
        if (const auto *reward = step->reward(); reward && isNumber && std::isfinite(progress))
            game.additionalRewards += {progress, text(reward->type()), text(reward->subType()), text(reward->amount()),
                                       text(reward->value())};
    });
    std::ranges::stable_sort(game.additionalRewards, {}, &GameStepReward::progress);
    return game;
}

std::optional<ClientMessage> readMessage(const QByteArray &buffer)
{
    const FlatBuffer<Wire::ClientMessage> message(buffer);
    if (!message)
        return {};
    switch (message->payload_type()) {
    case Wire::ClientPayload::NONE:
        return ClientMessage();
    case Wire::ClientPayload::ClientStatus:
        return read(*message->payload_as_ClientStatus());
    case Wire::ClientPayload::ClientGame:
        return read(*message->payload_as_ClientGame());
    case Wire::ClientPayload::ClientClaim:
        return ClientClaim();
    default:
        return {};
    }
}

} // namespace Duel

#include "duelmessage.h"

#include "features/status/highrollerduel/duel.fbs.h"
#include "foundation/text.h"

#include <algorithm>
#include <limits>

namespace Duel {

static QString textOf(const flatbuffers::String *text)
{
    return text ? QString::fromUtf8(text->data(), qsizetype(text->size())) : QString();
}

static qint64 numberOf(const flatbuffers::String *text)
{
    return Text::toLong(textOf(text));
}

static int smallNumberOf(const flatbuffers::String *text)
{
    return int(std::min<qint64>(numberOf(text), std::numeric_limits<int>::max()));
}

static QDateTime timeOf(const flatbuffers::String *text)
{
    constexpr qint64 farthest = 253402300799999; // the end of the year 9999
    const auto time = numberOf(text);
    return time > 0 && time <= farthest ? QDateTime::fromMSecsSinceEpoch(time) : QDateTime();
}

template <typename Table, typename Use>
static void forEach(const flatbuffers::Vector<flatbuffers::Offset<Table>> *tables, Use use)
{
    if (tables)
        std::ranges::for_each(*tables, use);
}

static std::optional<ClientMessage> read(const Wire::ClientStatus &wire)
{
    if (wire.status() < Wire::UserStatus::MIN || wire.status() > Wire::UserStatus::MAX)
        return {};
    ClientStatus status{.status = UserStatus(wire.status())};
    if (const auto *reward = wire.reward())
        status.reward
            = ClientReward{numberOf(reward->reward()), smallNumberOf(reward->place()), textOf(reward->coins())};
    forEach(wire.amounts(), [&](const flatbuffers::String *text) {
        bool isNumber = false;
        const auto amount = textOf(text).toLongLong(&isNumber);
        if (isNumber && amount > 0)
            status.amounts += amount;
    });
    return status;
}

static std::optional<ClientMessage> read(const Wire::ClientGame &wire)
{
    ClientGame game{.start = timeOf(wire.start()), .end = timeOf(wire.end())};
    if (wire.status() >= Wire::GameStatus::MIN && wire.status() <= Wire::GameStatus::MAX)
        game.status = GameStatus(wire.status());
    forEach(wire.teams(), [&](const Wire::ClientTeam *team) {
        forEach(team->users(), [&](const Wire::ClientUser *user) {
            game.users += {textOf(user->userId()), std::max(smallNumberOf(user->place()), 1), numberOf(user->reward()),
                           std::min(smallNumberOf(user->progress()), 100), smallNumberOf(user->index())};
        });
    });
    forEach(wire.additionalRewards(), [&](const Wire::GameStepReward *step) {
        bool isNumber = false;
        const auto progress = textOf(step->progress()).toDouble(&isNumber);
        if (const auto *reward = step->reward(); reward && isNumber && std::isfinite(progress))
            game.additionalRewards += {progress, textOf(reward->type()), textOf(reward->subType()),
                                       textOf(reward->amount()), textOf(reward->value())};
    });
    std::ranges::stable_sort(game.additionalRewards, {}, &GameStepReward::progress);
    return game;
}

std::optional<ClientMessage> readMessage(const QByteArray &buffer)
{
    flatbuffers::Verifier verifier(reinterpret_cast<const uint8_t *>(buffer.constData()), size_t(buffer.size()));
    if (!Wire::VerifyClientMessageBuffer(verifier))
        return {};
    const auto &message = *Wire::GetClientMessage(buffer.constData());
    if (message.payload_type() == Wire::ClientPayload::NONE)
        return ClientMessage();
    if (!message.payload()) // the verifier lets that pass
        return {};
    switch (message.payload_type()) {
    case Wire::ClientPayload::ClientStatus:
        return read(*message.payload_as_ClientStatus());
    case Wire::ClientPayload::ClientGame:
        return read(*message.payload_as_ClientGame());
    case Wire::ClientPayload::ClientClaim:
        return ClientClaim();
    default:
        return {};
    }
}

} // namespace Duel

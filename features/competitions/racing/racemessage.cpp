#include "racemessage.h"

#include "features/competitions/racing/race.fbs.h"
#include "foundation/text.h"

#include <algorithm>
#include <cmath>
#include <limits>

using namespace Qt::StringLiterals;

namespace Race {

static QString written(const flatbuffers::String *text)
{
    return text ? QString::fromUtf8(text->data(), qsizetype(text->size())) : QString();
}

static qint64 wholeNumber(const flatbuffers::String *text)
{
    return Text::toLong(written(text));
}

static int smallNumber(const flatbuffers::String *text)
{
    return int(std::min<qint64>(wholeNumber(text), std::numeric_limits<int>::max()));
}

/// For times, which are nothing rather than nearly right.
static qint64 strictNumber(const flatbuffers::String *text)
{
    constexpr qint64 farthest = 253402300799999; // the end of the year 9999, in milliseconds
    return std::clamp<qint64>(written(text).trimmed().toLongLong(), -farthest, farthest);
}

static QDateTime timeOf(qint64 time)
{
    return time > 0 ? QDateTime::fromMSecsSinceEpoch(time) : QDateTime();
}

template <typename Table, typename Use>
static void each(const flatbuffers::Vector<flatbuffers::Offset<Table>> *tables, Use use)
{
    if (tables)
        std::ranges::for_each(*tables, use);
}

static QList<RaceStep> stepsOf(const flatbuffers::Vector<flatbuffers::Offset<Wire::GameStepReward>> *wire)
{
    QList<RaceStep> steps;
    each(wire, [&](const Wire::GameStepReward *step) {
        RaceStep read{.progress = written(step->progress()), .percent = Text::toFloat(written(step->progress()))};
        if (const auto *reward = step->reward()) {
            read.reward.type = written(reward->type());
            read.reward.subType = written(reward->subType());
            read.reward.amount = written(reward->value()); // its amount is something else
        }
        steps += read;
    });
    return steps;
}

static Status read(const Wire::ClientStatus &wire)
{
    Status status{.steps = stepsOf(wire.additionalRewards()), .wager = wholeNumber(wire.amount())};
    if (wire.status() >= Wire::UserStatus::MIN && wire.status() <= Wire::UserStatus::MAX)
        status.status = UserStatus(wire.status());
    if (const auto *reward = wire.reward())
        status.result
            = RaceResult{wholeNumber(reward->reward()), smallNumber(reward->place()), wholeNumber(reward->progress()),
                         smallNumber(reward->coins()), smallNumber(reward->overtaken())};
    return status;
}

static RacePlayer read(const Wire::ClientUser &wire, qint64 start)
{
    const auto progress = written(wire.progress());
    return {.userId = written(wire.userId()),
            .place = std::max(1, smallNumber(wire.place())),
            .progress = progress.contains(u"e-"_s) ? 0 : Text::toLong(progress), // "3.5e-05" is nearly nothing
            .reward = wholeNumber(wire.reward()),
            .index = smallNumber(wire.index()),
            .coins = smallNumber(wire.coins()),
            .overtaken = smallNumber(wire.overtaken()),
            .stolenCoins = smallNumber(wire.stolenCoins()),
            .frozenBy = smallNumber(wire.frozenBy()),
            .oneRound = written(wire.oneRound()),
            .endTime = start + qint64(smallNumber(wire.endTime())) * 1000};
}

static Game read(const Wire::ClientGame &wire)
{
    const auto start = strictNumber(wire.start());
    Game game{.id = written(wire.gameId()),
              .start = timeOf(start),
              .end = timeOf(strictNumber(wire.end())),
              .steps = stepsOf(wire.additionalRewards())};
    if (wire.status() >= Wire::GameStatus::MIN && wire.status() <= Wire::GameStatus::MAX)
        game.status = GameStatus(wire.status());
    each(wire.teams(), [&](const Wire::ClientTeam *team) {
        each(team->users(), [&](const Wire::ClientUser *user) { game.players += read(*user, start); });
    });
    std::ranges::stable_sort(game.steps, {}, &RaceStep::percent);
    each(wire.coinStates(), [&](const Wire::ClientCoinState *coin) {
        const auto seconds = std::clamp<qint64>(strictNumber(coin->endTime()), -1'000'000'000, 1'000'000'000);
        game.coins += {written(coin->userIndex()), start + (seconds == 1 ? 0 : seconds * 1000)}; // 1 means 0
    });
    return game;
}

std::optional<Message> readMessage(const QByteArray &buffer)
{
    flatbuffers::Verifier verifier(reinterpret_cast<const uint8_t *>(buffer.constData()), size_t(buffer.size()));
    if (!Wire::VerifyClientMessageBuffer(verifier))
        return {};
    const auto &message = *Wire::GetClientMessage(buffer.constData());
    if (message.payload_type() == Wire::ClientPayload::NONE)
        return Message();
    if (!message.payload()) // the verifier lets that pass
        return {};
    switch (message.payload_type()) {
    case Wire::ClientPayload::ClientStatus:
        return read(*message.payload_as_ClientStatus());
    case Wire::ClientPayload::ClientGame:
        return read(*message.payload_as_ClientGame());
    case Wire::ClientPayload::ClientClaim:
        return Claim();
    default:
        return {};
    }
}

} // namespace Race

// Messages of the races: good ones with some of their bytes changed, one after the other, and the race they make.
#include "features/competitions/racing/race.fbs.h"
#include "features/competitions/racing/racemodel.h"

using namespace Race;

// Texts need the rest of the client.
QString RacePlayer::scoreText() const
{
    return {};
}
QString RacePlayer::rewardText() const
{
    return {};
}
QString RaceResult::rewardText() const
{
    return {};
}

static QByteArray finish(flatbuffers::FlatBufferBuilder &builder, Wire::ClientPayload type,
                         flatbuffers::Offset<void> payload)
{
    builder.Finish(Wire::CreateClientMessage(builder, Wire::ClientType::GAME, type, payload));
    return {reinterpret_cast<const char *>(builder.GetBufferPointer()), qsizetype(builder.GetSize())};
}

static QByteArray game(Wire::GameStatus status)
{
    flatbuffers::FlatBufferBuilder builder;
    const std::vector users{Wire::CreateClientUserDirect(builder, "a", "1", "500", "45", true, "3", "1", "1", "", "5"),
                            Wire::CreateClientUserDirect(builder, "b", "2")};
    const std::vector teams{Wire::CreateClientTeamDirect(builder, "t", &users)};
    const auto prize = Wire::CreateRewardDirect(builder, "chips", "", "5", "5");
    const std::vector steps{Wire::CreateGameStepReward(builder, builder.CreateString("25.5"), prize)};
    const std::vector coins{Wire::CreateClientCoinStateDirect(builder, "1", "8"),
                            Wire::CreateClientCoinStateDirect(builder, "0", "1")};
    const auto round = Wire::CreateClientGameDirect(builder, "g", "1700000000000", status, &teams, "1", "1700000180000",
                                                    &steps, &coins);
    return finish(builder, Wire::ClientPayload::ClientGame, round.Union());
}

static QByteArray status(Wire::UserStatus status)
{
    flatbuffers::FlatBufferBuilder builder;
    const auto reward = Wire::CreateClientRewardDirect(builder, "500", "1", "97", "150");
    const auto told = Wire::CreateClientStatusDirect(builder, status, reward, nullptr, "50000");
    return finish(builder, Wire::ClientPayload::ClientStatus, told.Union());
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t *data, size_t size)
{
    static const QList<QByteArray> good{game(Wire::GameStatus::PREPARING), game(Wire::GameStatus::RUNNING),
                                        game(Wire::GameStatus::FINISHED), status(Wire::UserStatus::UNKNOWN),
                                        status(Wire::UserStatus::PENDING)};
    static const auto now = QDateTime::fromMSecsSinceEpoch(1'700'000'000'000);
    Model model;
    const QByteArrayView input(data, qsizetype(size));
    for (qsizetype i = 0; i < input.size();) {
        auto message = good[quint8(input[i]) % good.size()];
        const auto changes = quint8(input[i++]) / 32;
        for (int change = 0; change < changes && i + 1 < input.size(); ++change, i += 2)
            message[quint8(input[i]) % message.size()] = input[i + 1];
        // Without room behind it, so that reading on is noticed.
        const std::unique_ptr<char[]> bytes(new char[size_t(message.size())]);
        std::ranges::copy(message, bytes.get());
        if (const auto read = readMessage(QByteArray::fromRawData(bytes.get(), message.size())))
            model.apply(*read, QStringLiteral("a"), now);
        for (const auto &player : model.players) {
            if (player.place < 1 || player.progress < 0)
                qFatal("Somebody who can't be shown");
        }
    }
    return 0;
}

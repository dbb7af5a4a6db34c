// Messages of the duel: good ones with some of their bytes changed, one after the other, and what follows from them.
#include "features/status/highrollerduel/duel.fbs.h"
#include "features/status/highrollerduel/duelcourse.h"

using namespace Duel;

static QByteArray finish(flatbuffers::FlatBufferBuilder &builder, Wire::ClientPayload type,
                         flatbuffers::Offset<void> payload)
{
    builder.Finish(Wire::CreateClientMessage(builder, Wire::ClientType::GAME, type, payload));
    return {reinterpret_cast<const char *>(builder.GetBufferPointer()), qsizetype(builder.GetSize())};
}

static QByteArray game(Wire::GameStatus status)
{
    flatbuffers::FlatBufferBuilder builder;
    const std::vector users{Wire::CreateClientUserDirect(builder, "a", "1", "500", "45"),
                            Wire::CreateClientUserDirect(builder, "b", "2")};
    const std::vector teams{Wire::CreateClientTeamDirect(builder, "t", &users)};
    const auto prize = Wire::CreateRewardDirect(builder, "chips", "", "5", "5");
    const std::vector steps{Wire::CreateGameStepReward(builder, builder.CreateString("25.5"), prize)};
    const auto round
        = Wire::CreateClientGameDirect(builder, "g", "1700000000000", status, &teams, "1", "1700000180000", &steps);
    return finish(builder, Wire::ClientPayload::ClientGame, round.Union());
}

static QByteArray status(Wire::UserStatus status)
{
    flatbuffers::FlatBufferBuilder builder;
    const auto reward = Wire::CreateClientRewardDirect(builder, "500", "1", "97", "150");
    const std::vector amounts{builder.CreateString("50000"), builder.CreateString("20000")};
    const auto told = Wire::CreateClientStatusDirect(builder, status, reward, "1", &amounts);
    return finish(builder, Wire::ClientPayload::ClientStatus, told.Union());
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t *data, size_t size)
{
    static const QList<QByteArray> good{game(Wire::GameStatus::PREPARING), game(Wire::GameStatus::FINISHED),
                                        status(Wire::UserStatus::UNKNOWN), status(Wire::UserStatus::PENDING),
                                        status(Wire::UserStatus::RUNNING)};
    static const auto now = QDateTime::fromMSecsSinceEpoch(1'700'000'000'000);
    Course course;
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
            course.apply(*read);
        const auto stage = course.stageAt(now);
        if (stage == Stage::Race && course.round().users.size() < 2)
            qFatal("A race without its two players");
        if (const auto next = course.nextChange(now); next.isValid() && next <= now)
            qFatal("A stage that changes in the past");
    }
    return 0;
}

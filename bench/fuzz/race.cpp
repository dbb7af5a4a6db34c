// Messages of the races: good ones with some of their bytes changed, one after the other, and the race they make.
#include "features/competitions/racing/racemodel.h"
#include "livemessages.h"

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

static QByteArray status(int8_t status)
{
    const FlatTable reward{.texts = {{0, "500"}, {1, "1"}, {2, "97"}, {3, "150"}}};
    return FlatTable{.texts = {{3, "50000"}}, .bytes = {{0, status}}, .tables = {{1, reward}}}.toMessage(2);
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t *data, size_t size)
{
    static const QList<QByteArray> good{liveGame(1), liveGame(2), liveGame(3), status(0), status(3)};
    static const auto now = QDateTime::fromMSecsSinceEpoch(1'700'000'000'000);
    Model model;
    feedSpoiled({data, qsizetype(size)}, good, [&](const QByteArray &message) {
        if (const auto read = readMessage(message))
            model.apply(*read, QStringLiteral("a"), now);
        for (const auto &player : model.players) {
            if (player.place < 1 || player.progress < 0)
                qFatal("Somebody who can't be shown");
        }
    });
    return 0;
}

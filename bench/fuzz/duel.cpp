// Messages of the duel: good ones with some of their bytes changed, one after the other, and what follows from them.
#include "features/status/highrollerduel/duelcourse.h"
#include "livemessages.h"

using namespace Duel;

static QByteArray status(int8_t status)
{
    const FlatTable reward{.texts = {{0, "500"}, {1, "1"}, {2, "97"}, {3, "150"}}};
    return FlatTable{
        .texts = {{2, "1"}}, .bytes = {{0, status}}, .textLists = {{3, {"50000", "20000"}}}, .tables = {{1, reward}}}
        .toMessage(2);
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t *data, size_t size)
{
    static const QList<QByteArray> good{liveGame(1), liveGame(3), status(0), status(3), status(2)};
    static const auto now = QDateTime::fromMSecsSinceEpoch(1'700'000'000'000);
    Course course;
    feedSpoiled({data, qsizetype(size)}, good, [&](const QByteArray &message) {
        if (const auto read = readMessage(message))
            course.apply(*read);
        const auto stage = course.stageAt(now);
        if (stage == Stage::Race && course.round().users.size() < 2)
            qFatal("A race without its two players");
        if (const auto next = course.nextChange(now); next.isValid() && next <= now)
            qFatal("A stage that changes in the past");
    });
    return 0;
}

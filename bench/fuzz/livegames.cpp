// Messages of the pot wheel and the dig: packed ones with some of their bytes changed, one after the other.
#include "features/competitions/betroulette/roulettegame.h"
#include "features/competitions/digger/digfield.h"
#include "foundation/messagepack.h"
#include "livemessages.h"

static QByteArray packed(const char *json)
{
    return MessagePack::write(Json::parse(json));
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t *data, size_t size)
{
    static const QList<QByteArray> good{
        packed(R"({"gameData":{"users":12,"bankShare":0.1,"roundDuration":29,"pot":{"status":"finishing","betSum":700,
            "nextStep":1700000000,"winner":{"_id":"a","needlePos":0.3},"bets":[{"userId":"a","color":"#E61919","from":0,
            "to":0.5,"bet":350},{"userId":"b","color":"#19E653","from":0.5,"to":1,"bet":350}]}}})"),
        packed(R"({"status":"playing","gameData":{"autoClose":{"hint":true,"offset":9},"stages":{"current":1,"total":3,
            "map":[[{"status":"dig","userId":"a","x":1,"y":1},{"status":"hidden","x":2,"y":1}]]}}})"),
        packed(R"({"gameData":{"stages":{"current":1,"total":3,"map":[[{"status":"open","shape":"2-a","part":"1","x":1,
            "y":1,"reward":{"type":"chips","amount":"5"}},{"status":"open","shape":"2-a","part":"2","x":2,"y":1}]]}},
            "gameUserData":{"xRay":{"stage":1,"tiles":[{"status":"hidden","center":true,"shape":"1-b","part":"1","x":4,"y":7}]}}})")};
    Dig::Field field;
    feedSpoiled({data, qsizetype(size)}, good, [&](const QByteArray &message) {
        const auto json = MessagePack::read(message);
        if (const auto game = Roulette::readGame(json["gameData"])) {
            for (const auto weight : Roulette::slicesOf(game->pot.bets, Qt::black).weights) {
                if (!(weight >= 0 && weight <= 1))
                    qFatal("A slice that can't be shown");
            }
        }
        if (const auto read = Dig::readMessage(json)) {
            if (read->gameData)
                field.take(read->gameData->stages);
            if (read->detector)
                field.scan(*read->detector);
        }
        if (field.tiles().size() != Dig::Field::columns * Dig::Field::rows)
            qFatal("Another field");
    });
    return 0;
}

/*
 * Turns the dig server's JSON into a Dig::Message and folds it into what is already known.
 * readMessage reads each part by itself, so a part that didn't come stays unset, and
 * EventData::take overwrites just the members that are set. Tiles pass through addTiles, where a
 * single unknown state rejects the whole message before take can see it. The addresses of the
 * pictures for bones and shop offers are put together here too.
 */
#include "digmessage.h"

#include <array>

using namespace Qt::StringLiterals;

static const auto context = u"razo-digger"_s;

QString DigShopData::icon() const
{
    return u"dinodigger/Images/buylayer/"_s + (isShovels() ? type : u"razo-digger-x-ray"_s);
}

QString Dig::TileData::boneAt(const QString &shape, const QString &part)
{
    // "3-swimmer" with part "2" gives shapes/3_swimmer/shape_3_swimmer_02.
    const auto name = QString(shape).replace(u'-', u'_');
    return u"dinodigger/Images/shapes/%1/shape_%1_0%2"_s.arg(name, part);
}

QString Dig::TileData::bone() const
{
    return isEmpty() ? QString() : boneAt(shape, part);
}

static Dig::GameStatus statusOf(const QString &status)
{
    // Must keep the order of GameStatus, as the index is cast to it: "playing" is found at 2,
    // which is Playing. A text that isn't listed counts as Inactive.
    static const std::array texts{u"inactive"_s,  u"pending"_s,     u"playing"_s,
                                  u"game-quit"_s, u"reward-open"_s, u"reward-collected"_s};
    const auto found = std::ranges::find(texts, status);
    return found == texts.end() ? Dig::GameStatus::Inactive : Dig::GameStatus(found - texts.begin());
}

/// Adds the tiles of any nesting. False when one is in an unknown state.
static bool addTiles(const Json &json, QList<Dig::TileData> &tiles, int depth = 0)
{
    if (json.isArray()) {
        for (const auto &element : json) {
            // Arrays may be nested three deep; an element in a fourth fails the message, which
            // also bounds the recursion.
            if (depth > 2 || !addTiles(element, tiles, depth + 1))
                return false;
        }
        return true;
    }
    const auto status = json["status"].toText(u"hidden"_s).toLower();
    if (status != u"hidden" && status != u"dig" && status != u"open")
        return false;
    tiles += Records::read<Dig::TileData>(json, context);
    return true;
}

template <class Record>
static void readMember(std::optional<Record> &record, const Json &json)
{
    if (json)
        record = Records::read<Record>(json, context);
}

std::optional<Dig::Message> Dig::readMessage(const Json &json)
{
    if (!json.isObject())
        return {};
    Message message;
    if (const auto status = json["status"])
        message.status = statusOf(status.toText());
    readMember(message.gameData, json["gameData"]);
    if (const auto map = json["gameData"]["stages"]["map"]; map && !addTiles(map, message.gameData->stages.map))
        return {};
    readMember(message.lastGame, json["lastGame"]);
    readMember(message.userData, json["userData"]);
    const auto user = json["gameUserData"];
    readMember(message.shovel, user["shovel"]);
    if (const auto scan = user["xRay"]) {
        // Set even when no tiles follow, so that take then clears the scans known so far.
        message.detector.emplace();
        if (const auto stage = scan["stage"])
            message.detector->stage = int(stage.toInteger());
        if (const auto tiles = scan["tiles"]; tiles && !addTiles(tiles, message.detector->tiles))
            return {};
    }
    return message;
}

void Dig::EventData::take(const Message &message)
{
    // Swaps a member whole instead of merging its fields.
    const auto replace = [](auto &known, const auto &told) {
        if (told)
            known = *told;
    };
    replace(status, message.status);
    replace(gameData, message.gameData);
    replace(lastGame, message.lastGame);
    replace(userData, message.userData);
    replace(detector, message.detector);
    replace(shovel, message.shovel);
}

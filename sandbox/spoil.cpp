#include "spoil.h"

namespace Backend {

namespace {

Json inPlaceOf(const Json &value, Dice &dice)
{
    const bool text = value.isText();
    switch (dice.between(0, 4)) {
    case 0:
        return nullptr;
    case 1: {
        const Json negative = value.toInteger() > 0 ? -value.toInteger() : -1;
        return text ? Json(negative.toText()) : negative;
    }
    case 2:
        if (text && value.toInteger() == 0)
            return QString(2000, u'W');
        return dice.pick(QList<Json>{1LL << 31, 1LL << 53, std::numeric_limits<qint64>::max(), 1e300});
    case 3:
        return value.isObject() ? Json::object({}) : value.isArray() ? Json::array({}) : text ? Json("") : Json(0);
    default: {
        QList<Json> others{true, 7, .5, "seven", Json::array({value}), Json::object({{"value", value}})};
        others.removeIf([&](const Json &other) { return other.type() == value.type(); });
        return dice.pick(others);
    }
    }
}

} // namespace

Json spoiled(const Json &content, double share, Dice &dice)
{
    const auto next
        = [&](const Json &value) { return dice.real() < share ? inPlaceOf(value, dice) : spoiled(value, share, dice); };
    if (content.isArray())
        return arrayOf(content, next);
    if (!content.isObject())
        return content;
    Members members;
    for (const auto &[name, value] : content.members())
        members.emplaceBack(name.toUtf8(), next(value));
    return Json::object(members);
}

QByteArray spoiled(QByteArray bytes, double share, Dice &dice)
{
    if (bytes.isEmpty() || dice.real() >= share)
        return bytes;
    const auto place = dice.between(0, bytes.size() - 1);
    if (dice.oneIn(2))
        bytes.truncate(place);
    else
        bytes[place] = char(~bytes.at(place));
    return bytes;
}

} // namespace Backend

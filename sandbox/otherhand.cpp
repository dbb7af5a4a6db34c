#include "otherhand.h"

#include "dice.h"

#include <QImage>
#include <QPainter>
#include <QRegularExpression>
#include <QSet>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

constexpr QChar realMark = u'\x7f'; // begins a text that is a real number

/// Slugs, ids, languages and kinds are names, too, but no words of the protocol.
bool isKey(const QString &name)
{
    const auto isOdd = [](QChar c) { return !c.isLetterOrNumber() && c != u'_'; };
    return name.isEmpty() || name[0].isDigit() || std::ranges::any_of(name, isOdd);
}

bool holdsKeys(const QByteArray &name, const Json &object)
{
    static const QSet<QByteArray> known{"active", "available", "titles", "featureList", "eventList", "clusters"};
    bool odd = known.contains(name);
    for (const auto &member : object.members())
        odd |= isKey(member.name);
    return odd;
}

/// Clients look these up by their place, as they stand, or take an answer without them for none.
bool isFixed(const QByteArray &name)
{
    return name == "unityRemoteSettings" || name == "welcomeMrl2";
}

bool mustBeThere(const QByteArray &name)
{
    static const QSet<QByteArray> needed{"events", "outputData", "settings", "mobileTeasers"};
    return needed.contains(name);
}

/// Names of art: others have drawn other things.
bool namesArt(const QByteArray &name)
{
    static const QSet<QByteArray> known{"logo", "logos", "logosetlogos", "stickertheme", "settheme", "setstyle"};
    return known.contains(name.toLower());
}

/// Achievements have more ranks elsewhere.
bool isRank(const QByteArray &place)
{
    return place.endsWith("/achievementrank")
        || (place.contains("achievements/") && (place.endsWith("/user/rank") || place.endsWith("/user/ranknext")));
}

} // namespace

Json OtherHand::written(const Json &content, const QString &place) const
{
    return value(content, place.toUtf8());
}

/// The same for one place on every machine, which qHash() doesn't promise.
quint64 OtherHand::chance(QByteArrayView place) const
{
    quint64 hash = 0xCBF29CE484222325 + seed;
    for (const char c : place)
        hash = (hash ^ uchar(c)) * 0x100000001B3;
    return Dice(hash).next();
}

Json OtherHand::value(const Json &value, const QByteArray &place) const
{
    if (value.isArray())
        return arrayOf(value, [&](const Json &element) { return this->value(element, place); });
    if (value.isObject())
        return members(value, place);
    return value.isText() ? text(value, place) : value.isNumber() ? number(value, place) : value;
}

Json OtherHand::text(const Json &text, const QByteArray &place) const
{
    const bool isNumber = text == Json(QString::number(text.toInteger()));
    if (isNumber && place.toLower().endsWith("/amount"))
        return text.toInteger();
    if (isNumber || text.toText().isEmpty() || !namesArt(place.mid(place.lastIndexOf('/') + 1)))
        return text;
    return QString::number(1000 + chance(text.toText().toUtf8()) % 9000);
}

Json OtherHand::number(const Json &usual, const QByteArray &place) const
{
    const auto kind = place.toLower();
    const auto number = isRank(kind) ? Json(usual.toInteger() + 8) : usual;
    const bool isName = kind.endsWith("id");
    if (isName || chance(place) % 2 == 0)
        return number.toText();
    return number.type() == Json::Type::Integer ? Json(realMark + number.toText() + u".0"_s) : number;
}

Json OtherHand::members(const Json &object, const QByteArray &place) const
{
    const auto own = place.mid(place.lastIndexOf('/') + 1);
    const bool keys = holdsKeys(own, object);
    Members members;
    for (const auto &[text, content] : object.members()) {
        auto name = text.toUtf8();
        const QByteArray at = place + '/' + (keys ? "*" : name);
        const bool empty = (content.isArray() || content.isObject()) && content.isEmpty();
        const auto form = empty && !isFixed(name) ? chance(at) % 3 : 0;
        if (empty && form == 1 && !keys && !mustBeThere(name))
            continue;
        const auto written = isFixed(name) ? content
            : !empty                       ? value(content, at)
            : form == 0                    ? Json(nullptr)
            : content.isArray()            ? Json::object({})
                                           : Json::array({});
        if (!keys && !name.isEmpty())
            name[0] = QChar::toUpper(uint(uchar(name[0])));
        members.emplaceBack(name, written);
    }
    return Json::object(members);
}

bool OtherHand::lacks(const QByteArray &file) const
{
    if (!writes || file.isEmpty() || file.startsWith("dlc/") || file.endsWith("/thumbnail.png") || file == "cv.json")
        return false;
    return file.startsWith("assets/") || chance(file) % 3 == 0;
}

QImage OtherHand::longer(const QImage &background)
{
    return background.scaled(2436, 1125, Qt::KeepAspectRatioByExpanding, Qt::SmoothTransformation)
        .copy(0, 0, 2436, 1125);
}

QImage OtherHand::square(const QImage &tile)
{
    const auto side = std::max(tile.width(), tile.height());
    QImage square(side, side, QImage::Format_RGB32);
    square.fill(tile.pixelColor(tile.width() / 2, tile.height() / 2).rgb());
    QPainter painter(&square);
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    painter.drawImage(square.rect(), tile);
    return square;
}

QByteArray OtherHand::toText(const Json &json)
{
    static const QRegularExpression marked(uR"(\\?"\x7f(-?\d+\.0)\\?")"_s);
    const auto text = json.toJson();
    return text.contains(realMark.toLatin1()) ? QString::fromUtf8(text).replace(marked, u"\\1"_s).toUtf8() : text;
}

} // namespace Backend

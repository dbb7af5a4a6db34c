#include "maplayout.h"

using namespace Qt::StringLiterals;

/// A size or a place beyond this is a mistake, and would only cost memory.
static constexpr qreal farthest = 20'000;

static qreal lengthOf(const Json &json)
{
    const qreal length = json.toReal();
    return std::isfinite(length) ? std::clamp(length, -farthest, farthest) : 0;
}

static QPointF pointOf(const Json &json, QPointF fallback = {})
{
    return json.isArray() && json.size() == 2 ? QPointF(lengthOf(json.at(0)), lengthOf(json.at(1))) : fallback;
}

static QList<MapPicture> picturesOf(const Json &json, const DataPack &bundle)
{
    QList<MapPicture> pictures;
    for (const auto &picture : json) {
        const QRectF area(pointOf(picture["at"]), QSizeF(lengthOf(picture["width"]), lengthOf(picture["height"])));
        pictures += {MapLayout::urlOf(bundle, picture["picture"].toText()), area, picture["mirror"].toBool(),
                     picture["sways"].toBool(), picture["sound"].toText()};
    }
    return pictures;
}

static QList<MapStop> stopsOf(const Json &json)
{
    QList<MapStop> stops;
    for (const auto &node : json)
        stops += {int(node["number"].toInteger()), pointOf(node["at"]), {}};
    const auto placeOf = [&stops](int number) {
        const auto found = std::ranges::find(stops, number, &MapStop::number);
        return found == stops.end() ? QPointF() : found->place;
    };
    qsizetype i = 0;
    for (const auto &node : json) {
        auto &stop = stops[i++];
        for (const auto &link : node["next"]) {
            const int to = int(link["to"].toInteger());
            stop.next += {to, pointOf(link["leaving"], stop.place), pointOf(link["arriving"], placeOf(to))};
        }
    }
    return stops;
}

QUrl MapLayout::urlOf(const DataPack &bundle, const QString &file)
{
    const auto path = file.isEmpty() ? QString() : bundle.file(file);
    return path.isEmpty() ? QUrl() : path.startsWith(u':') ? QUrl(u"qrc"_s + path) : QUrl::fromLocalFile(path);
}

std::optional<MapLayout> MapLayout::from(const DataPack &bundle, const QString &name)
{
    const auto map = bundle.description()[name];
    if (!map.isObject())
        return std::nullopt;
    MapLayout layout{.size = {std::max(1.0, lengthOf(map["width"])), std::max(1.0, lengthOf(map["height"]))},
                     .place = pointOf(map["at"]),
                     .ground = picturesOf(map["ground"], bundle),
                     .scenery = picturesOf(map["scenery"], bundle),
                     .graph = {},
                     .stops = {},
                     .more = map};
    layout.graph.setStops(stopsOf(map["nodes"]));
    for (const auto &node : map["nodes"]) {
        const int number = int(node["number"].toInteger());
        if (!layout.stops.contains(number))
            layout.stops.insert(number, node);
    }
    return layout;
}

QString repeatedNumbers(const MapGraph &graph)
{
    QSet<int> seen;
    QStringList repeated;
    for (const auto &stop : graph.stops()) {
        const auto number = QString::number(stop.number);
        if (seen.contains(stop.number) && !repeated.contains(number))
            repeated += number;
        seen.insert(stop.number);
    }
    return repeated.isEmpty() ? QString() : u"Duplicate Nodes: "_s + repeated.join(u", "_s);
}

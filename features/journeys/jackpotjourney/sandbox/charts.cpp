#include "voyage.h"

#include <QFile>
#include <QPointF>

#include <cmath>

using namespace Qt::StringLiterals;

namespace Backend::JackpotPart {

const Chart &chartOf(const QString &slug)
{
    const auto found
        = std::ranges::find_if(charts, [&](const Chart &one) { return slug == QLatin1StringView(one.slug); });
    if (found == std::end(charts))
        throw Refusal{40, "There is no such chart"};
    return *found;
}

QByteArray picture(const Chart &chart, const char *name)
{
    QFile file(
        u":/drawings/jackpotjourney/bundles/%1/%2.webp"_s.arg(QLatin1StringView(chart.look), QLatin1StringView(name)));
    return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
}

/// Three ports in a row, to and fro, from the bottom to the top.
QPointF placeOf(int port, int count)
{
    const int rows = (count + 2) / 3, row = port / 3, column = row % 2 ? 2 - port % 3 : port % 3;
    return {66.0 + column * 114, 500 - row * (430.0 / std::max(1, rows - 1)) + 16 * std::sin(port * 2.1)};
}

BundleFiles bundleOf(const Chart &chart)
{
    const int count = int(std::strlen(chart.ports));
    QList<Json> nodes;
    for (int i = 0; i < count; ++i) {
        const auto at = placeOf(i, count);
        QList<Json> next;
        if (i + 1 < count)
            next += Json::object({{"to", i + 1}});
        nodes += Json::object({{"number", i}, {"at", Json::array({at.x(), at.y()})}, {"next", Json::array(next)}});
    }
    const auto map = Json::object({{"width", 360}, {"height", 560}, {"nodes", Json::array(nodes)}});
    return {{u"thumbnail.webp"_s, picture(chart, "thumbnail")},
            {u"map.webp"_s, picture(chart, "map")},
            {u"bg.webp"_s, picture(chart, "bg")},
            {u"bundle.json"_s,
             Json::object({{"map_prefab", map}, {"thumbnail", "thumbnail.webp"}, {"map", "map.webp"}}).toJson()}};
}

} // namespace Backend::JackpotPart

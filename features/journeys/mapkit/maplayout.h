#pragma once

#include "assets/content/datapack.h"
#include "mapgraph.h"

#include <QRectF>
#include <QtQml/qqmlregistration.h>

/// A picture in its place on a map.
struct MapPicture {
    Q_GADGET
    QML_VALUE_TYPE(mapPicture)
    Q_PROPERTY(QUrl source MEMBER source)
    Q_PROPERTY(QRectF area MEMBER area)
    Q_PROPERTY(bool mirror MEMBER mirror)
    /// The thing moves a little, as a palm does.
    Q_PROPERTY(bool sways MEMBER sways)
    /// What is heard near it, such as "waterfall".
    Q_PROPERTY(QString sound MEMBER sound)
public:
    QUrl source;
    QRectF area;
    bool mirror = false;
    bool sways = false;
    QString sound;
    bool operator==(const MapPicture &) const = default;
};

/// A map as its bundle describes it: pictures and places, nothing that could run.
struct MapLayout {
    QSizeF size;
    QPointF place; // among other maps
    QList<MapPicture> ground;
    QList<MapPicture> scenery; // from back to front
    MapGraph graph;
    QHash<int, Json> stops; // what else it says about each, by number
    Json more;

    /// Nothing when the bundle has no map of that name.
    static std::optional<MapLayout> from(const DataPack &bundle, const QString &name);
    static QUrl urlOf(const DataPack &bundle, const QString &file);
};

/// "Duplicate Nodes: 2, 3", or empty.
QString repeatedNumbers(const MapGraph &graph);

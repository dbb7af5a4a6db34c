#pragma once

#include "features/journeys/mapkit/maplayout.h"
#include "features/journeys/mapkit/mappath.h"
#include "features/journeys/mapkit/playermarker.h"
#include "features/journeys/worlds/journeydata.h"

/// A landmark of a world: a chapter, and the picture that stands for it.
struct WorldStop {
    Q_GADGET
    QML_VALUE_TYPE(worldStop)
    Q_PROPERTY(int number MEMBER number)
    Q_PROPERTY(QPointF place MEMBER place)
    Q_PROPERTY(QUrl picture MEMBER picture)
    Q_PROPERTY(QUrl waitingPicture MEMBER waitingPicture)
    Q_PROPERTY(ChapterData chapter MEMBER chapter)
    Q_PROPERTY(bool known MEMBER known)
    Q_PROPERTY(int stars READ stars)
public:
    int number = 0;
    QPointF place;
    QUrl picture;
    QUrl waitingPicture; // without its colours
    ChapterData chapter;
    bool known = false; // the backend has a chapter for it

    int stars() const { return chapter.chestsUnlocked; }
    bool operator==(const WorldStop &) const = default;
};

/// The island of a world, with its chapters once the player has opened it. It holds its bundle as long as it lives.
class WorldMap : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("The world scene loads it.")
    Q_PROPERTY(WorldData world READ world WRITE setWorld NOTIFY worldChanged)
    /// Where it lies in the sea.
    Q_PROPERTY(QRectF bounds READ bounds CONSTANT)
    Q_PROPERTY(QList<MapPicture> ground READ ground CONSTANT)
    Q_PROPERTY(QList<MapPicture> scenery READ scenery CONSTANT)
    /// What hangs in the corners of the screen.
    Q_PROPERTY(QUrl decoLeft READ decoLeft CONSTANT)
    Q_PROPERTY(QUrl decoRight READ decoRight CONSTANT)
    /// Of the figure that leads to the key factory; no size when it has none.
    Q_PROPERTY(QRectF totem READ totem CONSTANT)
    Q_PROPERTY(QList<WorldStop> stops MEMBER m_stops NOTIFY changed)
    Q_PROPERTY(QList<MapPath> paths MEMBER m_paths NOTIFY changed)
    /// The player is in it.
    Q_PROPERTY(bool active READ isActive NOTIFY activeChanged)
    Q_PROPERTY(PlayerMarker *marker READ marker CONSTANT)

public:
    /// Null when the bundle has no map.
    static std::unique_ptr<WorldMap> from(const BundleLease &bundle, const WorldData &world);

    const WorldData &world() const { return m_world; }
    void setWorld(const WorldData &world);
    QRectF bounds() const { return {m_layout.place, m_layout.size}; }
    const QList<MapPicture> &ground() const { return m_layout.ground; }
    const QList<MapPicture> &scenery() const { return m_layout.scenery; }
    QUrl decoLeft() const { return MapLayout::urlOf(*m_bundle, QStringLiteral("topbar-left.webp")); }
    QUrl decoRight() const { return MapLayout::urlOf(*m_bundle, QStringLiteral("topbar-right.webp")); }
    QRectF totem() const;
    PlayerMarker *marker() { return &m_marker; }
    bool isActive() const { return m_active; }
    void setActive(bool active);
    QPointF placeOf(int chapter) const;
    const QList<ChapterData> &chapters() const { return m_chapters; }
    /// The chapters that this one leads to.
    QList<ChapterData> chaptersAfter(int number) const;

    /// Tells what doesn't fit.
    QStringList setup(const QList<ChapterData> &chapters);

Q_SIGNALS:
    void changed();
    void worldChanged();
    void activeChanged();

private:
    WorldMap(BundleLease bundle, const WorldData &world, MapLayout layout);
    const ChapterData *chapter(int number) const;
    bool canWalk(int to) const;

    const BundleLease m_bundle;
    WorldData m_world;
    const MapLayout m_layout;
    QList<ChapterData> m_chapters;
    QList<WorldStop> m_stops;
    QList<MapPath> m_paths;
    PlayerMarker m_marker;
    bool m_active = false;
};

/// What the map of a world and the backend don't agree on.
QStringList worldIssues(const MapGraph &graph, const QList<ChapterData> &chapters);

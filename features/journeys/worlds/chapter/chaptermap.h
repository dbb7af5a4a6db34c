#pragma once

#include "app/app.h"
#include "features/journeys/mapkit/maplayout.h"
#include "features/journeys/mapkit/mappath.h"
#include "features/journeys/mapkit/playermarker.h"
#include "features/journeys/worlds/journeydata.h"

class JourneyWorlds;

/// A stop of a chapter: its place, and what the backend says about it.
struct ChapterStop {
    Q_GADGET
    QML_VALUE_TYPE(chapterStop)
    Q_PROPERTY(int number MEMBER number)
    Q_PROPERTY(QPointF place MEMBER place)
    Q_PROPERTY(ChapterNodeData node MEMBER node)
public:
    int number = 0;
    QPointF place;
    ChapterNodeData node;
    bool operator==(const ChapterStop &) const = default;
};

/// The map of a chapter. The one that the player is in follows what the backend pushes.
class ChapterMap : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("A controller loads it.")
    Q_PROPERTY(ChapterData chapter READ chapter NOTIFY chapterChanged)
    Q_PROPERTY(QSizeF size READ size CONSTANT)
    Q_PROPERTY(QList<MapPicture> ground READ ground CONSTANT)
    Q_PROPERTY(QList<MapPicture> scenery READ scenery CONSTANT)
    Q_PROPERTY(QColor trail READ trail CONSTANT)
    Q_PROPERTY(QColor trailRim READ trailRim CONSTANT)
    Q_PROPERTY(QList<ChapterStop> stops MEMBER m_stops NOTIFY stopsChanged)
    Q_PROPERTY(QList<MapPath> paths MEMBER m_paths NOTIFY pathsChanged)
    Q_PROPERTY(PlayerMarker *marker READ marker CONSTANT)
    /// The stop of the great chest.
    Q_PROPERTY(ChapterNodeData endpoint READ endpoint NOTIFY stopsChanged)
    /// The player is in it; any other is only looked at.
    Q_PROPERTY(bool followed READ isFollowed CONSTANT)

public:
    static QCoro::Task<std::shared_ptr<ChapterMap>> load(App &app, QString world, ChapterData chapter,
                                                         QList<ChapterNodeData> nodes, bool followed);

    const ChapterData &chapter() const { return m_chapter; }
    QSizeF size() const { return m_layout.size; }
    const QList<MapPicture> &ground() const { return m_layout.ground; }
    const QList<MapPicture> &scenery() const { return m_layout.scenery; }
    QColor trail() const { return QColor(m_layout.more["trail"].at(0).toText(QStringLiteral("#FBE4A4"))); }
    QColor trailRim() const { return QColor(m_layout.more["trail"].at(1).toText(QStringLiteral("#E0B468"))); }
    PlayerMarker *marker() { return &m_marker; }
    bool isFollowed() const { return m_followed; }
    Q_INVOKABLE ChapterNodeData node(int number) const;
    Q_INVOKABLE QPointF placeOf(int number) const;
    ChapterNodeData activeNode() const;
    ChapterNodeData endpoint() const;
    /// What lies open behind a stop: a task before anything else. No type when there is nothing.
    ChapterNodeData nextNode(int number) const;
    QStringList issues(int activeChapter) const;

Q_SIGNALS:
    void chapterChanged();
    void stopsChanged();
    void pathsChanged();
    void nodeChanged(int number, const NodeChange &change);

private:
    ChapterMap(App &app, BundleLease bundle, MapLayout layout, const QString &world, const ChapterData &chapter,
               const QList<ChapterNodeData> &nodes, bool followed);
    bool canWalk(int from, int to) const;
    void change(int number, const ChapterNodeData &node);
    void layPaths(int freshFrom = -1, const QList<int> &freshTo = {});

    const BundleLease m_bundle;
    const MapLayout m_layout;
    const QString m_world;
    const bool m_followed;
    ChapterData m_chapter;
    qsizetype m_nodeCount = 0; // as the backend has them
    QList<ChapterStop> m_stops;
    QList<MapPath> m_paths;
    PlayerMarker m_marker;
};

/// What the map of a chapter and the backend don't agree on.
QStringList chapterIssues(const MapLayout &layout, const QList<ChapterNodeData> &nodes, int activeChapter);

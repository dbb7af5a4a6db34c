#pragma once

#include "digmessage.h"

/// One of the field's places, as it is drawn.
struct DigSpot {
    Q_GADGET
    QML_VALUE_TYPE(digSpot)
    Q_PROPERTY(int x MEMBER x CONSTANT)
    Q_PROPERTY(int y MEMBER y CONSTANT)
    Q_PROPERTY(bool hidden READ isHidden)
    Q_PROPERTY(bool open READ isOpen)
    Q_PROPERTY(QString shape MEMBER shape)
    Q_PROPERTY(QString bone MEMBER bone)
    Q_PROPERTY(QString ghost MEMBER ghost)
    Q_PROPERTY(bool scanned MEMBER scanned)
    Q_PROPERTY(bool whole MEMBER whole)
public:
    int x = 0;
    int y = 0;
    Dig::TileData::TileStatus status = Dig::TileData::TileStatus::Hidden;
    QString shape; // once it is open
    QString bone; // addresses of pictures
    QString ghost; // a bone that a scan has shown and nobody has dug up yet
    bool scanned = false; // a scan's centre
    bool whole = false; // has the tick of a whole skeleton
    bool seen = false; // it was dug or open when somebody looked: what follows is announced
    bool operator==(const DigSpot &) const = default;

    bool isHidden() const { return status == Dig::TileData::TileStatus::Hidden; }
    bool isOpen() const { return status == Dig::TileData::TileStatus::Open; }
};

/// What the panel shows.
namespace DigView {
Q_NAMESPACE
QML_ELEMENT
enum Value { Unset, Inactive, Pending, Playing, Reward };
Q_ENUM_NS(Value)
} // namespace DigView

namespace Dig {

using Tile = DigSpot;

/// Something that the player should notice, at a place of the field.
struct Happening {
    enum Kind {
        DigBegan, // the first that is heard of it
        DigGoesOn,
        Uncovered,
        Prize,
        SkeletonWhole,
        NewStage,
    };
    Kind kind;
    int tile = -1;
    QString userId = {};
    SerializedReward reward = {};
    bool operator==(const Happening &) const = default;
};

/// The 28 places that all players dig in together. It takes what the server says and tells what has happened since.
class Field
{
public:
    static constexpr int columns = 4;
    static constexpr int rows = 7;

    Field() { clear(); }

    const QList<Tile> &tiles() const { return m_tiles; }
    /// 0 before the first one.
    int stage() const { return m_stage; }

    QList<Happening> take(const StageData &stage);
    void scan(const DetectorData &scan);
    /// For a new game.
    void clear();

private:
    static int indexOf(const TileData &tile);
    void draw(int index, const TileData &told, QList<Happening> &happenings);
    void complete(int index, const TileData &told, bool announced, QList<Happening> &happenings);

    QList<Tile> m_tiles;
    int m_stage = 0;
    DetectorData m_scan;
    DetectorData m_oldScan; // the last one of the stages before
};

/// What the panel shows next.
DigView::Value viewFor(const EventData &data, DigView::Value shown);

/// The tile beside the game.
struct TabFace {
    bool badge = false;
    QString stages; // "1/3"; both are empty unless a game runs
    QString shovels;
    bool operator==(const TabFace &) const = default;
};
TabFace tabFor(const EventData &data, bool hadBadge);

/// Rewards that differ in nothing but their amount as one, in their order.
QList<SerializedReward> grouped(const QList<SerializedReward> &rewards);

} // namespace Dig

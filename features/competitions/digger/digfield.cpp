#include "digfield.h"

#include "foundation/text.h"

using namespace Qt::StringLiterals;
using Status = Dig::TileData::TileStatus;

void Dig::Field::clear()
{
    m_stage = 0;
    m_scan = m_oldScan = {};
    m_tiles.clear();
    for (int y = 1; y <= rows; ++y) {
        for (int x = 1; x <= columns; ++x)
            m_tiles += Tile{.x = x, .y = y};
    }
}

/// -1 for one that isn't on the field.
int Dig::Field::indexOf(const TileData &tile)
{
    const bool inside = tile.x >= 1 && tile.x <= columns && tile.y >= 1 && tile.y <= rows;
    return inside ? (tile.y - 1) * columns + tile.x - 1 : -1;
}

QList<Dig::Happening> Dig::Field::take(const StageData &stage)
{
    QList<Happening> happenings;
    if (m_stage > 0 && stage.current > m_stage) {
        const auto scan = m_scan.tiles.isEmpty() ? m_oldScan : m_scan;
        clear();
        m_oldScan = scan;
        happenings += {Happening::NewStage};
    } else if (stage.current > 0 && stage.current < m_stage) {
        clear(); // another game, whose beginning nobody has heard
    }
    m_stage = stage.current;
    for (const auto &told : stage.map) {
        if (const int index = indexOf(told); index >= 0)
            draw(index, told, happenings);
    }
    return happenings;
}

void Dig::Field::draw(int index, const TileData &told, QList<Happening> &happenings)
{
    auto &tile = m_tiles[index];
    const auto before = std::exchange(tile.status, told.status);
    if (told.status == Status::Hidden) {
        tile = {.x = tile.x, .y = tile.y, .ghost = tile.ghost, .scanned = tile.scanned, .seen = tile.seen};
        return;
    }
    tile.ghost.clear();
    tile.scanned = false;
    const bool announced = std::exchange(tile.seen, true) && before != Status::Open;
    if (told.status == Status::Dig) {
        if (!told.userId.isEmpty())
            happenings += {before == Status::Dig ? Happening::DigGoesOn : Happening::DigBegan, index, told.userId};
        return;
    }
    tile.shape = told.isEmpty() ? QString() : told.shape;
    tile.bone = told.bone();
    if (announced) {
        happenings += {Happening::Uncovered, index};
        if (!told.reward.type.isEmpty())
            happenings += {Happening::Prize, index, {}, told.reward};
    }
    if (before != Status::Open)
        complete(index, told, announced, happenings);
}

/// The tick of a whole skeleton stands on its lowest bone, and there on the rightmost.
void Dig::Field::complete(int index, const TileData &told, bool announced, QList<Happening> &happenings)
{
    if (told.isEmpty() || told.bonesCount() < 2)
        return;
    const auto isBone = [&](const Tile &tile) { return tile.isOpen() && tile.shape == told.shape; };
    if (std::ranges::count_if(m_tiles, isBone) != told.bonesCount())
        return;
    const auto last = std::ranges::find_if(m_tiles.rbegin(), m_tiles.rend(), isBone);
    last->whole = true;
    if (announced)
        happenings += {Happening::SkeletonWhole, index};
}

/// Adds to what earlier scans have shown. After the last stage the server may repeat its list, alone or with new
/// places. Another number says that it is a new one, but not every server counts.
void Dig::Field::scan(const DetectorData &scan)
{
    auto tiles = scan.tiles;
    const auto &old = m_oldScan.tiles;
    const bool counts = scan.stage && m_oldScan.stage && scan.stage != m_oldScan.stage;
    if (!counts && std::ranges::all_of(old, [&](const TileData &tile) { return tiles.contains(tile); }))
        tiles.removeIf([&](const TileData &tile) { return old.contains(tile); });
    if (tiles.isEmpty())
        return;
    m_scan = scan;
    for (const auto &told : std::as_const(tiles)) {
        const int index = indexOf(told);
        if (index < 0 || !m_tiles[index].isHidden())
            continue;
        auto &tile = m_tiles[index];
        tile.scanned |= told.center;
        if (told.status == Status::Hidden && !told.isEmpty())
            tile.ghost = told.bone();
    }
}

DigView::Value Dig::viewFor(const EventData &data, DigView::Value shown)
{
    switch (data.status) {
    case GameStatus::Inactive:
        return DigView::Inactive;
    case GameStatus::Pending:
        return DigView::Pending;
    case GameStatus::Playing:
        return DigView::Playing;
    case GameStatus::GameQuit:
    case GameStatus::RewardOpen:
        if (data.lastGame)
            return DigView::Reward;
        break;
    case GameStatus::RewardCollected:
        break;
    }
    return shown == DigView::Unset ? DigView::Inactive : shown;
}

Dig::TabFace Dig::tabFor(const EventData &data, bool hadBadge)
{
    switch (data.status) {
    case GameStatus::Inactive:
        return {};
    case GameStatus::Pending:
        return {.badge = true};
    case GameStatus::Playing: {
        const auto number = [&](int StageData::*member) {
            return data.gameData ? QString::number(data.gameData->stages.*member) : QString();
        };
        const bool known = data.shovel && data.userData;
        return {.badge = true,
                .stages = number(&StageData::current) + u'/' + number(&StageData::total),
                .shovels = known ? QString::number(data.shovels()) : QString()};
    }
    case GameStatus::GameQuit:
    case GameStatus::RewardOpen:
        return {.badge = data.hasReward()};
    case GameStatus::RewardCollected:
        break;
    }
    return {.badge = hadBadge};
}

QList<SerializedReward> Dig::grouped(const QList<SerializedReward> &rewards)
{
    const auto kindOf = [](SerializedReward reward) {
        reward.amount.clear();
        reward.amountText.clear();
        return reward;
    };
    QList<SerializedReward> groups;
    for (const auto &reward : rewards) {
        const auto same = std::ranges::find(groups, kindOf(reward), kindOf);
        if (same == groups.end()) {
            groups += reward;
            continue;
        }
        same->amount = QString::number(Text::toLong(same->amount) + Text::toLong(reward.amount));
        same->amountText.clear();
    }
    return groups;
}

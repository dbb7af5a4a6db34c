#pragma once

#include "foundation/numbers.h"
#include "seasondata.h"

namespace SeasonKind {
Q_NAMESPACE
QML_ELEMENT
enum class Type { First, Day, End, Chest };
Q_ENUM_NS(Type)
} // namespace SeasonKind

/// What a tap on the middle of a day does.
namespace SeasonAct {
Q_NAMESPACE
QML_ELEMENT
enum class Type { None, Play, Collect, CollectChest, Finish };
Q_ENUM_NS(Type)
} // namespace SeasonAct

/// How a day stands among the tiles.
namespace SeasonTile {
Q_NAMESPACE
QML_ELEMENT
enum class Type { Locked, Running, Missed, Finished };
Q_ENUM_NS(Type)
} // namespace SeasonTile

/// How a day stands in the overview.
namespace SeasonState {
Q_NAMESPACE
QML_ELEMENT
enum class Type { Collected, Collectable, Missed, Inactive, Running };
Q_ENUM_NS(Type)
} // namespace SeasonState

/// A card, tile or row of a season, with all that there is to see on it.
struct SeasonDay {
    Q_GADGET
    QML_VALUE_TYPE(seasonDay)
    Q_PROPERTY(SeasonKind::Type kind MEMBER kind)
    Q_PROPERTY(QString key MEMBER key)
    Q_PROPERTY(int number MEMBER number)
    Q_PROPERTY(SerializedReward free MEMBER free)
    Q_PROPERTY(SerializedReward plus MEMBER plus)
    Q_PROPERTY(SerializedReward ultimate MEMBER ultimate)
    Q_PROPERTY(bool hasPlus MEMBER hasPlus)
    Q_PROPERTY(bool freeTaken MEMBER freeTaken)
    Q_PROPERTY(bool plusTaken MEMBER plusTaken)
    Q_PROPERTY(bool ultimateTaken MEMBER ultimateTaken)
    Q_PROPERTY(bool plusLocked MEMBER plusLocked)
    Q_PROPERTY(bool ultimateLocked MEMBER ultimateLocked)
    Q_PROPERTY(bool running MEMBER running)
    Q_PROPERTY(bool next MEMBER next)
    Q_PROPERTY(SeasonAct::Type act MEMBER act)
    Q_PROPERTY(bool collectable MEMBER collectable)
    Q_PROPERTY(bool rewardsWait MEMBER rewardsWait)
    Q_PROPERTY(int jokerPrice MEMBER jokerPrice)
    Q_PROPERTY(SeasonTile::Type tile MEMBER tile)
    Q_PROPERTY(SeasonState::Type overview MEMBER overview)
    Q_PROPERTY(double progress MEMBER progress)
    Q_PROPERTY(bool allTaken READ isAllTaken)
    Q_PROPERTY(QString percent READ percent)
    /// What stands for all its gifts: the best, and once they can be taken, the best that this player gets.
    Q_PROPERTY(SerializedReward mainGift READ mainGift)
public:
    using Kind = SeasonKind::Type;
    using Act = SeasonAct::Type;
    using Tile = SeasonTile::Type;
    using OverviewType = SeasonState::Type;

    Kind kind = Kind::Day;
    QString key;
    int number = 0;
    SerializedReward free;
    SerializedReward plus;
    SerializedReward ultimate;
    bool hasPlus = false;
    bool freeTaken = false;
    bool plusTaken = false;
    bool ultimateTaken = false;
    bool plusLocked = false;
    bool ultimateLocked = false;
    bool running = false;
    bool next = false;
    Act act = Act::None;
    bool collectable = false; // also the season's bonus, whose day hasn't come yet
    bool rewardsWait = false; // some aren't taken, though perhaps they can't be yet
    int jokerPrice = 0;
    Tile tile = Tile::Locked;
    OverviewType overview = OverviewType::Inactive;
    double progress = 0;
    bool operator==(const SeasonDay &) const = default;

    SerializedReward mainGift() const
    {
        if (!collectable || !ultimateLocked)
            return ultimate;
        return hasPlus && !plusLocked ? plus : free;
    }
    bool isAllTaken() const { return freeTaken && ultimateTaken && (plusTaken || !hasPlus); }
    QString percent() const { return QString::number(Numbers::whole(progress * 100 + 1e-9)) + u'%'; }
};

namespace SeasonDays {

SeasonDay::Tile tileOf(const PlusStageData &stage);
SeasonDay::OverviewType overviewOf(const PlusStageData &stage);
SeasonDay::Act actOf(const PlusCalendarData &season, const PlusStageData &stage, const QDateTime &now);
SeasonDay of(const PlusCalendarData &season, const PlusStageData &stage, const QDateTime &now);
/// The first tile, all days, the end of the season and its chest, as far as there are any.
QList<SeasonDay> all(const PlusCalendarData &season, const QDateTime &now);

} // namespace SeasonDays

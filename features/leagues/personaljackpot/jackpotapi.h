#pragma once

#include "foundation/records.h"
#include "records/reward.h"

#include <QtQml/qqmlregistration.h>

namespace PersonalJackpots {
Q_NAMESPACE

enum class JackpotStatus {
    Open, // it grows, and numbers can be collected
    Closed, // a draw is under way, and may have to be resumed
    Collectable // all numbers are drawn
};
Q_ENUM_NS(JackpotStatus)

constexpr int highestNumber = 49;
/// What the wheel can show; 0 is a lucky number, too.
inline bool canBeDrawn(qint64 number)
{
    return number >= 0 && number <= highestNumber;
}

/// The many names of this jackpot and its boosters become one each, and a booster learns its multiplier.
void normaliseReward(QString &key, SerializedReward &reward);

} // namespace PersonalJackpots

/// The player's jackpot between two draws.
struct LuckyState {
    Q_GADGET
    Q_PROPERTY(PersonalJackpots::JackpotStatus status MEMBER status)
    Q_PROPERTY(qint64 progress MEMBER progress)
    Q_PROPERTY(qint64 numberProgress MEMBER numberProgress)
    Q_PROPERTY(int numbersTotal MEMBER numbersTotal)
    Q_PROPERTY(QList<int> numbersCollected MEMBER numbersCollected)
    Q_PROPERTY(Json loyalty MEMBER loyalty)
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_PROPERTY(QString amountText MEMBER amountText)
    Q_PROPERTY(qint64 nextDailyNumber MEMBER nextDailyNumber)
    Q_CLASSINFO("json tolerant", "status")
public:
    PersonalJackpots::JackpotStatus status = PersonalJackpots::JackpotStatus::Open;
    qint64 progress = 0; // in percent, as is the next
    qint64 numberProgress = 0;
    int numbersTotal = 0;
    QList<int> numbersCollected;
    Json loyalty; // its "bonus" is in percent
    qint64 amount = 0;
    QString amountText;
    qint64 nextDailyNumber = 0; // in seconds from now
    bool operator==(const LuckyState &) const = default;

    /// Without a state there is no full set either.
    bool isComplete() const { return numbersTotal > 0 && numbersCollected.size() >= numbersTotal; }
};

struct LuckyPrize {
    Q_GADGET
    QML_VALUE_TYPE(luckyPrize)
    /// The prize is secured, or the next one within reach.
    Q_PROPERTY(bool current MEMBER current)
    Q_PROPERTY(bool possible MEMBER possible)
    Q_PROPERTY(qint64 amountChips MEMBER amountChips)
    Q_PROPERTY(QString amountText MEMBER amountText)
public:
    bool current = false;
    bool possible = false;
    qint64 amountChips = 0;
    QString amountText;
    bool operator==(const LuckyPrize &) const = default;
};

/// How a draw stands after each of its requests.
struct LuckyDrawState {
    Q_GADGET
    Q_PROPERTY(PersonalJackpots::JackpotStatus status MEMBER status)
    Q_PROPERTY(int drawSpins MEMBER drawSpins)
    Q_PROPERTY(QList<int> drawNumbers MEMBER drawNumbers)
    Q_PROPERTY(QList<LuckyPrize> drawPrizes MEMBER drawPrizes)
    Q_PROPERTY(std::optional<int> drawCurrentNumber MEMBER drawCurrentNumber)
    Q_PROPERTY(std::optional<qint64> drawCurrentPrizeChips MEMBER drawCurrentPrizeChips)
    Q_PROPERTY(QString drawCurrentPrizeChipsText MEMBER drawCurrentPrizeChipsText)
    Q_PROPERTY(LuckyPrize solatium MEMBER solatium)
    Q_CLASSINFO("json tolerant", "status")
public:
    PersonalJackpots::JackpotStatus status = PersonalJackpots::JackpotStatus::Open;
    int drawSpins = 0; // that are left
    QList<int> drawNumbers;
    QList<LuckyPrize> drawPrizes; // the lowest first
    std::optional<int> drawCurrentNumber;
    std::optional<qint64> drawCurrentPrizeChips; // only of a draw that has won
    QString drawCurrentPrizeChipsText;
    LuckyPrize solatium; // the consolation
    bool operator==(const LuckyDrawState &) const = default;

    bool hasWon() const { return drawCurrentPrizeChips.has_value(); }
    /// What the draw pays in the end, if only the consolation.
    QString prizeText() const;
    int currentSafeWinField() const { return fieldWith(&LuckyPrize::current); }
    int possibleWinField() const { return fieldWith(&LuckyPrize::possible); }

private:
    /// The first such prize; -1 when there is none.
    int fieldWith(bool LuckyPrize::*member) const
    {
        const auto found = std::ranges::find(drawPrizes, true, member);
        return found == drawPrizes.end() ? -1 : int(found - drawPrizes.begin());
    }
};

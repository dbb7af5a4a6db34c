#pragma once

#include "foundation/records.h"
#include "records/reward.h"

#include <QtQml/qqmlregistration.h>

/// A side bet that the player has won.
struct ExtraBetWin {
    Q_GADGET
    QML_VALUE_TYPE(extraBetWin)
    Q_PROPERTY(SerializedReward reward MEMBER reward)
    Q_PROPERTY(int betSize MEMBER betSize)
    Q_PROPERTY(QString slotSlug MEMBER slotSlug)
public:
    SerializedReward reward;
    int betSize = 0;
    QString slotSlug;
    bool operator==(const ExtraBetWin &) const = default;
};

/// The side bet of one game as the backend has it.
struct ExtraBetSettings {
    Q_GADGET
    Q_PROPERTY(QList<ExtraBetWin> latestRewards MEMBER latestRewards)
    Q_PROPERTY(QList<int> betSizes MEMBER betSizes)
    Q_PROPERTY(int userBetSize MEMBER userBetSize)
    Q_PROPERTY(bool userBetActive MEMBER userBetActive)
public:
    QList<ExtraBetWin> latestRewards; // the newest first
    QList<int> betSizes;
    int userBetSize = 0; // 0: none chosen yet
    bool userBetActive = false;
    bool operator==(const ExtraBetSettings &) const = default;
};

/// What the player wants of his side bet.
struct ExtraBetWish {
    int size = 0;
    bool active = false;
    bool operator==(const ExtraBetWish &) const = default;
};

/// The place of a size among those offered; the first for one that isn't.
inline qsizetype betStep(const QList<int> &sizes, int size)
{
    return std::max<qsizetype>(0, sizes.indexOf(size));
}

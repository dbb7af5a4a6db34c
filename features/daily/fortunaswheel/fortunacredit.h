#pragma once

#include "framework/rewards/rewards.h"

/// The tokens or tickets of one rarity that the player holds.
struct FortunaCredit {
    Q_GADGET
    QML_VALUE_TYPE(fortunaCredit)
    Q_PROPERTY(FortunaCredit::CreditType type MEMBER type)
    Q_PROPERTY(FortunaCredit::Rarity rarity MEMBER rarity)
    Q_PROPERTY(int amount MEMBER amount)
    Q_PROPERTY(int usageCount MEMBER usageCount)
    /// "token", "r3", and "token/r3".
    Q_PROPERTY(QString typeName READ typeName)
    Q_PROPERTY(QString rarityName READ rarityName)
    Q_PROPERTY(QString key READ key)
    Q_PROPERTY(QString nameKey READ nameKey)
    Q_PROPERTY(QString picture READ picture)
    Q_PROPERTY(bool earnedFree READ hasEarnedFree)
public:
    enum class CreditType { Token, Ticket };
    Q_ENUM(CreditType)
    enum class Rarity { R1, R2, R3, R4, R5, R6, R7 };
    Q_ENUM(Rarity)

    CreditType type = CreditType::Token;
    Rarity rarity = Rarity::R1;
    int amount = 0;
    int usageCount = 0;
    bool operator==(const FortunaCredit &) const = default;

    /// None when it names a type or a rarity that we don't know.
    static std::optional<FortunaCredit> from(const Json &json);
    static std::optional<FortunaCredit> named(const QString &type, const QString &rarity);

    QString typeName() const;
    QString rarityName() const;
    QString key() const { return typeName() + u'/' + rarityName(); }
    QString nameKey() const;
    QString picture() const;
    bool hasEarnedFree() const { return usageCount > 9; }
    /// The one that ten uses earn.
    Q_INVOKABLE FortunaCredit next() const;
};

/// The prize pool of one credit.
struct FortunaRewardGroup {
    Q_GADGET
    Q_PROPERTY(QString offerSlug MEMBER offerSlug)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
public:
    QString offerSlug;
    QList<SerializedReward> rewards;
    bool operator==(const FortunaRewardGroup &) const = default;
};

/// What stands on the drum.
struct DrumFields {
    QList<Reward> prizes;
    int winning = 0;

    /// The pool's first prize, then the others shuffled. A prize that the pool lacks is added.
    static DrumFields of(QList<Reward> pool, const Reward &prize);
};

QString wheelRewardAddress(const Reward &reward);

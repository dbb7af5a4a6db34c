#pragma once

#include "app/app.h"
#include "framework/features/feature.h"
#include "records/reward.h"

/// A reward as views show it.
struct Reward {
    Q_GADGET
    QML_VALUE_TYPE(reward)
    Q_PROPERTY(QString key MEMBER key CONSTANT)
    Q_PROPERTY(QString name MEMBER name CONSTANT)
    Q_PROPERTY(QString countedName MEMBER countedName CONSTANT)
    Q_PROPERTY(QString amountText MEMBER amountText CONSTANT)
    Q_PROPERTY(QString amountShort MEMBER amountShort CONSTANT)
    Q_PROPERTY(QString amountOnCard READ amountOnCard CONSTANT)
    Q_PROPERTY(QString amountPlain READ amountPlain CONSTANT)
    Q_PROPERTY(QString amountAdded READ amountAdded CONSTANT)
    Q_PROPERTY(QString factor READ factor CONSTANT)
    Q_PROPERTY(QString image MEMBER image CONSTANT)
    Q_PROPERTY(QString extension MEMBER extension CONSTANT)
    Q_PROPERTY(QString bigView MEMBER bigView CONSTANT)
    Q_PROPERTY(QString phrase READ phrase CONSTANT)
    Q_PROPERTY(QString plainPhrase READ plainPhrase CONSTANT)
    Q_PROPERTY(QString data MEMBER data CONSTANT)
    Q_PROPERTY(double multiplier MEMBER multiplier CONSTANT)
    Q_PROPERTY(QString kind READ kind CONSTANT)
public:
    QString key;
    qint64 amount = 0;
    QString name;
    QString countedName; // as it stands behind or below the amount
    QString amountText; // like all amounts, empty where there is none
    QString amountShort;
    QString image; // art address
    QString extension; // address of a view in the place of the picture
    QString bigView; // address of a view for large places
    QString data;
    double multiplier = 0; // 0: none
    SerializedReward source;

    /// Short, but a booster's number alone wouldn't say that it counts spins.
    QString amountOnCard() const;
    /// The same where a sentence has no room, or letters know no icons: of packs how many there are.
    QString amountPlain() const;
    /// Beside a main thing: a number gets a plus.
    QString amountAdded() const;
    /// How much it multiplies, such as "x3", unless its picture says so.
    QString factor() const;
    /// In a row of words: "3 jokers", but "Level booster: 50 spins", and "Emerald box" without an amount.
    QString phrase() const { return phraseOf(amountOnCard()); }
    /// The same with the plain amount.
    QString plainPhrase() const { return phraseOf(amountPlain()); }
    /// Which one of its key: a tier, a group, a game.
    QString kind() const { return source.subType; }
    /// Ignores which one of its key it is: packs of two tiers are equal. Compare kind() as well where that matters.
    bool operator==(const Reward &other) const
    {
        return key == other.key && amount == other.amount && data == other.data;
    }

private:
    QString phraseOf(const QString &counted) const;
};

/// Lets the records of features hand rewards to QML.
struct SerializedRewardForQml {
    Q_GADGET
    QML_FOREIGN(SerializedReward)
    QML_VALUE_TYPE(serializedReward)
};

/// What the rules of rewards need of the others.
struct RewardNeeds {
    std::function<QString(const QString &key, const QVariantMap &replacements)> text;
    std::function<bool(const QString &key)> hasText;
    std::function<bool(const QString &address)> hasImage;
    std::function<QString(qint64 amount, bool shortForm)> chips;
    std::function<void(QString &key, SerializedReward &reward)> handle; // by the features
    std::function<RewardLook(const SerializedReward &normalised)> look; // by the features
};

/// Brings the many ways in which the backend names a reward into one.
SerializedReward normalised(SerializedReward reward, const RewardNeeds &needs);
Reward presented(const SerializedReward &normalised, const RewardNeeds &needs);

/// Turns what the backend sends into what views show.
class RewardHelper : public QObject
{
    Q_OBJECT
    APP_SINGLETON(RewardHelper)

public:
    explicit RewardHelper(App &app);

    Reward toReward(const SerializedReward &reward) const;
    Reward toReward(const LevelUpReward &reward) const;
    QVariantList toRewards(const QList<SerializedReward> &rewards) const;
    /// The same for a scene that was opened with them as plain JSON.
    Q_INVOKABLE QVariantList toRewards(const QVariantList &rewards) const;
    /// A reward with its texts in the language that is spoken now; anything else as it is.
    Q_INVOKABLE QVariant retold(const QVariant &reward) const;
    /// The same for whatever QML holds: one reward or a list, as records, as JSON or ready to be shown. An
    /// empty record is none.
    Q_INVOKABLE QVariantList of(const QVariant &rewards) const;

    /// Lets them fly to where they are kept, from a point of the window or from its middle.
    void fly(const QList<SerializedReward> &rewards, std::optional<QPointF> from = {});

Q_SIGNALS:
    void flightWanted(const QVariantList &rewards, std::optional<QPointF> from);

private:
    RewardNeeds m_needs;
};

#include "rewards.h"

#include "app/player/format.h"
#include "assets/assetmanager.h"
#include "foundation/richtext.h"
#include "foundation/text.h"
#include "framework/features/featurelist.h"
#include "framework/texts/localization.h"

#include <QJsonDocument>
#include <QRegularExpression>

using namespace Qt::StringLiterals;

static QString plainKey(const QString &type)
{
    auto key = type.toLower();
    if (key.startsWith(u"inventory") && key != u"inventory")
        key.remove(u"inventory"_s);
    static const QHash<QString, QString> names{{u"xpspinbooster"_s, u"xp-booster"_s},
                                               {u"xpbooster"_s, u"xp-booster"_s},
                                               {u"xpboost-spin"_s, u"xp-booster"_s},
                                               {u"jackpot-joker"_s, u"jackpotjoker"_s}};
    return names.value(key, key);
}

static void completePaymentBonus(SerializedReward &reward)
{
    if (reward.multiplier == u"1-5")
        reward.multiplier = u"1.5"_s;
    if (reward.multiplier.isEmpty())
        reward.multiplier = reward.subType.isEmpty() ? u"2"_s : reward.subType == u"1-5" ? u"1.5"_s : reward.subType;
}

static double multiplierOf(const SerializedReward &reward)
{
    auto text = reward.multiplier;
    if (text.isEmpty() && reward.type == u"xp-booster")
        return 2;
    return text.isEmpty() ? reward.meta["multiplier"].toReal() : text.remove(u'x').toDouble();
}

SerializedReward normalised(SerializedReward reward, const RewardNeeds &needs)
{
    auto key = plainKey(reward.type);
    if (key == u"paymentbonus")
        completePaymentBonus(reward);
    if (key == u"paymentbonus50") {
        key = u"paymentbonus"_s;
        reward.multiplier = u"1.5"_s;
    }
    if (key == u"xp-booster" && reward.multiplier.isEmpty())
        reward.multiplier = reward.subType;
    needs.handle(key, reward);
    reward.type = key;

    if (reward.type == u"inventory" && !reward.inventoryItem.isEmpty()) {
        static const QRegularExpression times(u"[-_]([02-9])x"_s); // any digit but 1, which multiplies nothing
        if (const auto match = times.match(reward.inventoryItem); match.hasMatch())
            reward.inventoryItem = reward.inventoryItem.remove(match.captured()) + u"_x"_s + match.captured(1);
        reward.type = reward.inventoryItem;
        reward.duration = reward.lifetime;
    }
    if (reward.type == u"currency")
        reward.type = reward.currency;
    if (reward.type != key) { // what was wrapped has other names, too
        key = plainKey(reward.type);
        needs.handle(key, reward);
        reward.type = key;
    }
    return reward;
}

static void describeAmount(Reward &reward, const RewardLook &own, const RewardNeeds &needs)
{
    const auto &source = reward.source;
    const bool isBooster = !source.multiplier.isEmpty() && reward.key != u"paymentbonus" && own.amount.isEmpty();
    if (isBooster && source.spins > 0)
        reward.amount = source.spins;
    const auto counted
        = [&](bool shortForm) { return reward.amount == 0 ? QString() : needs.chips(reward.amount, shortForm); };
    reward.amountText = own.amount.isEmpty() ? counted(false) : own.amount;
    reward.amountShort = own.shortAmount.isEmpty() ? counted(true) : own.shortAmount;
    if (isBooster && reward.amount != 0)
        reward.amountText = needs.text(u"rewards.booster_spins"_s, {{u"amount"_s, reward.amountText}});
}

/// "_x2" behind the key of what is multiplied; empty for everything else.
static QString multiplierSuffix(const Reward &reward)
{
    const auto multiplier = multiplierOf(reward.source);
    return multiplier > 1 && !reward.key.contains(u"_x") ? u"_x"_s + QString::number(multiplier) : QString();
}

/// Of the names or pictures: that of what is multiplied, else the feature's own, else the one of the key. A key that
/// says the multiplier itself may only be known without it.
static QString choose(const QString &plain, const QString &suffix, const QString &own, const auto &exists,
                      const QString &unknown)
{
    const auto &usual = own.isEmpty() ? plain : own;
    static const QRegularExpression times(u"[-_](x[0-9.]+|[0-9]x)"_s);
    for (const auto &known : {suffix.isEmpty() ? usual : plain + suffix, usual, QString(plain).remove(times)}) {
        if (exists(known))
            return known;
    }
    return unknown;
}

Reward presented(const SerializedReward &source, const RewardNeeds &needs)
{
    Reward reward;
    reward.key = source.type;
    reward.amount = Text::toLong(source.amount);
    reward.data = source.data;
    reward.source = source;
    reward.multiplier = multiplierOf(source);
    const auto own = needs.look(source);
    describeAmount(reward, own, needs);
    const auto suffix = multiplierSuffix(reward);
    const auto name = choose(u"rewards."_s + reward.key, suffix, own.nameKey, needs.hasText, u"rewards.inventory"_s);
    reward.name = needs.text(name, {{u"amount"_s, reward.amount}});
    reward.countedName = needs.text(name, {{u"amount"_s, reward.amount}, {u"count"_s, reward.amount}});
    reward.image = choose(u"rewards/"_s + reward.key, suffix, own.image, needs.hasImage, u"icons/gift"_s);
    reward.extension = own.extension;
    reward.bigView = own.bigView;
    return reward;
}

QString Reward::amountOnCard() const
{
    constexpr qsizetype room = 7; // up to "999 999" it is written out, as in the wallet
    const bool isNumber = std::ranges::all_of(amountText, [](QChar c) { return c.isDigit() || c.isSpace(); });
    const bool isWhole = key.contains(u"-booster"_s) || (isNumber && amountText.size() <= room);
    return isWhole ? amountText : amountShort;
}

QString Reward::amountPlain() const
{
    const auto onCard = amountOnCard();
    return RichText::hasTrustedTags(onCard) ? Format::toChipString(amount, Format::Short) : onCard;
}

QString Reward::amountAdded() const
{
    const auto onCard = amountOnCard();
    const bool isNumber = !onCard.isEmpty() && onCard.front().isDigit() && !RichText::hasTrustedTags(onCard);
    return isNumber ? u'+' + onCard : onCard;
}

QString Reward::factor() const
{
    static const QRegularExpression times(u"[-_]x([0-9.]+)"_s);
    const bool isBooster = key.contains(u"-booster"_s);
    if (image.contains(times) || !(isBooster || key == u"paymentbonus"))
        return {};
    auto known = multiplier;
    if (const auto match = times.match(key); match.hasMatch())
        known = match.captured(1).toDouble();
    else if (known == 0)
        known = QString(source.subType).remove(u'x').toDouble();
    return known > 1 ? u'x' + QString::number(known) : QString();
}

/// A unit stands behind its number, as in "1 day". Long numbers are shortened by letters, but written out in full.
QString Reward::phraseOf(const QString &counted) const
{
    const auto hasLetter
        = [](const QString &text) { return std::ranges::any_of(text, [](QChar c) { return c.isLetter(); }); };
    if (counted.isEmpty())
        return name;
    const bool hasUnit = hasLetter(counted) && hasLetter(amountText);
    return hasUnit ? name + u": "_s + counted : counted + u' ' + countedName;
}

RewardHelper::RewardHelper(App &app)
{
    const auto &texts = app.get<LocalizationManager>();
    const auto &features = app.get<FeatureList>();
    m_needs.text = [&texts](const QString &key, const QVariantMap &values) { return texts.translated(key, values); };
    m_needs.hasText = [&texts](const QString &key) { return texts.keyExists(key); };
    m_needs.hasImage = [&assets = app.get<AssetManager>()](const QString &address) {
        return assets.doesAddressableExist(address, Asset::Type::Picture);
    };
    m_needs.chips = [](qint64 amount, bool shortForm) {
        return Format::toChipString(amount, shortForm ? Format::Short : Format::Full);
    };
    m_needs.handle = [&features](QString &key, SerializedReward &reward) {
        for (const auto *feature : features.all())
            feature->handleReward(key, reward);
    };
    m_needs.look = [&features](const SerializedReward &reward) {
        for (const auto *feature : features.all()) {
            auto look = feature->rewardLook(reward);
            if (look == RewardLook())
                continue;
            if (!feature->isEnabled())
                look.extension = look.bigView = QString();
            return look;
        }
        return RewardLook();
    };
}

Reward RewardHelper::toReward(const SerializedReward &reward) const
{
    return presented(normalised(reward, m_needs), m_needs);
}

Reward RewardHelper::toReward(const LevelUpReward &reward) const
{
    SerializedReward serialized;
    serialized.type = reward.slug;
    serialized.amount = QString::number(reward.amount);
    return toReward(serialized);
}

QVariant RewardHelper::retold(const QVariant &reward) const
{
    if (reward.metaType() != QMetaType::fromType<Reward>())
        return reward;
    const auto source = reward.value<Reward>().source;
    return source.type.isEmpty() ? reward : QVariant::fromValue(presented(source, m_needs));
}

QVariantList RewardHelper::toRewards(const QList<SerializedReward> &rewards) const
{
    QVariantList all;
    for (const auto &reward : rewards)
        all += QVariant::fromValue(toReward(reward));
    return all;
}

QVariantList RewardHelper::toRewards(const QVariantList &rewards) const
{
    const auto json = QJsonDocument::fromVariant(rewards).toJson(QJsonDocument::Compact);
    return toRewards(Records::readList<SerializedReward>(Json::parse(json)));
}

QVariantList RewardHelper::of(const QVariant &rewards) const
{
    const auto type = rewards.metaType();
    if (type == QMetaType::fromType<QJSValue>())
        return of(rewards.value<QJSValue>().toVariant());
    if (type == QMetaType::fromType<Reward>())
        return {rewards};
    if (type == QMetaType::fromType<SerializedReward>()) {
        const auto reward = rewards.value<SerializedReward>();
        return reward.type.isEmpty() ? QVariantList() : QVariantList{QVariant::fromValue(toReward(reward))};
    }
    if (type == QMetaType::fromType<Json>())
        return of(rewards.value<Json>().toVariant());
    if (type == QMetaType::fromType<QVariantMap>())
        return toRewards(QVariantList{rewards});
    QVariantList all;
    if (type != QMetaType::fromType<QString>()) {
        for (const auto &reward : rewards.value<QVariantList>())
            all += of(reward);
    }
    return all;
}

void RewardHelper::fly(const QList<SerializedReward> &rewards, std::optional<QPointF> from)
{
    Q_EMIT flightWanted(toRewards(rewards), from);
}

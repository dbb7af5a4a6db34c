#include "rewards.h"

#include "app/player/format.h"
#include "assets/assetmanager.h"
#include "foundation/log.h"
#include "foundation/text.h"
#include "foundation/texticons.h"
#include "framework/features/featurelist.h"
#include "framework/texts/localization.h"

#include <QJsonDocument>
#include <QRegularExpression>

using namespace Qt::StringLiterals;

/// A text from the backend decides how many stars are drawn.
static constexpr int mostStars = 10;

static QString plainKey(const QString &type)
{
    auto key = type.toLower();
    if (key.startsWith(u"inventory") && key != u"inventory")
        key.remove(u"inventory"_s);
    static const QHash<QString, QString> names{
        {u"xpspinbooster"_s, u"xp-booster"_s}, {u"xpbooster"_s, u"xp-booster"_s},
        {u"xpboost-spin"_s, u"xp-booster"_s},  {u"jackpot-joker"_s, u"jackpotjoker"_s},
        {u"cosmeticitem"_s, u"cosmetic"_s},    {u"cosmetic-item"_s, u"cosmetic"_s}};
    return names.value(key, key);
}

static void completeCosmetic(SerializedReward &reward)
{
    reward.amount = reward.amountText = u"1"_s;
    if (!reward.slug.isEmpty())
        reward.data = reward.slug;
    else
        reward.slug = reward.data;
    if (reward.data.isEmpty())
        reward.data = reward.subType;
    reward.subType = u"frame"_s;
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
    if (key == u"cosmetic")
        completeCosmetic(reward);
    if (key == u"paymentbonus")
        completePaymentBonus(reward);
    if (key == u"paymentbonus50") {
        key = u"paymentbonus"_s;
        reward.multiplier = u"1.5"_s;
    }
    bool numbered = false;
    reward.subType.toInt(&numbered);
    if (key == u"paymentbox" && numbered)
        key += u'_' + reward.subType;
    if (key == u"dbcmysterybox")
        reward.amount = reward.amountText = u"1"_s;
    if (key == u"xp-booster" && reward.multiplier.isEmpty())
        reward.multiplier = reward.subType;
    needs.handle(key, reward);
    reward.type = key;

    if (reward.type == u"inventory" && !reward.inventoryItem.isEmpty()) {
        static const QRegularExpression times(u"[-_]([2345678920])x"_s);
        if (const auto match = times.match(reward.inventoryItem); match.hasMatch())
            reward.inventoryItem = reward.inventoryItem.remove(match.captured()) + u"_x"_s + match.captured(1);
        reward.type = reward.inventoryItem;
        reward.duration = reward.lifetime;
    }
    if (reward.type == u"currency")
        reward.type = reward.currency;
    return reward;
}

static void describeStickerPack(Reward &reward, const RewardNeeds &needs)
{
    const QString count = reward.source.multiplier.isEmpty() ? u"1"_s : reward.source.multiplier;
    const QVariantMap amount{{u"amount"_s, count}};
    const auto &kind = reward.source.subType;
    if (kind == u"galaxy") {
        const auto least = needs.text(u"sticker.reward_min_new_x"_s, amount);
        const bool one = count == u"1";
        reward.amountText = least + u' ' + needs.text(one ? u"sticker.sticker"_s : u"sticker.stickers"_s, {});
        reward.amountShort = least + u' ' + TextIcons::sticker;
    } else if (kind.startsWith(u"tier-")) {
        const int stars = int(qMin(Text::toLong(kind), qint64(mostStars)));
        if (stars == 0)
            return;
        const auto least = needs.text(u"sticker.reward_min_x"_s, amount);
        reward.amountText
            = RichText::trusted(u"%1 <cspace=-.2em>%2</cspace>"_s).arg(least, TextIcons::star.repeated(stars));
        reward.amountShort = u"%1 %2-%3"_s.arg(least).arg(stars).arg(TextIcons::star);
    }
}

static void describeAmount(Reward &reward, const RewardNeeds &needs)
{
    const auto amount = reward.amount;
    reward.amountText = needs.chips(amount, false);
    reward.amountShort = needs.chips(amount, true);
    if (reward.key == u"goldenslot") {
        reward.amountText = u"%1 %2"_s.arg(amount).arg(needs.text(amount > 1 ? u"div.days"_s : u"div.day"_s, {}));
        reward.amountShort = reward.amountText;
    } else if (reward.key == u"journey4pluskeyproduction") {
        const QVariantMap value{{u"value"_s, amount / 24}};
        reward.amountText = needs.text(u"journey-worlds.keys_per_hour"_s, value);
        reward.amountShort = needs.text(u"journey-worlds.keys_per_hour_short"_s, value);
    } else if (reward.key == u"journey4pluskeysstorage") {
        const auto keys = amount > 1 ? u"rewards.journey4pluskeys"_s : u"rewards.journey4pluskey"_s;
        reward.amountText = u"+%1 %2"_s.arg(amount).arg(needs.text(keys, {}));
        reward.amountShort = u"+%1"_s.arg(amount);
    } else if (reward.key == u"sticker-pack") {
        describeStickerPack(reward, needs);
    } else if (reward.key == u"freespins" || reward.key == u"special-spins") {
        reward.amountText = needs.chips(Text::toLong(reward.source.extra), false);
    }
    if (reward.source.multiplier.isEmpty() || reward.key == u"paymentbonus" || reward.key == u"sticker-pack")
        return;
    if (reward.source.spins > 0) {
        reward.amount = reward.source.spins;
        reward.amountText = needs.chips(reward.amount, false);
        reward.amountShort = needs.chips(reward.amount, true);
    }
    reward.amountText = needs.text(u"rewards.booster_spins"_s, {{u"amount"_s, reward.amountText}});
}

/// "_x2" behind the key of what is multiplied; empty for everything else.
static QString multiplierSuffix(const Reward &reward)
{
    const auto multiplier = multiplierOf(reward.source);
    return multiplier > 1 && !reward.key.contains(u"_x") ? u"_x"_s + QString::number(multiplier) : QString();
}

static QString nameKey(const Reward &reward, const RewardNeeds &needs)
{
    const auto &key = reward.key;
    const auto &kind = reward.source.subType;
    const auto multiplied = u"rewards."_s + key + multiplierSuffix(reward);
    if (multiplied != u"rewards."_s + key && needs.hasText(multiplied))
        return multiplied;
    if (key == u"cosmetic")
        return u"rewards.cosmetic-"_s + kind.toLower();
    if (key.contains(u"fortunas-wheel-token"))
        return u"fortunas-wheel.token_"_s + kind;
    if (key.contains(u"fortunas-wheel-ticket"))
        return u"fortunas-wheel.ticket_"_s + kind;
    if (key.contains(u"journey4pluskeys"))
        return reward.amount < 2 ? u"rewards.journey4pluskey"_s : u"rewards.journey4pluskeys"_s;
    if (key == u"plus-calendar2-booster" && !reward.source.theme.isEmpty())
        return u"pluscalendar2.booster_"_s + reward.source.theme;
    return u"rewards."_s + key;
}

static QString imageAddress(const Reward &reward, const RewardNeeds &needs)
{
    const auto &key = reward.key;
    const auto &kind = reward.source.subType;
    const auto plain = u"rewards/"_s + key;
    const auto multiplied = plain + multiplierSuffix(reward);
    if (multiplied != plain && needs.hasImage(multiplied))
        return multiplied;
    if (key == u"fortunas-wheel-token" || key == u"fortunas-wheel-ticket" || key == u"sticker-pack")
        return plain + u'-' + kind;
    if (key == u"jackpot-booster" && !kind.isEmpty())
        return plain + u'_' + kind;
    return plain;
}

Reward presented(const SerializedReward &source, const RewardNeeds &needs)
{
    Reward reward;
    reward.key = source.type;
    reward.amount = Text::toLong(source.amount);
    reward.data = source.data;
    reward.source = source;
    reward.multiplier = multiplierOf(source);
    describeAmount(reward, needs);
    const auto name = nameKey(reward, needs);
    reward.name = needs.text(needs.hasText(name) ? name : u"rewards.inventory"_s, {{u"amount"_s, reward.amount}});
    const auto image = imageAddress(reward, needs);
    reward.image = needs.hasImage(image) ? image : u"icons/gift"_s; // a kind that this client doesn't know yet
    const auto views = needs.views(reward.key);
    reward.extension = reward.key == u"cosmetic" ? u"rewards/cosmetic reward icon extension"_s
        : reward.key == u"avatar"                ? u"rewards/avatar reward extension"_s
                                                 : views.extension;
    reward.bigView = views.bigView;
    return reward;
}

QString Reward::amountOnCard() const
{
    constexpr qsizetype room = 7; // chips up to "999 999" are written out, as in the wallet
    const bool isWhole = key.contains(u"-booster"_s) || (key == u"chips" && amountText.size() <= room);
    return isWhole && amountShort != u"0" ? amountText : amountShort;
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
    m_needs.views = [&features](const QString &key) {
        RewardViews views;
        for (const auto *feature : features.all()) {
            if (!feature->isEnabled())
                continue;
            const auto own = feature->rewardViews(key);
            views.extension = views.extension.isEmpty() ? own.extension : views.extension;
            views.bigView = views.bigView.isEmpty() ? own.bigView : views.bigView;
        }
        return views;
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

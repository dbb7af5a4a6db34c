#include "seasongifts.h"

#include "framework/games/gamesmanager.h"
#include "framework/scenes/sceneparameter.h"
#include "framework/texts/localization.h"
#include "pluscalendar2.h"

using namespace Qt::StringLiterals;

QList<TierGift> SeasonGifts::giftsAfter(const QString &slug, const QVariant &response) const
{
    const auto collected = recordIn<PlusCollectData>(response);
    if (!collected.stage.isObject())
        return {};
    return TierGift::afterCollect(m_app.get<PlusCalendar2>().calendar(slug)->data(),
                                  Records::read<PlusStageData>(collected.stage));
}

QList<TierGift> SeasonGifts::giftsOfChest(const QString &slug) const
{
    return TierGift::ofChest(m_app.get<PlusCalendar2>().calendar(slug)->data());
}

QVariantList SeasonGifts::allRewards(const QVariant &response) const
{
    const auto value = plainParameter(response);
    const auto json = value.metaType() == QMetaType::fromType<Json>()
        ? value.value<Json>()
        : Json::parse(QJsonDocument::fromVariant(value).toJson(QJsonDocument::Compact));
    const auto data = json["data"] ? json["data"] : json["Data"];
    return m_app.get<RewardHelper>().toRewards(Records::readList<SerializedReward>(data));
}

bool SeasonGifts::isCounted(const QVariant &reward) const
{
    const auto key = reward.value<Reward>().key;
    return key != u"cosmetic" && key != u"pluscalendar2chest";
}

QString SeasonGifts::amountOf(const QVariant &value, bool full) const
{
    const auto text = [this](const QString &key, const QVariantMap &parameters = {}) {
        return m_app.get<LocalizationManager>().translated(key, parameters);
    };
    const auto reward = value.value<Reward>();
    if (reward.key.isEmpty())
        return {};
    if (reward.key == u"chips")
        return full ? reward.amountText : reward.amountShort;
    if (reward.key == u"cosmetic")
        return u"1 "_s + text(u"pluscalendar2.exclusive_avatar"_s);
    if (reward.key == u"pluscalendar2chest")
        return text(u"pluscalendar2.overload_chest"_s);
    if (reward.amount == 0)
        return {};
    if (!full)
        return u"%1x"_s.arg(reward.amount);
    if (reward.key == u"freespins")
        return u"%1 %2"_s.arg(reward.amount).arg(text(u"pluscalendar2.spins"_s, {{u"count"_s, reward.amount}}));
    const auto plain = reward.amountPlain(); // of packs how many there are
    const bool hasUnit = std::ranges::any_of(plain, [](QChar c) { return c.isLetter(); });
    return hasUnit ? plain : QString::number(reward.amount);
}

QString SeasonGifts::nameOf(const QVariant &value) const
{
    const auto reward = value.value<Reward>();
    const auto *game = reward.key == u"freespins" ? m_app.get<GamesManager>().game(reward.kind()) : nullptr;
    return game ? u"%1: %2"_s.arg(reward.countedName, game->title) : reward.countedName;
}

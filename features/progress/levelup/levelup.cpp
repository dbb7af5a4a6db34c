#include "levelup.h"

#include "app/push/coreparsers.h"
#include "app/session/session.h"
#include "assets/assetmanager.h"
#include "features/progress/levelroadmap/levelroadmap.h"
#include "features/status/loyalty/loyalty.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/sceneparameter.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;

static const auto party = u"levelup/scenes/levelup"_s;
static const auto lastParty = u"levelup/scenes/maxlevel"_s;

static QList<LevelUpReward> cardsIn(const QVariant &rewards)
{
    const auto list = plainParameter(rewards);
    QList<LevelUpReward> cards;
    if (list.metaType() == QMetaType::fromType<QString>())
        return cards;
    for (const auto &card : list.value<QVariantList>())
        cards += recordIn<LevelUpReward>(card);
    return cards;
}

LevelUp::LevelUp(App &app) : m_app(app)
{
    connect(&app.get<CoreParsers>(), &CoreParsers::levelUp, this, &LevelUp::reach);
    connect(&app.get<ScenesManager>(), &ScenesManager::sceneActivated, this, [this](const QString &address) {
        if (address != party && address != lastParty)
            return;
        m_level = 0;
        m_rewards.clear();
    });
}

/// Amounts that are paid are added up. Every other line states a new value, such as the highest bet, and replaces the
/// earlier one.
static QList<LevelUpReward> together(QList<LevelUpReward> earlier, const QList<LevelUpReward> &now)
{
    static const QStringList paid{u"chips"_s, u"joker"_s, u"jackpotjoker"_s};
    QList<LevelUpReward> more; // collected apart, because a level may name the same thing twice and both lines stay
    for (auto reward : now) {
        const auto known = std::ranges::find_if(earlier, [&](const LevelUpReward &one) {
            return one.type == reward.type && one.slug.compare(reward.slug, Qt::CaseInsensitive) == 0;
        });
        if (known != earlier.end()) {
            if (paid.contains(reward.slug.toLower()))
                reward.amount += known->amount;
            earlier.erase(known);
        }
        more += reward;
    }
    return more + earlier;
}

/// Levels that come while their party has to wait have one together.
void LevelUp::reach(int level, const QList<LevelUpReward> &rewards)
{
    m_rewards = together(m_rewards, rewards);
    // taken now: the round may also raise the status, whose new bonus counts from the next level on
    m_bonus = loyaltyBonus();
    if (m_first == 0)
        m_first = level;
    m_level = level;
    // from the event loop: the message that brings the level tells of its round only now
    QMetaObject::invokeMethod(this, &LevelUp::celebrate, Qt::QueuedConnection);
}

void LevelUp::celebrate()
{
    if (m_level == 0)
        return;
    auto &scenes = m_app.get<ScenesManager>();
    for (const auto &address : {party, lastParty})
        scenes.dropQueued(address);
    scenes.queuePopupScene(
        m_app.get<UserData>().isMaxLevel() ? lastParty : party, Occasion::News,
        {{u"level"_s, m_level}, {u"bonus"_s, m_bonus}, {u"rewardParams"_s, QVariant::fromValue(m_rewards)}});
}

QList<LevelRewardLine> LevelUp::lines(const QVariant &rewards)
{
    QList<LevelRewardLine> lines;
    for (const auto &card : cardsIn(rewards)) {
        lines += LevelRewardLine::of(card);
        lines.last().difference.clear(); // how much more it is doesn't matter at a party
    }
    return lines;
}

QVariantList LevelUp::prizes(const QVariant &rewards) const
{
    const auto &texts = m_app.get<LocalizationManager>();
    QVariantList prizes;
    for (const auto &card : cardsIn(rewards)) {
        auto prize = m_app.get<RewardHelper>().toReward(card);
        const bool isFeature = card.type == LevelUpReward::Type::Feature;
        if (isFeature || !texts.keyExists(u"rewards."_s + prize.key)) { // no reward, but what the level opens or raises
            const auto icon = u"levelup/icons/lvlup_stat_icon_"_s + card.slug;
            prize.image = m_app.get<AssetManager>().doesAddressableExist(icon) ? icon : u"icons/star"_s;
            prize.name = prize.countedName = texts.named(u"levelup."_s + card.slug, card.slug);
            if (isFeature)
                prize.amountText = prize.amountShort = texts.translated(u"levelup.newFeature"_s);
            prize.source = {}; // which a card would tell by the words of rewards
        }
        prizes += QVariant::fromValue(prize);
    }
    return prizes;
}

bool LevelUp::countChips(NumberTicker *ticker, const QVariant &rewards)
{
    const auto cards = cardsIn(rewards);
    const auto chips = std::ranges::find_if(
        cards, [](const LevelUpReward &card) { return card.slug.compare(u"chips"_s, Qt::CaseInsensitive) == 0; });
    if (chips == cards.end())
        return false;
    ticker->run(0, chips->amount);
    return true;
}

QString LevelUp::loyaltyBonus() const
{
    const auto benefits = m_app.get<Loyalty>().benefits();
    const auto chips = std::ranges::find(benefits, u"extrachips"_s, &LoyaltyBenefit::type);
    return chips != benefits.end() && chips->isGranted() ? chips->percentText() : QString();
}

void LevelUp::finish()
{
    m_app.get<LevelRoadmap>().onLevelUpCheck(std::exchange(m_first, 0));
    m_app.get<Session>().reload();
}

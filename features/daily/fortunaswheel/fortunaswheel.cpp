#include "fortunaswheel.h"

#include "app/start/config.h"
#include "assets/assetmanager.h"
#include "foundation/log.h"
#include "framework/features/featurelist.h"
#include "framework/features/linereturned.h"
#include "framework/features/offers.h"
#include "framework/features/settle.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto inventoryScene = u"fortunaswheel/scenes/mainscene"_s;
static const auto wheelScene = u"fortunaswheel/scenes/wheelscene"_s;
static const auto rewardScene = u"fortunaswheel/scenes/rewardscene"_s;
static const auto tokenShop = u"premiumshop"_s;
static const auto firstStartKey = u"fortunas-wheel.featureEverStarted"_s; // in spite of its name, true until then

static QList<Json::Member> fieldsOf(const FortunaCredit &credit)
{
    return {{"type", credit.typeName()}, {"rarity", credit.rarityName()}};
}

static std::optional<SerializedReward> rewardIn(const Json &json)
{
    const auto reward = json.isObject() ? Records::read<SerializedReward>(json) : SerializedReward();
    return reward.type.isEmpty() ? std::nullopt : std::optional(reward);
}

static QVariantList forQml(const QList<Reward> &rewards)
{
    QVariantList all;
    for (const auto &reward : rewards)
        all += QVariant::fromValue(reward);
    return all;
}

FortunasWheel::FortunasWheel(App &app) : BaseFeature(app, u"fortunas-wheel"_s)
{
    audio()->keepSwitch(u"fortunas-wheel.sound-enabled"_s);
    onLineReturned(app, this, [this] { start(loadStatus()); });
}

QCoro::Task<bool> FortunasWheel::initialize()
{
    on(u"_user_fortunas-wheel"_s, [this](const Json &payload) {
        if (const auto credit = FortunaCredit::from(payload["payload"]))
            setSpins(*credit);
    });
    return loadStatus();
}

QList<Teaser> FortunasWheel::teasers() const
{
    return {{.type = Teaser::Type::Feature, .view = u"fortunaswheel/teaser/feature teaser"_s},
            {.type = Teaser::Type::Bar, .view = u"fortunaswheel/teaser/bar teaser"_s}};
}

void FortunasWheel::handleReward(QString &key, SerializedReward &) const
{
    if (key == u"token" || key == u"fortunaswheeltoken")
        key = u"fortunas-wheel-token"_s;
    else if (key == u"ticket" || key == u"fortunaswheelticket")
        key = u"fortunas-wheel-ticket"_s;
}

RewardLook FortunasWheel::rewardLook(const SerializedReward &reward) const
{
    const auto &type = reward.type;
    if (type != u"fortunas-wheel-token" && type != u"fortunas-wheel-ticket")
        return {};
    return {.nameKey = u"fortunas-wheel.%1_%2"_s.arg(type.section(u'-', -1), reward.subType),
            .image = u"rewards/%1-%2"_s.arg(type, reward.subType)};
}

QCoro::Task<bool> FortunasWheel::loadStatus()
{
    const auto answer = co_await read<Json>({"fortunas-wheel/status"});
    if (!answer || !answer.value["items"])
        co_return false;
    setData(answer.value);
    co_return true;
}

QCoro::Task<Outcome> FortunasWheel::book(Endpoint endpoint, QList<Json::Member> fields, std::function<bool()> isBooked)
{
    auto answer = co_await ask<Json>(std::move(endpoint), std::move(fields));
    if (answer && !answer.value["items"])
        answer.fail(u"The credits are missing"_s);
    takeState(answer, [&] { setData(answer.value); });
    co_return co_await settle(answer, [this] { return loadStatus(); }, std::move(isBooked));
}

void FortunasWheel::setData(const Json &data)
{
    m_inventory.clear();
    for (const auto &item : data["items"]) {
        const auto credit = FortunaCredit::from(item);
        if (credit && std::ranges::find(m_inventory, credit->key(), &FortunaCredit::key) == m_inventory.end())
            m_inventory += *credit;
    }
    if (data["config"].isObject()) {
        m_rewardGroups.clear();
        for (const auto &group : data["config"]["rewardGroups"]) {
            if (const auto credit = FortunaCredit::from(group); credit && !m_rewardGroups.contains(credit->key()))
                m_rewardGroups.insert(credit->key(), Records::read<FortunaRewardGroup>(group));
        }
    }
    m_openReward = rewardIn(data["reward"]);
    setDirty();
}

void FortunasWheel::setSpins(const FortunaCredit &credit)
{
    const auto held = std::ranges::find(m_inventory, credit.key(), &FortunaCredit::key);
    if (held != m_inventory.end())
        held->amount = credit.amount;
    else
        m_inventory += credit;
    setDirty();
}

QList<FortunaCredit> FortunasWheel::creditsOf(FortunaCredit::CreditType type) const
{
    auto credits = m_inventory;
    credits.removeIf([type](const FortunaCredit &credit) { return credit.type != type; });
    return credits;
}

int FortunasWheel::creditCount() const
{
    int count = 0;
    for (const auto &credit : m_inventory)
        count += qBound(0, credit.amount, 1'000'000);
    return count;
}

FortunaCredit FortunasWheel::selected() const
{
    auto found = std::ranges::find(m_inventory, m_lastSelectedItem, &FortunaCredit::key);
    if (found == m_inventory.end())
        found = std::ranges::find_if(m_inventory, [](const FortunaCredit &credit) { return credit.amount > 0; });
    return found != m_inventory.end() ? *found : m_inventory.value(0);
}

void FortunasWheel::select(const QString &key)
{
    if (!isEmpty() && std::exchange(m_lastSelectedItem, key) != key)
        setDirty();
}

/// False when the shop is still locked, or there is no offer to lead to.
bool FortunasWheel::canBuy() const
{
    if (selected().type == FortunaCredit::CreditType::Ticket) {
        const auto *shop = app().get<FeatureList>().find(tokenShop);
        return shop && shop->isActive();
    }
    return !m_rewardGroups.value(selected().key()).offerSlug.isEmpty()
        && (app().get<Config>().platform() != Config::Platform::IOS || selected().key() != u"token/r7");
}

FortunaCredit FortunasWheel::credit(const QString &type, const QString &rarity)
{
    return FortunaCredit::named(type, rarity).value_or(FortunaCredit());
}

Reward FortunasWheel::withWheelPicture(Reward reward) const
{
    const auto address = wheelRewardAddress(reward);
    if (app().get<AssetManager>().doesAddressableExist(address, Asset::Type::Picture))
        reward.image = address;
    return reward;
}

QList<Reward> FortunasWheel::poolOf(const FortunaCredit &credit) const
{
    QList<Reward> pool;
    for (const auto group = m_rewardGroups.value(credit.key()); const auto &reward : group.rewards)
        pool += withWheelPicture(app().get<RewardHelper>().toReward(reward));
    return pool;
}

QVariantList FortunasWheel::potentialRewards(const FortunaCredit &credit) const
{
    return forQml(poolOf(credit));
}

QVariantMap FortunasWheel::drumFields(const FortunaCredit &credit, const QVariant &reward) const
{
    const auto prize = app().get<RewardHelper>().of(reward).value(0).value<Reward>();
    const auto fields = DrumFields::of(poolOf(credit), withWheelPicture(prize));
    return {{u"prizes"_s, forQml(fields.prizes)}, {u"winning"_s, fields.winning}};
}

QVariantList FortunasWheel::openReward() const
{
    return m_openReward ? forQml({withWheelPicture(app().get<RewardHelper>().toReward(*m_openReward))})
                        : QVariantList();
}

void FortunasWheel::openMainScene(const QStringList &)
{
    if (!isActive())
        return;
    scenes().showOverlayScene(inventoryScene);
    if (Preferences::get(firstStartKey, true)) {
        scenes().showPopupScene(u"fortunaswheel/scenes/helpscene"_s);
        Preferences::set(firstStartKey, false);
    }
}

void FortunasWheel::openRewardScene()
{
    if (hasOpenReward() && !scenes().isSceneOpen(rewardScene))
        scenes().showPopupScene(rewardScene);
}

void FortunasWheel::openPrizePoolScene()
{
    scenes().showPopupScene(u"fortunaswheel/scenes/rewardinfo"_s,
                            {{u"type"_s, selected().typeName()}, {u"rarity"_s, selected().rarityName()}});
}

void FortunasWheel::openTokenShopScene()
{
    if (selected().type == FortunaCredit::CreditType::Ticket)
        app().get<FeatureList>().open(tokenShop);
    else if (const auto slug = m_rewardGroups.value(selected().key()).offerSlug; !slug.isEmpty())
        app().get<OfferManager>().trigger({.slug = slug, .force = true, .wanted = true});
}

void FortunasWheel::blockOffersForAWhile()
{
    app().get<OfferManager>().blockOffersWithTimer(name(), 20s);
}

void FortunasWheel::setOffersBlocked(bool blocked)
{
    auto &offers = app().get<OfferManager>();
    const auto drum = name() + u" drum"_s; // a second hold: the inventory's ends by itself
    if (blocked)
        offers.blockOffers(drum);
    else
        offers.unblockOffers(drum);
}

void FortunasWheel::openSelected()
{
    if (hasOpenReward())
        openRewardScene();
    else if (selected().hasEarnedFree())
        m_opening->run(&FortunasWheel::claimFree, this, selected());
    else if (canSpin() && !m_spinning->isBusy()) // else it would show a prize before the last one's
        m_opening->run(&FortunasWheel::peek, this, selected());
}

QCoro::Task<Outcome> FortunasWheel::peek(FortunaCredit credit)
{
    const auto answer = co_await ask<Json>({"fortunas-wheel/peek"}, fieldsOf(credit));
    const auto reward = answer ? rewardIn(answer.value["nextReward"]) : std::nullopt;
    if (!reward) {
        Log::error(u"PeekRequest didn't return any Reward!"_s);
        co_return false;
    }
    co_return Outcome::leadsTo(wheelScene,
                               {{u"wheelType"_s, credit.typeName()},
                                {u"rarity"_s, credit.rarityName()},
                                {u"reward"_s, QVariant::fromValue(*reward)}});
}

QCoro::Task<Outcome> FortunasWheel::useCredit(FortunaCredit credit)
{
    const auto used = co_await book({"fortunas-wheel/use"}, fieldsOf(credit), [this] { return hasOpenReward(); });
    co_return isDone(used) && !hasOpenReward() ? Outcome(false) : used;
}

QCoro::Task<Outcome> FortunasWheel::claimFree(FortunaCredit credit)
{
    const auto isClaimed = [=, this] {
        const auto held = std::ranges::find(m_inventory, credit.key(), &FortunaCredit::key);
        return held != m_inventory.end() && !held->hasEarnedFree();
    };
    const auto claimed = co_await book({"fortunas-wheel/claim-free-item"}, fieldsOf(credit), isClaimed);
    if (!isDone(claimed))
        co_return claimed;
    Q_EMIT freeCreditClaimed(credit.next());
    co_return true;
}

QCoro::Task<Outcome> FortunasWheel::collectReward()
{
    const auto reward = m_openReward;
    if (reward) {
        const auto collected = co_await book({"fortunas-wheel/collect"}, {}, [this] { return !hasOpenReward(); });
        if (!isDone(collected))
            co_return collected;
    }
    // Without history, so that the way back from the inventory doesn't lead to the spun drum. Who has left the drum is
    // not called back.
    if (scenes().isSceneOpen(wheelScene))
        scenes().showOverlayScene(inventoryScene, {}, false);
    co_return reward ? Outcome(QList{*reward}) : Outcome(true);
}

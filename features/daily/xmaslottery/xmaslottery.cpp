#include "xmaslottery.h"

#include "app/player/format.h"
#include "app/start/config.h"
#include "foundation/log.h"
#include "framework/features/featurelist.h"
#include "framework/features/settle.h"
#include "framework/payment/paymentmanager.h"
#include "framework/scenes/sceneparameter.h"
#include "framework/scenes/shopscenes.h"
#include "records/avatardata.h"

#include <QDesktopServices>

using namespace Qt::StringLiterals;

static const auto mainScene = u"xmaslottery/scenes/mainscene"_s;
static const auto loseScene = u"xmaslottery/scenes/losescene"_s;

XmasLottery::XmasLottery(App &app) : BaseEvent(app, u"xmas-lottery"_s)
{
    addScreens({mainScene});
    connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, this, [this] {
        if (scenes().isSceneOpen(mainScene))
            start(loadTickets());
    });
}

bool XmasLottery::isEvent(const EventConfigResponseData &config) const
{
    return config.eventType == u"raffle-item" && config.subType == u"xmas23";
}

QList<Teaser> XmasLottery::teasers() const
{
    return {{.type = Teaser::Type::Lobby, .view = u"xmaslottery/teaser"_s},
            {.type = Teaser::Type::Feature, .view = u"xmaslottery/teaser"_s}};
}

QString XmasLottery::amountText() const
{
    return Format::toChipString(m_amount);
}

QCoro::Task<Reply> XmasLottery::loadTickets()
{
    const auto answer = co_await read<Json>({"raffle-item/get"});
    if (answer) {
        m_amount = answer.value["amount"].toInteger();
        setDirty();
    }
    co_return answer;
}

QCoro::Task<Outcome> XmasLottery::showTickets()
{
    const auto loaded = co_await loadTickets();
    if (loaded && !isActive())
        co_return Outcome::failed(u"div.event_over"_s);
    co_return loaded ? Outcome::leadsTo(mainScene) : loaded;
}

void XmasLottery::toTheShop()
{
    scenes().closeScene(mainScene);
    app().get<ShopScenes>().showShop();
}

void XmasLottery::openConditions() const
{
    QDesktopServices::openUrl(QUrl(app().get<Config>().serverSiteUrl() + u"/terms-and-conditions/suitcase-raffle"_s));
}

QList<RewardsGroupData> XmasLottery::consolationGroups(const QVariantList &given) const
{
    auto groups = app().get<UserActions>().actionResponse().selectableRewards;
    for (const auto &group : given)
        groups += recordIn<RewardsGroupData>(group);
    groups.removeIf([](const RewardsGroupData &group) { return group.rewards.isEmpty(); });
    if (groups.isEmpty())
        Log::error(u"Cannot open LoseScene because rewardGroups is null or empty"_s);
    return groups;
}

static AvatarCosmeticData cosmeticOf(const SerializedReward &reward)
{
    using Group = AvatarCosmeticData::GroupType;
    const auto group = reward.subType == u"hat" ? Group::Hat
        : reward.subType == u"frame"            ? Group::Frame
        : reward.subType == u"effect"           ? Group::Effect
                                                : Group::None;
    return {.itemSlug = reward.slug.isEmpty() ? reward.data : reward.slug, .group = group, .status = u"active"_s};
}

QVariant XmasLottery::avatarOf(const QVariant &parameter)
{
    const auto group = recordIn<RewardsGroupData>(parameter);
    AvatarData avatar;
    for (const auto &reward : group.rewards) {
        if (reward.type == u"avatar")
            avatar.avatarUrl = reward.data;
        else if (reward.type == u"cosmetic")
            avatar.cosmetics += cosmeticOf(reward);
    }
    return QVariant::fromValue(avatar);
}

QCoro::Task<Outcome> XmasLottery::collectGroup(RewardsGroupData group)
{
    Log::print(u"Collecting group: %1"_s.arg(group.id));
    const auto performed = co_await app().get<UserActions>().sendPerformRequest(UserAction::Xmas23, group.id);
    if (!isDone(performed))
        co_return performed;
    scenes().closeScene(loseScene);
    co_return Outcome::presents(u"xmaslottery/scenes/equipcosmeticsscene"_s,
                                {{u"collected"_s, QVariant::fromValue(group)}});
}

void XmasLottery::openProfileAtCosmetics()
{
    app().get<FeatureList>().open(u"profile"_s, {u"Avatar"_s});
}

void XmasLottery::endWin()
{
    app().get<UserActions>().reloadTeasers();
}

#include "profile.h"

#include "app/player/userdata.h"
#include "framework/features/featurelist.h"
#include "framework/features/offers.h"
#include "framework/scenes/scene.h"

#include <QClipboard>
#include <QGuiApplication>

using namespace Qt::StringLiterals;

static const auto profileAddress = u"profile/v2/scenes/profilev2"_s;

Profile::Profile(App &app) : BaseFeature(app, u"profile"_s)
{
    connect(&app.get<UserData>(), &UserData::updated, this, &Profile::setDirty);
    connect(m_upload, &AvatarImageUpload::imageUploaded, m_room, &DressingRoom::takeUpload);
    connect(&scenes(), &ScenesManager::sceneRemoved, this, &Profile::afterScene);
}

void Profile::openMainScene(const QStringList &parameters)
{
    const auto view = parameters.value(0).isEmpty() ? u"Profile"_s : parameters.first();
    m_leftAt.reset();
    scenes().showOverlayScene(profileAddress, {{u"startView"_s, view}});
}

void Profile::handleReward(QString &key, SerializedReward &reward) const
{
    if (key == u"cosmeticitem" || key == u"cosmetic-item")
        key = u"cosmetic"_s;
    if (key != u"cosmetic")
        return;
    reward.amount = reward.amountText = u"1"_s;
    if (!reward.slug.isEmpty())
        reward.data = reward.slug;
    else
        reward.slug = reward.data;
    if (reward.data.isEmpty())
        reward.data = reward.subType;
    reward.subType = u"frame"_s;
}

RewardLook Profile::rewardLook(const SerializedReward &reward) const
{
    if (reward.type == u"cosmetic")
        return {.nameKey = u"rewards.cosmetic-frame"_s, .extension = u"rewards/cosmetic reward icon extension"_s};
    return {.extension = reward.type == u"avatar" ? u"rewards/avatar reward extension"_s : QString()};
}

int Profile::viewNamed(const QString &name)
{
    const QStringList views{u"profile"_s, u"avatar"_s, u"account"_s, u"personal"_s};
    return std::max(0, int(views.indexOf(name.toLower())));
}

void Profile::enterProfile()
{
    app().get<OfferManager>().blockOffers(name());
    if (!std::exchange(m_leftAt, {}))
        m_room->showFirstList();
    m_room->load();
    m_personal->load();
}

void Profile::leaveProfile(int view)
{
    if (const auto *next = scenes().currentOverlay(); next && !next->isClosing())
        m_leftAt = view;
}

void Profile::afterScene()
{
    if (!scenes().isSceneOpen(profileAddress))
        app().get<OfferManager>().unblockOffers(name());
    if (!scenes().isOverlayVisible())
        m_leftAt.reset();
}

void Profile::enterWardrobe()
{
    m_wardrobe->load();
    app().get<OfferManager>().trigger({.zone = u"profile"_s, .action = u"open"_s});
}

void Profile::copyUserId() const
{
    QGuiApplication::clipboard()->setText(app().get<UserData>().id());
}

void Profile::openFeature(const QString &name) const
{
    app().get<FeatureList>().open(name, {});
}

QList<LevelRewardLine> Profile::levelRewards() const
{
    QList<LevelRewardLine> lines;
    for (const auto &card : app().get<UserData>().levelRewardCards())
        lines += LevelRewardLine::of(card);
    return lines;
}

QList<PlacedView> Profile::views() const
{
    return {{.place = u"lobby top bar"_s, .view = u"profile/wardrobe button"_s}};
}

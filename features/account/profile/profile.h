#pragma once

#include "avatarimageupload.h"
#include "dressingroom.h"
#include "framework/features/feature.h"
#include "levelrewardline.h"
#include "personaldata.h"
#include "profiletoasts.h"
#include "wardrobe.h"

/// The player's own screens: the profile with its four views, and the wardrobe, which is the older one.
class Profile : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(Profile)
    Q_PROPERTY(QList<LevelRewardLine> levelRewards READ levelRewards NOTIFY updated)
    Q_PROPERTY(ProfileToasts *toasts MEMBER m_toasts CONSTANT)
    Q_PROPERTY(PersonalData *personal READ personal CONSTANT)
    Q_PROPERTY(DressingRoom *room MEMBER m_room CONSTANT)
    Q_PROPERTY(Wardrobe *wardrobe MEMBER m_wardrobe CONSTANT)
    Q_PROPERTY(AvatarImageUpload *upload READ upload CONSTANT)

public:
    explicit Profile(App &app);

    /// The first parameter names the view: "Profile", "Avatar", "Account" or "Personal".
    void openMainScene(const QStringList &parameters = {}) override;
    void handleReward(QString &key, SerializedReward &reward) const override;
    RewardLook rewardLook(const SerializedReward &reward) const override;
    /// Its place in the menu. Any case will do; what names no view means the first.
    static int viewNamed(const QString &name);
    /// The one of that name, unless the player comes back from a screen that they went to from another view.
    Q_INVOKABLE int firstView(const QString &name) const { return m_leftAt.value_or(viewNamed(name)); }

    /// The screens say when they come and go.
    Q_INVOKABLE void enterProfile();
    Q_INVOKABLE void leaveProfile(int view);
    Q_INVOKABLE void enterWardrobe();

    Q_INVOKABLE void copyUserId() const;
    Q_INVOKABLE void openFeature(const QString &name) const;

    QList<LevelRewardLine> levelRewards() const;
    PersonalData *personal() const { return m_personal; }
    AvatarImageUpload *upload() const { return m_upload; }

protected:
    QList<PlacedView> views() const override;

private:
    void afterScene();

    std::optional<int> m_leftAt; // while another screen stands in its place
    ProfileToasts *const m_toasts = new ProfileToasts(app(), this);
    Cosmetics *const m_cosmetics = new Cosmetics(app(), *m_toasts, this);
    PersonalData *const m_personal = new PersonalData(app(), *m_toasts, this);
    DressingRoom *const m_room = new DressingRoom(app(), *m_cosmetics, *m_toasts, this);
    Wardrobe *const m_wardrobe = new Wardrobe(app(), *m_cosmetics, this);
    AvatarImageUpload *const m_upload = new AvatarImageUpload(app(), *m_toasts, this);
};

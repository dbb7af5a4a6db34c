#include "dressingroom.h"

#include "app/player/userdata.h"
#include "foundation/log.h"
#include "framework/scenes/scenesmanager.h"
#include "profiletoasts.h"

using namespace Qt::StringLiterals;

DressingRoom::DressingRoom(App &app, Cosmetics &cosmetics, ProfileToasts &toasts, QObject *parent)
    : QObject(parent), m_app(app), m_cosmetics(cosmetics), m_toasts(toasts)
{
    connect(&cosmetics, &Cosmetics::changed, this, &DressingRoom::changed);
    connect(this, &DressingRoom::listChosen, this, &DressingRoom::changed);
    connect(&app.get<UserData>(), &UserData::avatarChanged, this, &DressingRoom::changed);
}

void DressingRoom::showFirstList()
{
    m_tab = 0;
    m_filter = {};
    Q_EMIT listChosen();
}

void DressingRoom::takeUpload()
{
    for (auto &picture : m_pictures)
        picture.active = false;
    Q_EMIT changed();
    start(loadPictures());
}

QCoro::Task<bool> DressingRoom::fetch()
{
    if (!co_await m_cosmetics.load())
        co_return false;
    co_return co_await loadPictures();
}

QCoro::Task<bool> DressingRoom::loadPictures()
{
    const auto answer = co_await m_app.get<ApiManager>().ask<QList<ProfilePicture>>(
        {.path = "user/getAvatars", .force = true, .at = "Avatars"});
    if (!answer) {
        Log::warning(u"Get Avatars Error: "_s + answer.error.message);
        co_return false;
    }
    m_pictures = *answer;
    Q_EMIT changed();
    co_return true;
}

void DressingRoom::setShowsMine(bool shows)
{
    m_filter.mine = shows;
    Q_EMIT listChosen();
}

void DressingRoom::setShowsForSale(bool shows)
{
    m_filter.forSale = shows;
    Q_EMIT listChosen();
}

Outfit::Group DressingRoom::group() const
{
    using enum AvatarCosmeticData::GroupType;
    return QList{Profile, Hat, Frame, Effect}.value(m_tab, Profile);
}

ProfilePicture DressingRoom::picture() const
{
    for (const auto &picture : m_pictures) {
        if (m_wantedPicture.isEmpty() ? picture.active : picture.id == m_wantedPicture)
            return picture;
    }
    return {.id = {}, .big = m_app.get<UserData>().avatar()};
}

QList<RackItem> DressingRoom::items() const
{
    const auto kind = RackItem::kindOf(group());
    QList<RackItem> items;
    if (group() != Outfit::Group::Profile) {
        items.append({.key = {}, .kind = kind, .chosen = !outfit().has(group())});
        items += RackItem::of(m_cosmetics.catalog(), outfit(), [this](const auto &item) {
            return item.group == group() && m_filter.shows(item.isPurchased());
        });
    } else if (m_filter.shows(true)) {
        const auto chosen = picture().id;
        for (const auto &one : m_pictures) {
            if (one.id.isEmpty()) // can't be chosen
                continue;
            const int number = int(items.size()) + 1;
            items.append(
                {.key = one.id, .kind = kind, .number = number, .picture = one.big, .chosen = one.id == chosen});
        }
    }
    return items;
}

void DressingRoom::tap(const QString &key)
{
    if (m_dressing->isBusy())
        return;
    if (group() == Outfit::Group::Profile)
        choosePicture(key);
    else if (const auto item = m_cosmetics.bySlug(key))
        m_dressing->run(&DressingRoom::choose, this, *item);
    else if (outfit().has(group()))
        m_dressing->run(&DressingRoom::wear, this, outfit().without(group()));
}

void DressingRoom::choosePicture(const QString &id)
{
    if (id.isEmpty() || id == picture().id)
        return;
    if (std::exchange(m_wantedPicture, id).isEmpty())
        start(sendPicture());
    Q_EMIT changed();
    Q_EMIT putOn(u"picture"_s);
}

/// One request at a time, so that the last tap wins.
QCoro::Task<> DressingRoom::sendPicture()
{
    for (QString sent; sent != m_wantedPicture;) {
        sent = m_wantedPicture;
        const auto answer = co_await m_app.get<ApiManager>().ask<QList<ProfilePicture>>(
            {.path = "user/setAvatar", .at = "Avatars"}, {{"id", sent}});
        if (!answer || answer->isEmpty()) {
            Log::warning(u"Failed to update -> Avatar image, error: "_s + answer.error.message);
            m_toasts.showFailure(u"profile.wear_failed"_s);
            continue;
        }
        m_pictures = *answer;
        if (const auto active = std::ranges::find(*answer, true, &ProfilePicture::active); active != answer->end())
            m_app.get<UserData>().setAvatar(active->big);
    }
    m_wantedPicture.clear();
    Q_EMIT changed();
}

QCoro::Task<Outcome> DressingRoom::choose(AvatarCosmeticData item)
{
    if (!item.isPurchased()) {
        if (!co_await buy(item))
            co_return Outcome::cancelled();
        Q_EMIT bought();
    }
    const auto wanted = item.isPurchased() ? outfit().toggled(item) : outfit().with(item);
    if (wanted.has(item))
        Q_EMIT putOn(RackItem::kindOf(item.group));
    co_return co_await wear(wanted);
}

QCoro::Task<bool> DressingRoom::buy(AvatarCosmeticData item)
{
    if (m_app.get<UserData>().tryJokerBailout(item.jokerPrice()))
        co_return false;
    const QVariantMap cosmetic{{u"itemSlug"_s, item.itemSlug}, {u"group"_s, int(item.group)}};
    const auto confirmed = co_await m_app.get<ScenesManager>().ask(
        u"profile/v2/scenes/confirmpurchase"_s,
        {{u"picUrl"_s, picture().big}, {u"cosmetic"_s, cosmetic}, {u"priceJoker"_s, item.jokerPrice()}});
    if (!confirmed.toBool())
        co_return false;
    co_return co_await m_cosmetics.buy({item.itemSlug});
}

QCoro::Task<Outcome> DressingRoom::wear(Outfit outfit)
{
    m_wantedOutfit = outfit;
    const bool done = co_await m_cosmetics.wear(outfit);
    m_wantedOutfit.reset();
    Q_EMIT changed();
    co_return done ? Outcome(true) : Outcome::cancelled();
}

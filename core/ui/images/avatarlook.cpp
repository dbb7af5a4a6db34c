#include "avatarlook.h"

#include "app/app.h"
#include "app/player/userdata.h"
#include "app/start/config.h"

#include <QJsonDocument>

using namespace Qt::StringLiterals;

void AvatarLook::componentComplete()
{
    m_app = &App::of(qmlEngine(this));
    const auto &user = m_app->get<UserData>();
    connect(&user, &UserData::avatarChanged, this, &AvatarLook::update);
    connect(&user, &UserData::cosmeticChanged, this, &AvatarLook::update);
    update();
}

void AvatarLook::setPlayer(const QVariant &player)
{
    m_player = player.metaType() == QMetaType::fromType<QJSValue>() ? player.value<QJSValue>().toVariant() : player;
    if (m_app)
        update();
}

void AvatarLook::setOwn(bool own)
{
    m_own = own;
    if (m_app)
        update();
}

void AvatarLook::update()
{
    const auto before = std::exchange(m_data, {});
    const bool wasNobody = std::exchange(m_nobody, false);
    const auto &user = m_app->get<UserData>();
    const int divisionBefore = m_division;
    bool wearsOwn = false;
    if (m_player.metaType() == QMetaType::fromType<AvatarData>()) {
        m_data = m_player.value<AvatarData>();
    } else if (m_player.isValid() && !m_player.isNull()) {
        m_data = Records::read<AvatarData>(Json::parse(QJsonDocument::fromVariant(m_player).toJson()));
    } else {
        m_nobody = !m_own;
        wearsOwn = m_own;
    }
    // Among others, too, the player wears what he has just put on.
    if (wearsOwn || (!m_data.id.isEmpty() && m_data.id == user.id())) {
        m_data.avatarUrl = user.avatar();
        m_data.cosmetics = user.equippedCosmetics();
    }
    // The backend may say -1 for whoever is signed in.
    const bool isUser = m_data.division() < 0 || (m_data.id.isEmpty() && m_own);
    m_division = isUser ? user.division() : m_data.division();
    if (m_data != before || m_nobody != wasNobody || m_division != divisionBefore)
        Q_EMIT changed();
}

int AvatarLook::division() const
{
    return frame().isEmpty() ? m_division : 0;
}

QString AvatarLook::picture() const
{
    const auto &url = m_data.avatarUrl;
    if (url.isEmpty() || !m_app)
        return {};
    const auto &config = m_app->get<Config>();
    if (url.startsWith(u"http"_s))
        return config.secured(url);
    return config.webCdn() + (url.startsWith(u'/') ? url : u'/' + url);
}

QString AvatarLook::worn(AvatarCosmeticData::GroupType group) const
{
    QString slug;
    for (const auto &item : m_data.cosmetics) {
        if (item.group == group)
            slug = item.itemSlug;
    }
    return slug.isEmpty() ? QString() : u"avatar-cosmetics/"_s + slug;
}

#include "playerlinks.h"

#include "app/datamanager.h"
#include "framework/featurelist.h"
#include "framework/scenesmanager.h"
#include "services/isupportchat.h"
#include "services/kpimanager.h"

using namespace Qt::StringLiterals;

static const QString shopName = u"shopv2"_s;

PlayerLinks::PlayerLinks(App &app) : m_app(app), m_shop(app.get<FeatureList>().find(shopName))
{
    if (m_shop)
        connect(m_shop, &BaseFeature::updated, this, &PlayerLinks::shopChanged);
    if (!app.find<ISupportChat>())
        return;
    connect(&app.get<DataManager>(), &DataManager::heartbeatReceived, this, [this] { start(countMessages()); });
    start(countMessages());
}

bool PlayerLinks::canBuy() const
{
    return m_shop && m_shop->isActive();
}

void PlayerLinks::openShop()
{
    m_app.get<FeatureList>().open(shopName);
    m_app.get<KpiManager>().track(KpiManager::ShopButtonFirstClick);
}

void PlayerLinks::buyChips()
{
    m_app.get<FeatureList>().open(shopName, {u"chips"_s});
}

void PlayerLinks::buyJokers()
{
    m_app.get<FeatureList>().open(shopName, {u"joker"_s});
    m_app.get<KpiManager>().track(KpiManager::JokerButtonFirstClick);
}

void PlayerLinks::openProfile()
{
    m_app.get<KpiManager>().track(KpiManager::ProfileButtonFirstClick);
    if (!m_unread) {
        m_app.get<ScenesManager>().showOverlayScene(u"profile/v2/scenes/profilev2"_s);
        return;
    }
    setUnread(false);
    m_app.get<ISupportChat>().show();
}

QCoro::Task<> PlayerLinks::countMessages()
{
    const QPointer self(this);
    const int unread = co_await m_app.scope().wait(m_app.get<ISupportChat>().unreadCount());
    if (self)
        self->setUnread(unread > 0);
}

void PlayerLinks::setUnread(bool unread)
{
    if (std::exchange(m_unread, unread) != unread)
        Q_EMIT supportMessageChanged();
}

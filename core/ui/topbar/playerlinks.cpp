#include "playerlinks.h"

#include "app/player/datamanager.h"
#include "framework/features/featurelist.h"
#include "framework/scenes/shopscenes.h"
#include "services/isupportchat.h"
#include "services/kpimanager.h"

using namespace Qt::StringLiterals;

PlayerLinks::PlayerLinks(App &app) : m_app(app), m_shop(app.get<ShopScenes>().shop())
{
    if (m_shop)
        connect(m_shop, &BaseFeature::updated, this, &PlayerLinks::shopChanged);
    if (!app.find<ISupportChat>())
        return;
    connect(&app.get<DataManager>(), &DataManager::heartbeatReceived, this, [this] { start(countMessages()); });
    connect(&app.get<UserData>(), &UserData::updated, this, &PlayerLinks::canAskSupportChanged);
    start(countMessages());
}

bool PlayerLinks::canAskSupport() const
{
    return m_app.find<ISupportChat>() && !m_app.get<UserData>().supportBlock();
}

bool PlayerLinks::canBuy() const
{
    return m_app.get<ShopScenes>().isOpen();
}

void PlayerLinks::openShop()
{
    m_app.get<ShopScenes>().showShop();
    m_app.get<KpiManager>().track(KpiManager::ShopButtonFirstClick);
}

void PlayerLinks::buyChips()
{
    m_app.get<ShopScenes>().showShop(u"chips"_s);
}

void PlayerLinks::buyJokers()
{
    m_app.get<ShopScenes>().showShop(u"joker"_s);
    m_app.get<KpiManager>().track(KpiManager::JokerButtonFirstClick);
}

void PlayerLinks::openProfile()
{
    m_app.get<KpiManager>().track(KpiManager::ProfileButtonFirstClick);
    if (m_unread)
        askSupport();
    else if (auto *profile = m_app.get<FeatureList>().find(u"profile"_s))
        profile->openMainScene();
}

void PlayerLinks::askSupport()
{
    setUnread(false);
    m_app.get<ISupportChat>().show();
}

QCoro::Task<> PlayerLinks::countMessages()
{
    const QPointer self(this);
    const auto unread = co_await m_app.scope().wait(m_app.get<ISupportChat>().unreadCount());
    if (self && unread)
        self->setUnread(*unread > 0);
}

void PlayerLinks::setUnread(bool unread)
{
    if (std::exchange(m_unread, unread) != unread)
        Q_EMIT supportMessageChanged();
}

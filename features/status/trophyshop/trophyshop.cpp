#include "trophyshop.h"

#include "app/player/format.h"
#include "app/player/userdata.h"
#include "app/session/session.h"
#include "foundation/log.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/features/teaseractions.h"
#include "framework/rewards/rewards.h"
#include "services/kpimanager.h"

using namespace Qt::StringLiterals;

static const auto shopScene = u"premiumshop/trophyshop"_s;

TrophyShop::TrophyShop(App &app) : BaseFeature(app, u"premiumshop"_s)
{
    onLineReturned(app, this, [this] { start(loadWallet()); });
    app.get<TeaserActions>().add(u"open_trophyshop_goto"_s, [this](const QStringList &words) {
        scenes().showOverlayScene(shopScene, {{u"goto"_s, words[0]}}, false);
    });
}

QCoro::Task<bool> TrophyShop::initialize()
{
    on(u"_user_premiumshop"_s, [this](const Json &payload) { parseMessage(payload); });
    co_return co_await loadWallet();
}

QList<Teaser> TrophyShop::teasers() const
{
    return {{.type = Teaser::Type::Feature, .view = u"premiumshop/teaser"_s},
            {.type = Teaser::Type::Bar, .view = u"premiumshop/bar icon"_s}};
}

QString TrophyShop::walletText() const
{
    return Format::toChipString(m_wallet);
}

QString TrophyShop::gemsWalletText() const
{
    return Format::toChipString(m_gemsWallet);
}

void TrophyShop::setWallet(qint64 trophies)
{
    m_wallet = trophies;
    setDirty();
}

void TrophyShop::setGemsWallet(qint64 gems)
{
    m_gemsWallet = gems;
    setDirty();
}

QCoro::Task<bool> TrophyShop::loadWallet()
{
    const auto answer = co_await read<Json>({.path = "premiumshop/userinit", .at = ""});
    if (!answer)
        co_return false;
    const auto wallet = answer.value["payload"]["wallet"];
    setWallet(wallet["amount"].toInteger());
    setGemsWallet(gemsIn(wallet).toInteger());
    co_return true;
}

void TrophyShop::parseMessage(const Json &payload)
{
    const auto wallet = payload["wallet"];
    if (!wallet)
        return;
    if (!wallet.isObject()) {
        Log::error(u"TrophyShop Socket Message - Parse Error!"_s, "premiumshop");
        return;
    }
    setWallet(wallet["amount"].toInteger(m_wallet));
    setGemsWallet(gemsIn(wallet).toInteger(m_gemsWallet));
}

void TrophyShop::openMainScene(const QStringList &parameters)
{
    if (app().get<UserData>().level() < activateLevel())
        return;
    QVariantMap parameter;
    if (!parameters.isEmpty())
        parameter[u"goto"_s] = parameters.first();
    scenes().showOverlayScene(shopScene, parameter);
}

void TrophyShop::openFromBar()
{
    openMainScene({});
    app().get<KpiManager>().track(KpiManager::TrophyButtonFirstClick);
}

void TrophyShop::handleReward(QString &key, SerializedReward &) const
{
    if (key == u"secondarycurrency")
        key = u"premiumshopcurrency"_s;
}

void TrophyShop::beginVisit()
{
    requestWallet();
    m_items->replace(&TrophyShop::loadItems, this);
}

QCoro::Task<bool> TrophyShop::loadItems()
{
    const bool came = co_await fetch(m_assortment);
    setDirty();
    co_return came;
}

QCoro::Task<bool> TrophyShop::fetch(TrophyAssortment &goods)
{
    const auto answer = co_await read<Json>({.path = "premiumshop/items", .at = "payload"});
    if (answer)
        goods = TrophyAssortment::read(answer.value);
    co_return bool(answer);
}

static int countBought(TrophyAssortment &goods, int id)
{
    const auto *item = goods.find(id);
    return item ? item->amountBought : 0;
}

/// Whether it was bought after all. Else the card stays where the player looks at it.
QCoro::Task<bool> TrophyShop::lookFor(int id, int before)
{
    TrophyAssortment goods;
    if (!co_await fetch(goods))
        co_return false;
    if (countBought(goods, id) > before) {
        requestWallet();
        m_assortment = goods;
        setDirty();
        Q_EMIT itemBought(id);
    }
    co_return true;
}

QCoro::Task<Outcome> TrophyShop::bookItem(int id)
{
    const int before = countBought(m_assortment, id);
    const auto answer = co_await ask<Json>(
        {.path = "premiumshop/bookItem", .handleBadConnection = false, .at = "payload"}, {{"itemId", id}});
    if (!answer) {
        requestWallet(); // the refusal may mean that our balance is out of date
        if (m_assortment.end <= now())
            co_return Outcome::failed(u"premiumshop.ended"_s);
        if (isRefused(answer))
            co_return answer;
        co_return co_await settle(
            answer, [=, this] { return lookFor(id, before); },
            [=, this] { return countBought(m_assortment, id) > before; });
    }
    if (const auto trophies = answer.value["wallet"]["amount"].toInteger(-1); answer.isNews() && trophies >= 0)
        setWallet(trophies);
    else
        requestWallet();
    if (auto *item = m_assortment.find(id)) {
        item->amountBought = int(answer.value["boughtItem"]["bought"].toInteger(item->amountBought + 1LL));
        if (keyOf(*item).contains(u"matchthree"))
            app().get<Session>().reload();
    }
    setDirty();
    Q_EMIT itemBought(id);
    co_return true;
}

int TrophyShop::columnOf(const QString &slug) const
{
    if (slug.isEmpty())
        return -1;
    for (const auto &shelf : m_assortment.shelves) {
        for (int column = 0; column < shelf.size(); ++column) {
            if (keyOf(shelf[column]) == slug.toLower())
                return column;
        }
    }
    Log::print(u"Item with slug '%1' was not found in the list."_s.arg(slug.toLower()), "premiumshop");
    return -1;
}

QList<TrophyItem> TrophyShop::priced(QList<TrophyItem> items) const
{
    for (auto &item : items)
        item.tooDear = item.prize > m_wallet;
    return items;
}

QString TrophyShop::keyOf(const TrophyItem &item) const
{
    return app().get<RewardHelper>().toReward(item.rewards.first()).key;
}

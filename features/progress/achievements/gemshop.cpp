#include "gemshop.h"

#include "achievements.h"
#include "app/backend/serverclock.h"
#include "app/session/session.h"
#include "features/slots/goldenslot/goldenslot.h"
#include "features/status/trophyshop/trophyshop.h"
#include "framework/features/settle.h"
#include "framework/games/clusters.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

GemShop::GemShop(App &app, QObject *parent) : QObject(parent), m_app(app), m_buying(new Action(app, this))
{
    connect(&app.get<TrophyShop>(), &TrophyShop::updated, this, &GemShop::changed);
}

void GemShop::enter()
{
    m_open = true;
    renew();
}

void GemShop::leave()
{
    m_open = false;
    if (!std::exchange(m_hasSold, false))
        return;
    m_app.get<Session>().reload();
    start(m_app.get<Clusters>().reload());
    start(m_app.get<GoldenSlot>().reload());
}

void GemShop::askForGems()
{
    if (auto &trophyShop = m_app.get<TrophyShop>(); !trophyShop.isActive())
        trophyShop.requestWallet();
}

QList<TrophyItem> GemShop::items() const
{
    auto items = m_items;
    for (auto &item : items) {
        item.tooDear = item.prize > m_app.get<TrophyShop>().gemsWallet();
        item.rankTooLow = item.requirements.achievementRank > m_rank;
    }
    return items;
}

void GemShop::setRank(int rank)
{
    m_rank = rank;
    Q_EMIT changed();
}

QCoro::Task<bool> GemShop::loadStock()
{
    const auto &clock = m_app.get<ServerClock>();
    while (std::exchange(m_isOld, false) || m_end <= clock.now()) {
        const auto answer = co_await m_app.get<Achievements>().read<Json>(
            {.path = "premiumshop/items", .at = "payload"}, {{"currency", "achievement-gems"}});
        if (!answer) {
            m_isOld = true;
            co_return false;
        }
        m_end = QDateTime::fromSecsSinceEpoch(answer.value["compositionEnd"].toInteger() / 1000);
        m_items = TrophyItem::readList(answer.value["items"]);
        Q_EMIT changed();
        if (m_end > clock.now())
            break;
        co_await m_app.scope().delay(5s); // the next ones aren't out yet
        if (!m_open)
            co_return false;
    }
    co_return true;
}

int GemShop::countBought(int id) const
{
    const auto item = std::ranges::find(m_items, id, &TrophyItem::id);
    return item == m_items.end() ? 0 : item->amountBought;
}

/// Whether it was bought although the answer was lost.
QCoro::Task<bool> GemShop::lookFor(int id, int before)
{
    m_app.get<TrophyShop>().requestWallet();
    if (!co_await loadStock())
        co_return false;
    if (countBought(id) > before)
        noticeSale(id);
    co_return true;
}

QCoro::Task<Outcome> GemShop::bookItem(int id)
{
    auto &trophyShop = m_app.get<TrophyShop>();
    const int before = countBought(id);
    const auto gemsBefore = trophyShop.gemsWallet();
    const auto answer = co_await m_app.get<Achievements>().ask<Json>(
        {.path = "premiumshop/bookItem", .handleBadConnection = false, .at = "payload"}, {{"itemId", id}});
    if (!answer) {
        m_isOld = true;
        if (m_end <= m_app.get<ServerClock>().now()) {
            trophyShop.requestWallet();
            m_stock->run(&GemShop::loadStock, this);
            co_return Outcome::failed(u"premiumshop.ended"_s);
        }
        if (isRefused(answer)) {
            trophyShop.requestWallet(); // ours may be out of date
            co_await loadStock();
            co_return answer;
        }
        co_return co_await settle(
            answer, [=, this] { return lookFor(id, before); }, [=, this] { return countBought(id) > before; });
    }
    const auto bought = Records::read<TrophyItem>(answer.value["boughtItem"]);
    for (auto &item : m_items) {
        if (item.id == id && bought.id == id && !bought.rewards.isEmpty())
            item = bought;
        else if (item.id == id)
            ++item.amountBought;
    }
    if (const auto gems = gemsIn(answer.value["wallet"]); gems && trophyShop.gemsWallet() == gemsBefore)
        trophyShop.setGemsWallet(gems.toInteger());
    else if (gems) // others came or went meanwhile
        trophyShop.requestWallet();
    Q_EMIT changed();
    noticeSale(id);
    co_return true;
}

void GemShop::noticeSale(int id)
{
    m_hasSold = true;
    Q_EMIT itemBought(id);
    if (!m_open)
        leave(); // the player was quicker than the answer
}

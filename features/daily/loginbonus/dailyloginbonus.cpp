#include "dailyloginbonus.h"

#include "app/player/userdata.h"
#include "foundation/log.h"
#include "framework/features/settle.h"
#include "framework/scenes/notifications.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto mainLayer = u"dailyloginbonus/scenes/mainlayer"_s;
static const auto popupLayer = u"dailyloginbonus/scenes/popuplayer"_s;

DailyLoginBonus::DailyLoginBonus(App &app) : BaseFeature(app, u"daily-login-bonus"_s)
{
    connect(m_deciding, &Action::failed, this, [this] { m_hasFailed = true; });
    connect(m_deciding, &Action::succeeded, this, [this] { m_hasFailed = false; });
}

QCoro::Task<bool> DailyLoginBonus::initialize()
{
    start(greet());
    co_return true;
}

QCoro::Task<Reply> DailyLoginBonus::request(Endpoint endpoint)
{
    auto answer = co_await ask<Json>(endpoint);
    if (answer && (!answer->isObject() || answer->isEmpty()))
        answer.fail(u"The chain is missing"_s);
    if (answer) {
        m_chain = Records::read<LoginChain>(answer.value);
        m_known = true;
        setDirty();
    }
    co_return answer;
}

QCoro::Task<bool> DailyLoginBonus::look()
{
    co_return bool(co_await request({.path = "daily-login-bonus/userLogin", .force = true}));
}

QCoro::Task<Outcome> DailyLoginBonus::book(Endpoint endpoint, std::function<bool()> isBooked)
{
    const auto booked = co_await request(std::move(endpoint));
    co_return co_await settle(booked, [this] { return look(); }, std::move(isBooked));
}

QCoro::Task<> DailyLoginBonus::greet()
{
    static constexpr std::array pauses{5s, 30s, 120s};
    for (const auto pause : pauses) { // the day's chips are offered although the first answer was lost
        if (co_await unasked([this] { return look(); }))
            break;
        co_await app().scope().delay(pause);
    }
    if (hasCollectableReward() || isDayMissed())
        scenes().queueOverlayScene(mainLayer, Occasion::Gift);
}

void DailyLoginBonus::openMainScene(const QStringList &)
{
    scenes().showOverlayScene(mainLayer);
}

QCoro::Task<> DailyLoginBonus::welcome()
{
    m_hasFailed = false;
    if (!m_known && !co_await look()) {
        app().get<Notifications>().showFailure();
        scenes().closeScene(mainLayer);
        co_return;
    }
    if (m_chain.rewards.isEmpty())
        Log::error(u"feature data doesn't contains rewards."_s);
    if (auto *layer = scenes().scene(mainLayer); layer && m_chain.brokenChain)
        scenes().showPopupScene(popupLayer, {{u"slug"_s, u"dailyLoginBonus.restart_forced_title_missed"_s}}, layer);
}

std::chrono::seconds DailyLoginBonus::timeUntilNextCollect() const
{
    return std::chrono::seconds(qMax<qint64>(0, now().secsTo(nextCollect())));
}

QString DailyLoginBonus::unlockCosts() const
{
    return m_chain.jokerUnlockCosts ? QString::number(*m_chain.jokerUnlockCosts) : u"?"_s;
}

QString DailyLoginBonus::subtitleKey() const
{
    return hasCollectableReward() ? u"dailyLoginBonus.title_collectable"_s
        : isDayMissed()           ? (canBuyBack() ? u"dailyLoginBonus.title_missed"_s : u"dailyLoginBonus.title_lost"_s)
                                  : u"dailyLoginBonus.title_generic"_s;
}

void DailyLoginBonus::leave()
{
    if (m_hasFailed || (!hasCollectableReward() && !isDayMissed()))
        scenes().closeScene(mainLayer);
    else if (hasCollectableReward())
        collect();
    else
        refuse();
}

QCoro::Task<Outcome> DailyLoginBonus::collectDay(int day)
{
    const auto all = m_chain.allDays();
    auto wanted
        = std::ranges::find_if(all, [day](const BonusDay &one) { return one.day == day && one.state == u"unlocked"; });
    // The backend isn't told which card was tapped: it pays the one that is ready.
    if (wanted == all.end() || !wanted->collectable) {
        if (const auto ready = std::ranges::find(all, true, &BonusDay::collectable); ready != all.end())
            wanted = ready;
    }
    if (wanted == all.end()) {
        if (day > 0 || !hasCollectableReward())
            co_return Outcome::cancelled();
        Log::warning(u"Collectable item not found!"_s);
        co_return false;
    }
    const auto isPaid = [this, paid = wanted->day] { return m_chain.allDays().value(paid - 1).state == u"collected"; };
    const auto outcome = co_await book({"daily-login-bonus/collectReward"}, isPaid);
    // An answer proves only that some card was paid, and this one may not have been ready.
    if (isDone(outcome) && (wanted->collectable || isPaid()))
        Q_EMIT collected(*wanted);
    co_return outcome;
}

QCoro::Task<Outcome> DailyLoginBonus::unlockDay()
{
    const auto costs = m_chain.jokerUnlockCosts;
    if (!costs || !isDayMissed())
        co_return Outcome::cancelled();
    const auto answer = co_await ask<Json>({"daily-login-bonus/canUnlockDay"});
    if (!answer)
        co_return false;
    const bool allowed = answer.value["canUnlockDay"].toBool();
    if (!allowed)
        Q_EMIT unlockWithdrawn();
    if (app().get<UserData>().walletJoker() < *costs) {
        co_await scenes().ask(popupLayer, {{u"slug"_s, u"dailyLoginBonus.restart_forced_desc_no_joker"_s}});
        co_return co_await askToRefuse();
    }
    if (!allowed) {
        // An answer, and no failure: closing still asks whether the day is given up.
        app().get<Notifications>().showFailure(u"dailyLoginBonus.unlock_forbidden"_s);
        co_return Outcome::cancelled();
    }
    co_return co_await book({"daily-login-bonus/unlockDay"}, [this] { return !isDayMissed(); });
}

QCoro::Task<Outcome> DailyLoginBonus::askToRefuse()
{
    const auto answer = co_await scenes().ask(u"dailyloginbonus/scenes/refuseunlocklayer"_s);
    if (!answer.toBool()) {
        Q_EMIT unlockWithdrawn();
        co_return Outcome::cancelled();
    }
    const auto refused = co_await book({"daily-login-bonus/refuseUnlock"}, [this] { return !isDayMissed(); });
    if (!isDone(refused))
        co_return refused;
    // The player sees the cards turn to the new chain before its first day is collected.
    co_await app().scope().delay(700ms);
    co_return co_await collectDay(0);
}

#include "journeyplus.h"

#include "features/journeys/worlds/journeyworlds.h"
#include "foundation/delayed.h"
#include "framework/features/settle.h"

#include <QRandomGenerator>

using namespace Qt::StringLiterals;

FactoryLook FactoryLook::of(const QList<int> &passes)
{
    if (passes.isEmpty())
        return {};
    return {.plusActive = true,
            .night = passes.contains(3),
            .secondTotem = passes.contains(2),
            .style = passes.contains(1) ? u"1111"_s : u"1110"_s};
}

JourneyPlus::JourneyPlus(App &app)
    : m_app(app), m_journey(app.get<JourneyWorlds>()), m_offers(new Loading(this)), m_collecting(new Action(app, this))
{
    connect(&m_journey, &BaseFeature::updated, this, &JourneyPlus::changed);
}

QCoro::Task<bool> JourneyPlus::loadOffers()
{
    auto answer = co_await m_journey.api().plusItems(m_journey.activeWorld().worldSlug);
    if (!answer)
        co_return false;
    m_items = std::move(answer.value);
    Q_EMIT changed();
    co_return true;
}

int JourneyPlus::ownedCount() const
{
    return int(m_journey.userPlusPasses().size());
}

FactoryLook JourneyPlus::look() const
{
    return FactoryLook::of(m_journey.status().userPlusPassNumbers());
}

QDateTime JourneyPlus::nextBooking() const
{
    return m_journey.plusKeyFactory().bookingAfter(m_journey.serverNow());
}

void JourneyPlus::booked()
{
    Q_EMIT changed(); // the next one is an hour away
    const std::chrono::milliseconds turn(QRandomGenerator::global()->bounded(500, 20'000));
    delayActionWithId(this, u"booked"_s, [this] { start(m_journey.api().status(), "journey-worlds"); }, turn);
}

QCoro::Task<Outcome> JourneyPlus::collect()
{
    const int before = m_journey.plusKeyAmount(), waiting = m_journey.plusKeyFactory().collectableAmount;
    const auto reply = co_await m_journey.api().collectPlusKeys();
    auto outcome = co_await m_journey.api().settled(
        reply, [=, this] { return m_journey.plusKeyFactory().collectableAmount < waiting; });
    // A push may have told the new number before the answer did.
    if (isDone(outcome))
        outcome.rewards
            = {SerializedReward::of(u"journey4pluskeys"_s, std::max(waiting, m_journey.plusKeyAmount() - before))};
    co_return outcome;
}

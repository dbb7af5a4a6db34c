#include "offers.h"

#include "app/backend/api.h"
#include "foundation/log.h"
#include "framework/scenes/notifications.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr char offerTag[] = "offer";

OfferManager::OfferManager(App &app) : m_app(app) { }

void OfferManager::trigger(const Moment &moment)
{
    if (!moment.wanted && isBlocked()) {
        Log::print(u"Offers are blocked!"_s, offerTag);
        return;
    }
    const bool isArrival = moment.zone == u"lobby" || moment.zone == u"app-start";
    m_forLobby = QDeadlineTimer(isArrival ? 5s : 0s);
    if (moment.wanted) {
        m_wanted = QDeadlineTimer(15s);
        m_wantedAt.emplace(m_app);
        ++m_wishes;
    }
    Log::print(u"Trigger offer with Slug: %1 GlobalDelay: %2 Zone:%3 Action:%4 Source:%5"_s.arg(moment.slug)
                   .arg(!moment.force)
                   .arg(moment.zone, moment.action, moment.source),
               offerTag);
    const auto unlessEmpty = [](const QString &text) { return text.isEmpty() ? Json() : Json(text); };
    start(send(moment.wanted,
               {{"slug", unlessEmpty(moment.slug)},
                {"globalDelay", !moment.force},
                {"triggerZone", unlessEmpty(moment.zone)},
                {"triggerAction", unlessEmpty(moment.action)},
                {"source", unlessEmpty(moment.source)}}),
          offerTag);
}

/// Who has asked for an offer learns that none comes: it was refused, or its message got lost.
QCoro::Task<> OfferManager::send(bool isWanted, QList<Json::Member> fields)
{
    const int wish = m_wishes;
    const auto reply
        = co_await m_app.get<ApiManager>().send({.path = "offers/trigger", .unasked = !isWanted}, std::move(fields));
    if (!isWanted)
        co_return;
    if (reply)
        co_await m_app.scope().delay(std::chrono::milliseconds(m_wanted.remainingTime()));
    if (wish != m_wishes || !m_wantedAt)
        co_return;
    if (!std::exchange(m_wantedAt, {})->isLeft())
        m_app.get<Notifications>().showFailure(u"offers.not_available"_s);
}

std::optional<PlayersPlace> OfferManager::takeWanted()
{
    const auto place = std::exchange(m_wantedAt, {});
    return m_wanted.hasExpired() ? std::nullopt : place;
}

bool OfferManager::isBlocked() const
{
    return std::ranges::any_of(m_holds, [](const QDeadlineTimer &until) { return !until.hasExpired(); });
}

void OfferManager::hold(const QString &holder, QDeadlineTimer until)
{
    Log::print(until.isForever()
                   ? u"BlockOffers - %1"_s.arg(holder)
                   : u"BlockOffersWithTimer - %1 seconds - %2"_s.arg(double(until.remainingTime()) / 1000).arg(holder),
               offerTag);
    m_holds.insert(holder, until);
}

void OfferManager::unblockOffers(const QString &holder)
{
    if (m_holds.remove(holder) > 0)
        Log::print(u"UnblockOffers - "_s + holder, offerTag);
}

#include "offers.h"

#include "app/backend/api.h"
#include "foundation/log.h"

using namespace Qt::StringLiterals;

static constexpr char offerTag[] = "offer";

OfferManager::OfferManager(App &app) : m_app(app)
{
    m_unblock.setSingleShot(true);
    connect(&m_unblock, &QTimer::timeout, this, &OfferManager::unblockOffers);
}

void OfferManager::trigger(const Moment &moment)
{
    if (m_blocked) {
        Log::print(u"Offers are blocked!"_s, offerTag);
        return;
    }
    Log::print(u"Trigger offer with Slug: %1 GlobalDelay: %2 Zone:%3 Action:%4 Source:%5"_s.arg(moment.slug)
                   .arg(!moment.force)
                   .arg(moment.zone, moment.action, moment.source),
               offerTag);
    const auto unlessEmpty = [](const QString &text) { return text.isEmpty() ? Json() : Json(text); };
    const auto send = [](App &app, QList<Json::Member> fields) -> QCoro::Task<> {
        co_await app.get<ApiManager>().send({"offers/trigger"}, std::move(fields));
    };
    start(send(m_app,
               {{"slug", unlessEmpty(moment.slug)},
                {"globalDelay", !moment.force},
                {"triggerZone", unlessEmpty(moment.zone)},
                {"triggerAction", unlessEmpty(moment.action)},
                {"source", unlessEmpty(moment.source)}}),
          offerTag);
}

void OfferManager::blockOffers()
{
    Log::print(u"BlockOffers"_s, offerTag);
    m_blocked = true;
}

void OfferManager::blockOffersWithTimer(std::chrono::milliseconds time)
{
    Log::print(u"BlockOffersWithTimer - %1 seconds"_s.arg(double(time.count()) / 1000), offerTag);
    m_blocked = true;
    m_unblock.start(time);
}

void OfferManager::unblockOffers()
{
    Log::print(u"UnblockOffers"_s, offerTag);
    m_blocked = false;
    m_unblock.stop();
}

#include "xmasgift.h"

#include "app/player/datamanager.h"
#include "features/slots/goldenslot/goldenslot.h"
#include "framework/features/settle.h"
#include "framework/games/clusters.h"

using namespace Qt::StringLiterals;

static const auto giftScene = u"xmasgift/scenes/goldenslotxmasgiftscene"_s;

bool XmasGift::isEvent(const EventConfigResponseData &config) const
{
    return config.eventType == u"XMAS-GIFT";
}

Json XmasGift::giftRecord() const
{
    const auto heartbeat = app().get<DataManager>().currentHeartbeat();
    return heartbeat ? heartbeat->json["xmasGift"] : Json();
}

void XmasGift::deactivate()
{
    scenes().dropQueued(giftScene);
}

void XmasGift::started()
{
    const auto gift = giftRecord();
    if (gift.isObject() && !gift["booked"].toBool() && !m_claimed)
        scenes().queuePopupScene(
            giftScene, Occasion::Gift,
            {{u"xmasGiftData"_s, gift.toVariant()}, {u"game"_s, gift["goldenSlot"]["gameSlug"].toText()}});
}

QCoro::Task<Outcome> XmasGift::claimGift()
{
    const auto answer = co_await send({"xmas-gift/claim"});
    const auto claimed = co_await settle(
        answer, [this] { return reloadPlayer(app()); }, [this] { return giftRecord()["booked"].toBool(); });
    if (!isDone(claimed))
        co_return claimed;
    m_claimed = true;
    co_await app().get<GoldenSlot>().reload();
    start(app().get<Clusters>().reload());
    scenes().closeScene(giftScene);
    co_return true;
}

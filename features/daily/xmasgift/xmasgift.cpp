#include "xmasgift.h"

#include "app/player/datamanager.h"
#include "features/slots/goldenslot/goldenslot.h"
#include "framework/games/clusters.h"

using namespace Qt::StringLiterals;

static const auto giftScene = u"xmasgift/scenes/goldenslotxmasgiftscene"_s;

bool XmasGift::isEvent(const EventConfigResponseData &config) const
{
    return config.eventType == u"XMAS-GIFT";
}

void XmasGift::started()
{
    const auto heartbeat = app().get<DataManager>().currentHeartbeat();
    const auto gift = heartbeat ? heartbeat->json["xmasGift"] : Json();
    if (gift.isObject() && !gift["booked"].toBool() && !m_claimed)
        scenes().queuePopupScene(
            giftScene, {{u"xmasGiftData"_s, gift.toVariant()}, {u"game"_s, gift["goldenSlot"]["gameSlug"].toText()}});
}

QCoro::Task<Outcome> XmasGift::claimGift()
{
    const auto claimed = co_await send({"xmas-gift/claim"});
    if (!claimed)
        co_return claimed;
    m_claimed = true;
    co_await app().get<GoldenSlot>().reload();
    start(app().get<Clusters>().reload());
    scenes().closeScene(giftScene);
    co_return true;
}

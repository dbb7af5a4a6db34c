#include "paymentbox.h"

#include "features/shop/shop/shop.h"
#include "foundation/log.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/scenes/shopscenes.h"

#include <QJsonDocument>

using namespace Qt::StringLiterals;

PaymentBox::PaymentBox(App &app) : BaseFeature(app, u"payment-box"_s)
{
    onLineReturned(app, this, [this] { start(sendGetDataRequest()); });
    connect(&app.get<Shop>(), &Shop::reloading, this, [this] {
        if (isActive())
            start(sendGetDataRequest());
    });
}

QCoro::Task<bool> PaymentBox::initialize()
{
    on(u"suite_user_payment-box"_s, [this](const Json &payload) { parseMessage(payload); });
    return sendGetDataRequest();
}

QCoro::Task<bool> PaymentBox::sendGetDataRequest()
{
    const auto answer = co_await BaseFeature::read<PaymentBoxData>({"payment-box/get"});
    if (!answer)
        co_return false;
    m_data = answer->sorted();
    setDirty();
    co_return true;
}

/// The request names no box: it takes whichever is first when it arrives. So none is sent for a box that has gone.
QCoro::Task<Outcome> PaymentBox::sendCollectRequest(BoxData box)
{
    const auto isThere = [&] { // the answer lists all that wait
        const auto held = std::ranges::find(m_data.active, box.key(), &BoxData::key);
        return held != m_data.active.end() && held->status != u"collected"_s;
    };
    if (!isThere())
        co_return true;
    m_lastProgress = 0; // it told of this box
    // Another request would open the next box unseen.
    auto answer = co_await ask<PaymentBoxData>({.path = "payment-box/collect", .handleBadConnection = false});
    takeState(answer, [&] {
        m_data = answer->sorted();
        setDirty();
    });
    co_return co_await settle(answer, [this] { return sendGetDataRequest(); }, [&] { return !isThere(); }, box.rewards);
}

void PaymentBox::parseMessage(const Json &payload)
{
    if (!payload)
        return;
    m_lastProgress = int(std::clamp<qint64>(payload["progress"].toInteger(), 0, 100));
    if (m_data.hasActiveBox()) {
        auto box = m_data.activeBox();
        box.progress = m_lastProgress;
        box.status = payload["status"].toText();
        if (box.isValid())
            m_data.active.first() = box;
        else
            Log::error(u"invalid box status string!"_s, "paymentbox");
    }
    setDirty();
}

void PaymentBox::openMainScene(const QStringList &)
{
    scenes().showOverlayScene(u"paymentbox/scenes/mainlayer"_s);
}

void PaymentBox::showOpenPaymentBoxLayer(const BoxData &box)
{
    if (box.isCollectable())
        scenes().showOverlayScene(u"paymentbox/scenes/openboxlayer"_s, {{u"box"_s, Records::write(box).toVariant()}});
    else
        Log::error(u"Cannot open not collectable box - Box Status [%1]"_s.arg(box.status), "paymentbox");
}

BoxData PaymentBox::read(const QVariantMap &box) const
{
    const auto json = Json::parse(QJsonDocument::fromVariant(box).toJson(QJsonDocument::Compact));
    return Records::read<BoxData>(json, u"payment box"_s);
}

void PaymentBox::openShopInfoLayer()
{
    scenes().showPopupScene(u"paymentbox/scenes/shopinfolayer"_s);
}

void PaymentBox::openShop()
{
    app().get<ShopScenes>().showShop();
}

void PaymentBox::handleReward(QString &key, SerializedReward &reward) const
{
    if (key != u"paymentbox")
        return;
    if (reward.subType.toInt() > 0)
        reward.data = key + u'_' + reward.subType;
    key = reward.data.isEmpty() ? u"paymentbox_1"_s : reward.data.toLower();
    reward.data.clear();
    reward.type = key;
}

bool PaymentBox::hasUserNotification() const
{
    return (m_data.hasActiveBox() ? m_data.activeBox().progress : m_lastProgress) > 99;
}

QList<Teaser> PaymentBox::teasers() const
{
    QList<Teaser> teasers;
    if (m_data.isFeatureEnabled || m_data.hasActiveBox() || !m_data.open.isEmpty())
        teasers += Teaser{.type = Teaser::Type::Feature, .view = u"paymentbox/teaser/feature teaser"_s};
    if (m_data.hasActiveBox())
        teasers += Teaser{.type = Teaser::Type::Bar, .view = u"paymentbox/teaser/bar teaser"_s};
    return teasers;
}

QList<PlacedView> PaymentBox::views() const
{
    return {{.place = u"shop cards"_s, .view = u"paymentbox/shop card"_s, .id = u"payment-box"_s}};
}

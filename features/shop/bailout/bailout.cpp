#include "bailout.h"

#include "app/session/session.h"
#include "foundation/log.h"
#include "framework/features/settle.h"
#include "framework/scenes/shopscenes.h"

#include <QJsonDocument>

using namespace Qt::StringLiterals;

/// By step.
static const QMap<qint64, QString> helpScenes{{1, u"bailout/scenes/default-single1"_s},
                                              {2, u"bailout/scenes/default-single2"_s},
                                              {3, u"bailout/scenes/default-double"_s}};

static QCoro::Task<> offerJokers(ScenesManager &scenes, std::function<void()> whenGoing)
{
    const auto goes = co_await scenes.ask(u"jokerbailout/scenes/jokerbailout"_s);
    if (goes.toBool() && whenGoing)
        whenGoing();
}

Bailout::Bailout(App &app) : BaseFeature(app, u"bailout"_s)
{
    connect(&app.get<UserData>(), &UserData::jokersMissing, this,
            [this](const auto &whenGoing) { start(offerJokers(scenes(), whenGoing)); });
}

QCoro::Task<bool> Bailout::initialize()
{
    on(u"suite_user_bailout2"_s, [this](const Json &payload) { openBailout(payload); });
    co_return true;
}

void Bailout::openBailout(const Json &payload)
{
    if (!payload)
        return;
    m_chipsBefore.reset();
    const auto step = payload["step"].toInteger();
    const auto address = helpScenes.value(step);
    if (address.isEmpty())
        return Log::error(u"current step [%1] - Bailout step is out of range [1..3]"_s.arg(step), "bailout");
    scenes().dropQueued(address); // each spin without chips is answered with the same help
    scenes().queueOverlayScene(address, Occasion::Wanted, {{u"data"_s, payload.toVariant()}});
}

BailoutData Bailout::read(const QVariantMap &data) const
{
    return Records::read<BailoutData>(Json::parse(QJsonDocument::fromVariant(data).toJson()), u"bailout"_s);
}

QCoro::Task<Outcome> Bailout::sendCollectBailoutRequest()
{
    const auto &user = app().get<UserData>();
    // The wallet from before the first attempt: at the second one the chips may have come already.
    const auto before = m_chipsBefore ? *m_chipsBefore : m_chipsBefore.emplace(user.walletChips());
    const auto reply = co_await send({"bailout2/collect"});
    if (reply)
        app().get<Session>().reload();
    const auto hasCome = [&] {
        m_chipsBefore.reset(); // the wallet is up to date: the next attempt compares with it
        return user.walletChips() > before;
    };
    const auto outcome = co_await settle(reply, [this] { return reloadPlayer(app()); }, hasCome);
    if (!isDone(outcome))
        co_return outcome;
    m_chipsBefore.reset();
    for (const auto &address : helpScenes) {
        if (scenes().isSceneOpen(address))
            scenes().dropQueued(address); // it was for the same empty wallet
    }
    co_return outcome;
}

void Bailout::showJokers()
{
    app().get<ShopScenes>().showShopInBetween(u"joker"_s);
}

#include "welcomelayer.h"

#include "framework/features/featurelist.h"
#include "framework/rewards/rewards.h"

using namespace Qt::StringLiterals;

static const auto mainScene = u"welcomelayer/scenes/mainscene"_s;

void WelcomeLayer::onHeartbeat(const Heartbeat &heartbeat)
{
    if (std::exchange(m_rewards, heartbeat->welcomeMrl2) != heartbeat->welcomeMrl2)
        setDirty();
    if (heartbeat->json["welcomeMrl2"]) // a list without gifts greets as well
        openMainScene();
    else
        scenes().dropQueued(mainScene); // he has played meanwhile
}

void WelcomeLayer::openMainScene(const QStringList &)
{
    if (!std::exchange(m_popupShown, true))
        scenes().queueOverlayScene(mainScene, Occasion::Gift);
}

bool WelcomeLayer::isThere(int page) const
{
    static const QHash<int, QStringList> features{{2, {u"clubs"_s}},
                                                  {3, {u"slotrace"_s, u"derby"_s, u"spincup"_s, u"gem-chase"_s}},
                                                  {4, {u"journey4"_s, u"journey3"_s}}};
    return std::ranges::any_of(features[page], [this](const QString &name) {
        const auto *feature = app().get<FeatureList>().find(name);
        const auto *event = qobject_cast<const BaseEvent *>(feature);
        return feature && feature->isEnabled() && !(event && event->configs().isEmpty());
    });
}

void WelcomeLayer::confirmSeen()
{
    if (!std::exchange(m_confirmed, true))
        start(sendSeen(m_rewards));
}

QCoro::Task<> WelcomeLayer::sendSeen(QList<SerializedReward> gifts)
{
    if (co_await send({"user-actions/perform"}, {{"action", "welcome-mrl2-layer"}}))
        app().get<RewardHelper>().fly(gifts);
}

#include "welcomelayer.h"

#include "framework/rewards/rewards.h"

using namespace Qt::StringLiterals;

void WelcomeLayer::onHeartbeat(const Heartbeat &heartbeat)
{
    if (std::exchange(m_rewards, heartbeat->welcomeMrl2) != heartbeat->welcomeMrl2)
        setDirty();
    if (heartbeat->json["welcomeMrl2"]) // a list without gifts greets as well
        openMainScene();
}

void WelcomeLayer::openMainScene(const QStringList &)
{
    if (!std::exchange(m_popupShown, true))
        scenes().queueOverlayScene(u"welcomelayer/scenes/mainscene"_s, Occasion::Gift);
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

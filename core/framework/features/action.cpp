#include "action.h"

#include "foundation/log.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/notifications.h"

using namespace Qt::StringLiterals;

Outcome Outcome::failed(const QString &textKey)
{
    Outcome outcome;
    outcome.textKey = textKey;
    return outcome;
}

Outcome Outcome::cancelled()
{
    Outcome outcome;
    outcome.end = End::Cancelled;
    return outcome;
}

Outcome Outcome::leadsTo(const QString &overlay, const QVariantMap &parameter)
{
    Outcome outcome(true);
    outcome.next = SceneRequest{Scene::Kind::Overlay, overlay, parameter};
    return outcome;
}

Outcome Outcome::presents(const QString &popup, const QVariantMap &parameter)
{
    Outcome outcome(true);
    outcome.next = SceneRequest{Scene::Kind::Popup, popup, parameter};
    return outcome;
}

void Action::startsAt(QQuickItem *item)
{
    if (m_busy || !item)
        return;
    m_origin = item;
    m_from = item->mapToScene(item->boundingRect().center());
    Q_EMIT changed();
}

QCoro::Task<> Action::perform(Work work)
{
    const QPointer alive(this);
    const auto place = m_app.find<ScenesManager>() ? std::optional<PlayersPlace>(m_app) : std::nullopt;
    m_busy = true;
    Q_EMIT changed();
    Outcome outcome;
    try {
        outcome = co_await work();
    } catch (const Cancelled &) {
        outcome = Outcome::cancelled();
    } catch (const std::exception &error) {
        Log::error(u"An action failed: "_s + QString::fromUtf8(error.what()));
    }
    if (alive && !m_app.scope().isCancelled())
        finish(outcome, place && place->isLeft());
}

void Action::finish(const Outcome &outcome, bool isLeft)
{
    const auto from = std::exchange(m_from, {});
    m_origin = nullptr;
    m_busy = false;
    Q_EMIT changed();
    if (outcome.end == Outcome::End::Done) {
        Q_EMIT succeeded();
        if (!outcome.rewards.isEmpty())
            m_app.get<RewardHelper>().fly(outcome.rewards, from);
        if (outcome.next)
            show(*outcome.next, isLeft);
    } else if (outcome.end == Outcome::End::Failed) {
        if (auto *notifications = m_app.find<Notifications>())
            notifications->showFailure(outcome.textKey);
        Q_EMIT failed();
    }
}

void Action::show(const SceneRequest &next, bool isLeft) const
{
    auto &scenes = m_app.get<ScenesManager>();
    if (next.kind == Scene::Kind::Popup && (isLeft || scenes.isSceneOpen(next.address)))
        scenes.queuePopupScene(next.address, Occasion::News, next.parameter);
    else if (next.kind == Scene::Kind::Popup)
        scenes.showPopupScene(next.address, next.parameter);
    else if (!isLeft)
        scenes.showOverlayScene(next.address, next.parameter);
}

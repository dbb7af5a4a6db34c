/*
 * Runs what the player does as one coroutine at a time and turns its end into signals, flying
 * rewards, a failure notice or the next screen. run() and openInTurn() lead to perform(), which
 * awaits the work and makes an Outcome even of an exception. finish() then frees the action and
 * tells how it went, and show() opens what follows, depending on whether the player is still where
 * he began.
 */
#include "action.h"

#include "foundation/log.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/notifications.h"

using namespace Qt::StringLiterals;

// The free isLost() needs its "::", as the member of the same name hides it in here.
Outcome::Outcome(const Reply &reply)
    : end(!reply.sent ? End::Cancelled
              : reply ? End::Done
                      : End::Failed),
      mayBeBooked(::isLost(reply) || reply.repeated), isLost(::isLost(reply)), overtaken(reply.overtaken),
      takeAfterAll(reply.takeAfterAll), doubt(reply.doubt), openEnd(reply.openEnd)
{
}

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

// Only the latest wish is kept. If B and then C are opened while A runs, C replaces B, and
// perform() goes on with C when A has ended.
void Action::openInTurn(Work work, bool isSame)
{
    if (!m_busy)
        return start(perform(std::move(work)));
    if (isSame && !m_place->isLeft()) // he has tapped twice
        return;
    m_app.get<ScenesManager>().countStep();
    m_next = Wish{std::move(work), PlayersPlace(m_app)};
}

QCoro::Task<> Action::perform(Work work)
{
    const QPointer alive(this);
    if (m_app.find<ScenesManager>())
        m_place.emplace(m_app);
    m_busy = true;
    Q_EMIT changed();
    // It begins as Failed without a text, and that is what an exception other than Cancelled
    // leaves behind.
    Outcome outcome;
    try {
        outcome = co_await work();
    } catch (const Cancelled &) {
        outcome = Outcome::cancelled();
    } catch (const std::exception &error) {
        Log::error(u"An action failed: "_s + QString::fromUtf8(error.what()));
    }
    // While the work was awaited, this object may have been destroyed, so no member may be touched
    // before this check.
    if (!alive || m_app.scope().isCancelled())
        co_return;
    if (const auto next = std::exchange(m_next, {}); next && !next->place.isLeft())
        co_await perform(next->work);
    else
        finish(outcome, m_place && m_place->isLeft());
}

void Action::finish(const Outcome &outcome, bool isLeft)
{
    // Everything is reset before the signals go out, so a listener of succeeded() or failed() can
    // start the next run at once.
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

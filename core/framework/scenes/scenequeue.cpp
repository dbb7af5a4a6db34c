#include "scenequeue.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

void SceneQueue::block(const QString &address, int seconds)
{
    m_blockedUntil[address.toLower()] = m_serverTime().addSecs(seconds);
}

int SceneQueue::secondsBlocked(const QString &address) const
{
    const auto until = m_blockedUntil.value(address.toLower());
    return until.isValid() ? int(qMax(0, (m_serverTime().msecsTo(until) + 999) / 1000)) : 0;
}

bool SceneQueue::isRefused(const QString &address) const
{
    if (m_shut) {
        Log::warning(u"Scene Queuing disabled!"_s, overlayTag);
        return true;
    }
    const int seconds = secondsBlocked(address);
    if (seconds > 0)
        Log::warning(u"Scene (%1) is blocked for: %2s"_s.arg(address).arg(seconds), overlayTag);
    return seconds > 0;
}

void SceneQueue::add(SceneRequest request)
{
    request.greets |= m_greeting && !request.paid;
    const auto place = request.paid ? std::ranges::find(m_waiting, false, &SceneRequest::paid) : m_waiting.end();
    m_waiting.insert(place, std::move(request));
}

bool SceneQueue::holds(Scene::Kind kind, const QString &address) const
{
    return std::ranges::any_of(m_waiting, [&](const auto &one) { return one.kind == kind && one.isFor(address); });
}

bool SceneQueue::holds(const SceneRequest &request) const
{
    return std::ranges::any_of(m_waiting, [&](const auto &one) { return one.isLike(request); });
}

void SceneQueue::drop(Scene::Kind kind, const QString &address)
{
    // One that brings no news of its own would only open the same screen again.
    m_waiting.removeIf([&](const auto &one) {
        return one.kind == kind && one.isFor(address) && (!one.kept || (one.parameter.isEmpty() && !one.question));
    });
}

void SceneQueue::dropAll(Scene::Kind kind, const QString &address)
{
    QList<SceneRequest> dropped;
    m_waiting.removeIf([&](const auto &one) {
        const bool isMeant = one.kind == kind && one.isFor(address);
        if (isMeant)
            dropped += one;
        return isMeant;
    });
    for (const auto &one : dropped) // who has asked may queue something else at once
        one.giveUp();
}

std::optional<SceneRequest> SceneQueue::take(Scene::Kind kind, bool isLobbyFree,
                                             const std::function<bool(const QString &)> &isOpen)
{
    const int most = m_greeting ? 2 : 1;
    const bool mayGreet = m_atHome && isLobbyFree && m_greetings < most;
    const auto hasTurn = [&](const auto &one) { return one.kind == kind && (mayGreet || !one.greets); };
    const auto next = std::ranges::find_if(m_waiting, hasTurn);
    if (next == m_waiting.end() || (next->kept && isOpen(next->address)))
        return {}; // until that one has gone
    return m_waiting.takeAt(next - m_waiting.begin());
}

void SceneQueue::setAtHome(bool atHome)
{
    const bool leaves = std::exchange(m_atHome, atHome) && !atHome;
    for (auto &one : m_waiting)
        one.greets |= leaves && !one.kept;
}

void SceneQueue::endGreeting()
{
    m_greeting = false;
    m_greetings = 0;
}

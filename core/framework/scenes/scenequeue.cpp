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
    const auto place = std::ranges::upper_bound(m_waiting, request.occasion, {}, &SceneRequest::occasion);
    m_waiting.insert(place, std::move(request));
}

bool SceneQueue::hasten(const SceneRequest &request)
{
    const auto same = std::ranges::find_if(m_waiting, [&](const auto &one) {
        return one.kind == request.kind && one.isFor(request.address) && one.parameter == request.parameter;
    });
    if (same == m_waiting.end())
        return false;
    if (request.occasion < same->occasion) {
        auto waiting = m_waiting.takeAt(same - m_waiting.begin());
        waiting.occasion = request.occasion;
        add(std::move(waiting));
    }
    return true;
}

void SceneQueue::dropSeen(const SceneRequest &opened)
{
    m_waiting.removeIf([&](const auto &one) {
        const bool bringsNews = one.question || !(one.parameter.isEmpty() || one.parameter == opened.parameter);
        return one.isFor(opened.address) && (!bringsNews || one.occasion == Occasion::Intro);
    });
}

void SceneQueue::dropAll(const QString &address, const std::function<bool(const QVariantMap &)> &isMeant)
{
    QList<SceneRequest> dropped;
    m_waiting.removeIf([&](const auto &one) {
        const bool goes = one.isFor(address) && (!isMeant || isMeant(one.parameter));
        if (goes)
            dropped += one;
        return goes;
    });
    for (const auto &one : dropped) // who has asked may queue something else at once
        one.giveUp();
}

QStringList SceneQueue::addresses() const
{
    QStringList addresses;
    for (const auto &one : m_waiting)
        addresses += one.address;
    return addresses;
}

std::optional<SceneRequest> SceneQueue::take(const std::function<bool(const SceneRequest &)> &hasRoom)
{
    const auto next = std::ranges::find_if(m_waiting, hasRoom);
    if (next == m_waiting.end())
        return {};
    return m_waiting.takeAt(next - m_waiting.begin());
}

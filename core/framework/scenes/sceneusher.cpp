#include "sceneusher.h"

#include "foundation/log.h"
#include "iplayscene.h"
#include "scenesmanager.h"
#include "stage.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

SceneUsher::SceneUsher(App &app, const ScenesManager &scenes, SceneQueue &queue, Open open)
    : m_app(app), m_scenes(scenes), m_queue(queue), m_open(std::move(open))
{
}

void SceneUsher::queue(SceneRequest request)
{
    const auto kind = request.kind;
    if (m_queue.isRefused(request.address)) {
        request.giveUp();
    } else if (request.greets ? isTold(request)
                              : m_scenes.isSceneOpen(request.address) || m_queue.holds(kind, request.address)) {
        Log::print(u"Scene '%1' already queued"_s.arg(request.address), overlayTag);
    } else {
        request.greets |= kind == Scene::Kind::Overlay && !m_queue.isAtHome(); // it would cover his game
        m_queue.add(std::move(request));
    }
    showNext(kind);
}

void SceneUsher::keep(SceneRequest request)
{
    if (m_queue.isRefused(request.address))
        return request.giveUp();
    if (!request.paid && !request.question && isTold(request))
        return Log::print(u"Scene '%1' already queued"_s.arg(request.address), overlayTag);
    request.kept = true;
    const auto kind = request.kind;
    m_queue.add(std::move(request));
    showNext(kind);
}

void SceneUsher::start()
{
    m_started = true;
    showNext(Scene::Kind::Overlay);
    showNext(Scene::Kind::Popup);
}

void SceneUsher::setAtHome(bool atHome)
{
    m_queue.setAtHome(atHome);
    m_queue.endGreeting();
    if (atHome)
        start();
}

void SceneUsher::noticePlayer()
{
    m_popupHasLeft = false;
    if (m_started && !isOpen(m_popup) && !isOpen(m_overlay))
        m_queue.endGreeting();
}

void SceneUsher::takePlaceOf(const Scene &left)
{
    if (isForeign(left.address())) { // what waits gives way to what the player has paid for
        QTimer::singleShot(1s, &m_scenes, [this] { showWhatWaits(); });
        return;
    }
    m_popupHasLeft |= left.kind() == Scene::Kind::Popup;
    showWhatWaits();
}

/// The place of a popup that has left is taken even beside others.
void SceneUsher::showWhatWaits()
{
    if (isHeldBack())
        return;
    if (std::exchange(m_popupHasLeft, false))
        showNextPopup();
    showNextOverlay();
    showNext(Scene::Kind::Popup);
}

void SceneUsher::showNext(Scene::Kind kind)
{
    if (kind == Scene::Kind::Overlay)
        showNextOverlay();
    else if (!m_scenes.isPopUpVisible())
        showNextPopup();
}

void SceneUsher::showNextPopup()
{
    const bool hasCompany = m_overlay && m_overlay == m_scenes.currentOverlay();
    auto *playScene = m_app.find<IPlayScene>();
    const bool waits = !m_started || isHeldBack() || hasCompany || (playScene && playScene->keepsNewsOut());
    while (!waits && !isOpen(m_popup)) {
        const auto next = takeNext(Scene::Kind::Popup);
        if (!next)
            return;
        if (m_scenes.isSceneOpen(next->address))
            Log::warning(u"Scene already loaded: "_s + next->address, overlayTag);
        else if ((m_popup = m_open(*next)))
            m_queue.countGreeting(*next);
    }
}

void SceneUsher::showNextOverlay()
{
    while (m_started && !isHeldBack() && !m_scenes.isOverlayVisible() && !m_scenes.isPopUpVisible()) {
        const auto next = takeNext(Scene::Kind::Overlay);
        if (!next)
            return;
        if ((m_overlay = m_open(*next)))
            m_queue.countGreeting(*next);
    }
}

std::optional<SceneRequest> SceneUsher::takeNext(Scene::Kind kind)
{
    const bool isLobbyFree = !m_scenes.isOverlayVisible() && !m_scenes.isPopUpVisible();
    return m_queue.take(kind, isLobbyFree, [this](const QString &address) { return m_scenes.isSceneOpen(address); });
}

/// Nothing comes by itself under a busy hand, nor above an advert, a payment sheet, another company's screen or the
/// thanks for a purchase.
bool SceneUsher::isHeldBack() const
{
    const auto isLeftAlone = [](const Scene *open) { return isForeign(open->address()) || open->isUndisturbed(); };
    const auto *stage = m_app.find<Stage>();
    return (stage && stage->isHandBusy()) || std::ranges::any_of(m_scenes.scenes(), isLeftAlone);
}

bool SceneUsher::isTold(const SceneRequest &request) const
{
    const auto *open = m_scenes.scene(request.address);
    return (open && open->parameter() == request.parameter) || m_queue.holds(request);
}

bool SceneUsher::isOpen(const QPointer<Scene> &scene) const
{
    return scene && m_scenes.scenes().contains(scene);
}

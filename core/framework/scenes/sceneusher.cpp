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
    if (m_queue.isRefused(request.address))
        return request.giveUp();
    if (request.occasion == Occasion::Wanted && request.kind == Scene::Kind::Overlay)
        m_queue.dropSeen(request); // what waited for the same screen comes with it
    if (request.occasion == Occasion::News && !m_started)
        request.occasion = Occasion::Missed; // nothing can have just happened
    if (request.occasion != Occasion::Wanted && !request.question && (isShown(request) || m_queue.hasten(request)))
        Log::print(u"Scene '%1' already queued"_s.arg(request.address), overlayTag);
    else
        m_queue.add(std::move(request));
    showWhatWaits();
}

void SceneUsher::start()
{
    m_started = true;
    showWhatWaits();
}

void SceneUsher::setAtHome(bool atHome)
{
    m_atHome = atHome;
    m_room = 1;
    if (atHome)
        start();
}

void SceneUsher::noticePlayer()
{
    m_popupHasLeft = false;
    if (m_started && !isOpen(m_popup) && !isOpen(m_overlay))
        m_room = 1;
}

void SceneUsher::takePlaceOf(const Scene &left)
{
    if (isForeign(left.address())) { // what the player has just paid for comes first
        QTimer::singleShot(1s, &m_scenes, [this] { showWhatWaits(); });
        return;
    }
    const auto covers = [&](const Scene *open) { return open->kind() == Scene::Kind::Popup && open->z() > left.z(); };
    m_popupHasLeft |= left.kind() == Scene::Kind::Popup && std::ranges::none_of(m_scenes.scenes(), covers);
    showWhatWaits();
}

void SceneUsher::showWhatWaits()
{
    QStringList waiting;
    const auto waits = [&](const QString &address, const QString &why) {
        if (!why.isEmpty())
            waiting += u"%1 waits: %2"_s.arg(address, why);
        return !why.isEmpty();
    };
    if (const auto why = whyAllWait(); !why.isEmpty()) {
        for (const auto &address : m_queue.addresses())
            waits(address, why);
        return noteWaiting(waiting);
    }
    while (const auto next = m_queue.take([&](const auto &one) { return !waits(one.address, whyWaits(one)); })) {
        waiting.clear();
        const bool hasLeft = std::exchange(m_popupHasLeft, false);
        auto *scene = m_open(*next);
        if (!scene) {
            m_popupHasLeft = hasLeft;
            continue;
        }
        (next->kind == Scene::Kind::Popup ? m_popup : m_overlay) = scene;
        if (next->occasion >= Occasion::Gift)
            --m_room;
    }
    m_popupHasLeft = false;
    noteWaiting(waiting);
}

/// Each reason is logged once, until another takes its place.
void SceneUsher::noteWaiting(const QStringList &waiting)
{
    for (const auto &line : waiting) {
        if (!m_waiting.contains(line))
            Log::print(line, overlayTag);
    }
    m_waiting = waiting;
}

/// Why there is no room for it yet; empty when there is. Asking a game makes the request wait for its next pause, so
/// this is only for what is about to open.
QString SceneUsher::whyWaits(const SceneRequest &request) const
{
    if (m_scenes.isSceneOpen(request.address))
        return u"the same screen is open"_s;
    const bool isCovered = m_scenes.isPopUpVisible();
    const bool isFree = !isCovered && !m_scenes.isOverlayVisible();
    if (request.occasion >= Occasion::Gift) {
        if (!m_atHome)
            return u"the player isn't in the lobby"_s;
        if (!isFree)
            return u"something is open above the lobby"_s;
        return m_room > 0 || request.occasion == Occasion::Gift ? QString()
                                                                : u"enough has come since the player was back"_s;
    }
    if (auto *playScene = m_app.find<IPlayScene>(); playScene && playScene->makeWait(request.occasion))
        return u"the game has no pause yet"_s;
    if (request.kind == Scene::Kind::Overlay)
        return isFree ? QString() : u"another screen is open"_s;
    if (isCovered && !m_popupHasLeft) // its place is taken even beside others
        return u"another popup is open"_s;
    const bool hasCompany = m_overlay && m_overlay == m_scenes.currentOverlay();
    return request.occasion == Occasion::Wanted || !(isOpen(m_popup) || hasCompany)
        ? QString()
        : u"what came by itself before is still open"_s;
}

/// Nothing comes by itself under a busy hand, nor above an advert, a payment sheet, another company's screen or the
/// thanks for a purchase, nor while somebody holds it back.
QString SceneUsher::whyAllWait() const
{
    const auto isLeftAlone = [](const Scene *open) { return isForeign(open->address()) || open->isUndisturbed(); };
    const auto *stage = m_app.find<Stage>();
    if (!m_started)
        return u"the client is starting"_s;
    if (stage && stage->isHandBusy())
        return u"a hand is busy"_s;
    if (std::ranges::any_of(m_scenes.scenes(), isLeftAlone))
        return u"an open screen isn't to be disturbed"_s;
    const auto hold = std::ranges::find_if(m_holds, [](const auto &one) { return one.second(); });
    return hold == m_holds.end() ? QString() : hold->first;
}

bool SceneUsher::isShown(const SceneRequest &request) const
{
    const auto *open = m_scenes.scene(request.address);
    return open && open->parameter() == request.parameter;
}

bool SceneUsher::isOpen(const QPointer<Scene> &scene) const
{
    return scene && m_scenes.scenes().contains(scene);
}

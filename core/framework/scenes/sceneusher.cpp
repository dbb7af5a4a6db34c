#include "sceneusher.h"

#include "foundation/log.h"
#include "framework/games/gamesmanager.h"
#include "iplayscene.h"
#include "scenesmanager.h"
#include "shopscenes.h"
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
    if (!m_started || isHeldBack())
        return;
    while (const auto next = m_queue.take([this](const auto &one) { return hasRoom(one); })) {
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
}

bool SceneUsher::hasRoom(const SceneRequest &request) const
{
    if (m_scenes.isSceneOpen(request.address))
        return false;
    const bool isCovered = m_scenes.isPopUpVisible();
    const bool isFree = !isCovered && !m_scenes.isOverlayVisible();
    if (request.occasion >= Occasion::Gift)
        return m_atHome && isFree && (m_room > 0 || request.occasion == Occasion::Gift);
    if (auto *playScene = m_app.find<IPlayScene>(); playScene && playScene->makeWait(request.occasion))
        return false;
    if (request.kind == Scene::Kind::Overlay)
        return isFree;
    if (isCovered && !m_popupHasLeft) // its place is taken even beside others
        return false;
    const bool hasCompany = m_overlay && m_overlay == m_scenes.currentOverlay();
    return request.occasion == Occasion::Wanted || !(isOpen(m_popup) || hasCompany);
}

/// Nothing comes by itself under a busy hand, nor above an advert, a payment sheet, another company's screen or the
/// thanks for a purchase. Nor before those, while the goods are being fetched, nor between a game and its bet or two of
/// a series.
bool SceneUsher::isHeldBack() const
{
    const auto isLeftAlone = [](const Scene *open) { return isForeign(open->address()) || open->isUndisturbed(); };
    const auto *stage = m_app.find<Stage>();
    const auto *shop = m_app.find<ShopScenes>();
    const auto *games = m_app.find<GamesManager>();
    return (shop && shop->isPurchaseResultExpected()) || (stage && stage->isHandBusy())
        || (games && !games->startingGame().isEmpty()) || std::ranges::any_of(m_scenes.scenes(), isLeftAlone)
        || std::ranges::any_of(m_series, [](const auto &goesOn) { return goesOn(); });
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

#pragma once

#include "scenequeue.h"

class App;
class ScenesManager;

/// Lets in what comes by itself, one after the other: not before the start-up has finished, and never over what has
/// come by itself. SceneQueue says whose turn it is.
class SceneUsher
{
public:
    using Open = std::function<Scene *(const SceneRequest &)>;

    SceneUsher(App &app, const ScenesManager &scenes, SceneQueue &queue, Open open);

    /// Dropped when one of its address is open or waits; a greeting only when it tells the very same.
    void queue(SceneRequest request);
    /// The scene has its turn, whatever else is open or waits. Only news that were told twice are dropped.
    void keep(SceneRequest request);

    void start();
    bool hasStarted() const { return m_started; }
    void setAtHome(bool atHome);
    /// What opens at once while no greeting is open was asked for.
    void noticePlayer();
    /// A scene has gone.
    void takePlaceOf(const Scene &left);
    void showWhatWaits();

private:
    void showNext(Scene::Kind kind);
    void showNextPopup();
    void showNextOverlay();
    std::optional<SceneRequest> takeNext(Scene::Kind kind);
    bool isHeldBack() const;
    bool isTold(const SceneRequest &request) const;
    bool isOpen(const QPointer<Scene> &scene) const;

    App &m_app;
    const ScenesManager &m_scenes;
    SceneQueue &m_queue;
    const Open m_open;
    bool m_started = false;
    bool m_popupHasLeft = false; // and nothing has taken its place yet, nor come up since
    QPointer<Scene> m_popup; // the last one that came by itself: the next waits for its end
    QPointer<Scene> m_overlay; // the same: popups wait as well
};

#pragma once

#include "scenequeue.h"

class App;
class ScenesManager;

/// Lets in what comes by itself, where there is room for its occasion: not before the start-up has finished, and never
/// over what has come by itself.
///
/// Two of what can wait may come into the lobby after the start. Then it is the player's, and one more follows each
/// time he is back from a screen or a game that he has opened. Only gifts are never too many.
class SceneUsher
{
public:
    using Open = std::function<Scene *(const SceneRequest &)>;

    SceneUsher(App &app, const ScenesManager &scenes, SceneQueue &queue, Open open);

    /// Only news that were told twice are dropped.
    void queue(SceneRequest request);

    void start();
    bool hasStarted() const { return m_started; }
    /// Whether the player is in the lobby, or in a screen above it.
    void setAtHome(bool atHome);
    /// What opens at once while nothing is open that came by itself was asked for.
    void noticePlayer();
    /// A scene has gone.
    void takePlaceOf(const Scene &left);
    void showWhatWaits();
    /// Nothing comes by itself while this goes on.
    void holdBack(const QString &why, std::function<bool()> goesOn) { m_holds.emplaceBack(why, std::move(goesOn)); }
    /// What waited when there was last room to give, and why: "<address> waits: a hand is busy".
    QStringList waiting() const { return m_waiting; }
    /// It has come by itself.
    bool hasBrought(const Scene *overlay) const { return m_overlay == overlay; }

private:
    QString whyWaits(const SceneRequest &request) const;
    QString whyAllWait() const;
    void noteWaiting(const QStringList &waiting);
    bool isShown(const SceneRequest &request) const;
    bool isOpen(const QPointer<Scene> &scene) const;

    App &m_app;
    const ScenesManager &m_scenes;
    SceneQueue &m_queue;
    const Open m_open;
    bool m_started = false;
    bool m_atHome = true;
    int m_room = 2; // for more of what can wait
    bool m_popupHasLeft = false; // and nothing has taken its place yet, nor come up since
    QPointer<Scene> m_popup; // the last one that came by itself: the next waits for its end
    QPointer<Scene> m_overlay; // the same: popups wait as well
    QList<std::pair<QString, std::function<bool()>>> m_holds;
    QStringList m_waiting;
};

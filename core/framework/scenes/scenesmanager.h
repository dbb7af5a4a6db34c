#pragma once

#include "app/app.h"
#include "sceneusher.h"

/// Opens and closes screens by address. An address names a compiled-in file and nothing else, for addresses also come
/// from the backend.
///
/// Popups stand above everything, several at once; one overlay at a time fills the stage, and closing it can bring
/// back the one it replaced. What is queued waits until SceneUsher lets it in.
class ScenesManager : public QObject
{
    Q_OBJECT
    APP_SINGLETON(ScenesManager)

public:
    explicit ScenesManager(App &app);
    ~ScenesManager() override { unloadAllScenes(); }

    /// The compiled-in file of an address, for all other views that the backend may name. Empty when there is none.
    Q_INVOKABLE static QUrl viewAt(const QString &address);

    /// Scenes live in this item, which fills the window, and are created by this engine.
    void setStage(QQmlEngine *engine, QQuickItem *stage);
    void setClock(std::function<QDateTime()> serverTime) { m_queue.setClock(std::move(serverTime)); }

    /// The open scene; null when it can't be opened, which is then in the log.
    Q_INVOKABLE Scene *showPopupScene(const QString &address, const QVariantMap &parameter = {},
                                      Scene *parent = nullptr);
    Q_INVOKABLE Scene *showOverlayScene(const QString &address, const QVariantMap &parameter = {},
                                        bool saveHistory = true);
    /// They open without a tap, when there is room for their occasion. The very same news are told once, unless they
    /// are Wanted: two equal purchases are thanked for twice.
    void queuePopupScene(const QString &address, Occasion occasion, const QVariantMap &parameter = {});
    void queueOverlayScene(const QString &address, Occasion occasion, const QVariantMap &parameter = {});
    /// Those that still wait don't come any more: all, or those whose parameter is meant.
    void dropQueued(const QString &address, const std::function<bool(const QVariantMap &)> &isMeant = {})
    {
        m_queue.dropAll(address, isMeant);
    }
    Scene *showBaseScene(const QString &address, const QVariantMap &parameter = {});

    /// Opens a popup and waits for what it closes with: invalid when the player gives no answer.
    QCoro::Task<QVariant> ask(QString address, QVariantMap parameter = {});
    /// The same with a popup that waits its turn among the news.
    QCoro::Task<QVariant> askInTurn(QString address, QVariantMap parameter = {});
    /// The same for QML: ask(address, parameter, answer => ...)
    Q_INVOKABLE void ask(const QString &address, const QVariantMap &parameter, const QJSValue &whenAnswered);

    Q_INVOKABLE void closeScene(const QString &address, bool showPrevious = true);
    Q_INVOKABLE void closeFeatureBarScene();
    Q_INVOKABLE void closeCurrentPopupScene();
    /// All but those that only the player closes.
    Q_INVOKABLE void closeAllPopupScenes();
    Q_INVOKABLE void closeCurrentOverlayScene(bool showPrevious = true);
    /// A fresh copy of the current overlay takes its place.
    Q_INVOKABLE void reloadOverlay(bool keepParameter = true);

    void blockSceneForSeconds(const QString &address, int seconds) { m_queue.block(address, seconds); }
    /// From now on only popups that are shown at once still open.
    void preventSceneLoading() { m_queue.shut(); }
    /// At once and without exit animations: the run ends.
    void unloadAllScenes();
    /// The start-up has finished: what was queued meanwhile opens now.
    void startQueue() { m_usher.start(); }
    /// Whether the player is in the lobby, or in a screen above it.
    void setAtHome(bool atHome) { m_usher.setAtHome(atHome); }
    /// How often the player has gone on by himself: he has opened or left a screen, or begun or left a game. What comes
    /// by itself doesn't count, nor does leaving it.
    int steps() const { return m_steps; }
    void countStep()
    {
        ++m_steps;
        Q_EMIT stepped();
    }
    /// Nothing comes by itself while this goes on, such as between two popups of a series; the log says why. At its end
    /// call showWhatWaits(), but from no destructor: the run may be ending.
    void holdBack(const QString &why, std::function<bool()> goesOn) { m_usher.holdBack(why, std::move(goesOn)); }
    /// Whatever kept it from coming may be over.
    void showWhatWaits() { m_usher.showWhatWaits(); }
    /// For the log and for failed tests.
    QStringList waiting() const { return m_usher.waiting(); }

    Q_INVOKABLE bool isSceneOpen(const QString &address) const { return scene(address) != nullptr; }
    Q_INVOKABLE bool doesSceneExist(const QString &address) const;
    bool isOverlayVisible() const { return m_overlay != nullptr; }
    bool isPopUpVisible() const;
    Scene *scene(const QString &address) const;
    Scene *currentOverlay() const { return m_overlay; }
    QList<Scene *> scenes() const { return m_scenes; }

Q_SIGNALS:
    /// The player has gone on by himself.
    void stepped();
    void sceneActivated(const QString &address);
    /// Comes also for a scene that was asked to close and wasn't open.
    void sceneRemoved(const QString &address);
    /// A popup or an overlay came or went.
    void coverageChanged();

private:
    Scene *open(const SceneRequest &request, Scene *parent = nullptr);
    Scene *create(const SceneRequest &request, qreal order);
    Scene *openInTurn(const SceneRequest &request);
    Scene *replaceOverlay(const SceneRequest &request, std::optional<SceneRequest> previous);
    void close(Scene *scene, bool showPrevious);
    void remove(Scene *scene);
    qreal orderOf(const SceneRequest &request, Scene *parent) const;
    void updateCoverage();
    void giveKeysToTop();

    App &m_app;
    QQmlEngine *m_engine = nullptr;
    QPointer<QQuickItem> m_stage;

    QList<Scene *> m_scenes; // in the order of opening
    QList<QPointer<Scene>> m_removed; // until the event loop deletes them
    QHash<Scene *, Scene *> m_parents;
    Scene *m_overlay = nullptr;
    std::optional<SceneRequest> m_previousOverlay;
    bool m_cameFromEvents = false; // the first of the overlays since the player left the lobby or a game
    int m_steps = 0;
    SceneQueue m_queue;
    SceneUsher m_usher;
};

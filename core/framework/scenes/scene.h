#pragma once

#include "foundation/scope.h"

#include <QPointer>
#include <QQuickItem>
#include <QTimer>

/// A screen that has an address: a base scene, a popup above everything, or an overlay that fills the stage.
///
/// It shields what lies below it from every touch. Whoever asked it a question gets the answer it closes with.
class Scene : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    /// What it was opened with; there before the first binding runs.
    Q_PROPERTY(QVariant parameter READ parameter NOTIFY parameterChanged)
    Q_PROPERTY(QString address READ address CONSTANT)
    /// Members of the parameter without which it makes no sense: then it doesn't open.
    Q_PROPERTY(QStringList needs MEMBER m_needs NOTIFY needsChanged)
    /// The scenes below stay visible. Unset: they do below popups, and don't below overlays.
    Q_PROPERTY(bool seeThrough READ isSeeThrough WRITE setSeeThrough NOTIFY coverageChanged)
    /// False while it is still coming in, so that what it will cover stays visible until then.
    Q_PROPERTY(bool entered MEMBER m_entered NOTIFY coverageChanged)
    /// The scene is still hidden, until its pictures are there. The overlay that it replaces stays so long.
    Q_PROPERTY(bool waiting MEMBER m_waiting NOTIFY waitingChanged)
    /// Base scenes stay alive while another one is shown.
    Q_PROPERTY(bool shown READ isShown WRITE setShown NOTIFY coverageChanged)
    /// No other popup or overlay is open.
    Q_PROPERTY(bool alone READ isAlone NOTIFY aloneChanged)
    /// The player leaves it: he comes back to where he set out. Else it makes room for what comes next.
    Q_PROPERTY(bool leftByPlayer MEMBER m_leftByPlayer)
    /// What its parameter needs for another screen to lead back to where the player was.
    Q_PROPERTY(QVariantMap whereabouts MEMBER m_whereabouts)
    /// Nothing comes by itself above it.
    Q_PROPERTY(bool undisturbed MEMBER m_undisturbed)
    /// It has to be read: only the player closes it.
    Q_PROPERTY(bool kept MEMBER m_kept)
    /// The feature whose sound switch counts for the buttons in it, and their sound unless they have one of their own.
    Q_PROPERTY(QString soundFeature MEMBER m_soundFeature)
    Q_PROPERTY(QString clickSoundAddress MEMBER m_clickSoundAddress)
    /// Runs before the scene goes, for two seconds at the most.
    Q_PROPERTY(QObject *exitAnimation MEMBER m_exitAnimation NOTIFY exitAnimationChanged)

public:
    enum class Kind { Base, Popup, Overlay };
    Q_ENUM(Kind)

    explicit Scene(QQuickItem *parent = nullptr);
    ~Scene() override;

    /// The one that the item stands in; null outside of all.
    static Scene *of(QQuickItem *item);

    QVariant parameter() const { return m_parameter; }
    QString address() const { return m_address; }
    Kind kind() const { return m_kind; }
    bool isSeeThrough() const { return m_seeThrough.value_or(m_kind != Kind::Overlay); }
    void setSeeThrough(bool seeThrough);
    bool isShown() const { return m_shown; }
    void setShown(bool shown);
    /// While it fades away, the one below is there again.
    bool covers() const { return m_shown && m_entered && !m_fading && !isSeeThrough(); }
    bool isClosing() const { return m_closing; }
    bool isAlone() const { return m_alone; }
    bool isUndisturbed() const { return m_undisturbed; }
    QString soundFeature() const { return m_soundFeature; }
    QString clickSoundAddress() const { return m_clickSoundAddress; }

    /// One that closes itself while it is being made doesn't open at all.
    Q_INVOKABLE void closeScene(const QVariant &answer = {});
    /// An overlay closed like this doesn't bring back the one before it.
    Q_INVOKABLE void closeSceneWithoutHistory();

Q_SIGNALS:
    void parameterChanged();
    void waitingChanged();
    void needsChanged();
    void coverageChanged();
    void aloneChanged();
    void exitAnimationChanged();
    /// The last moment to read from the scene; raised once.
    void closing();
    void closeRequested(bool withHistory);
    void gone();

protected:
    /// On its way out it takes no taps any more, and leaves none to what is below.
    bool childMouseEventFilter(QQuickItem *, QEvent *) override { return m_closing; }
    bool event(QEvent *event) override;

private:
    friend class ScenesManager;
    void leave(const Scene *successor = nullptr);
    void animateExit();

    QString m_address;
    Kind m_kind = Kind::Popup;
    QVariantMap m_parameter;
    QStringList m_needs;
    std::optional<bool> m_seeThrough;
    bool m_shown = true;
    bool m_entered = true;
    bool m_waiting = false;
    bool m_isOpen = false;
    bool m_closing = false;
    bool m_fading = false; // and no other takes its place
    bool m_alone = false;
    bool m_withHistory = true;
    bool m_leftByPlayer = false;
    QVariantMap m_whereabouts;
    bool m_undisturbed = false;
    bool m_kept = false;
    QString m_soundFeature;
    QString m_clickSoundAddress;
    QPointer<QObject> m_exitAnimation;
    QTimer m_patience;
    QVariant m_answer;
    std::optional<Later<QVariant>> m_question;
};

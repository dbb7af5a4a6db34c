#pragma once

#include "app/app.h"
#include "stories.h"

#include <QPointer>
#include <QQuickItem>

class JourneyWorlds;

/// Lets the totem tell its stories: one at a time, over whatever screen the player is in. A story never stands in the
/// way: when something that it wants to show isn't there, it ends.
class JourneyGuide : public QObject
{
    Q_OBJECT
    APP_SINGLETON(JourneyGuide)
    /// Counts up with every view, from 1; 0 while none is told.
    Q_PROPERTY(int view READ view NOTIFY changed)
    Q_PROPERTY(bool plus READ isPlus NOTIFY changed)
    /// Keys of what the totem says, one after the other.
    Q_PROPERTY(QStringList texts READ texts NOTIFY changed)
    /// What is lit; null for none.
    Q_PROPERTY(QQuickItem *target READ target NOTIFY changed)
    /// What takes the tap: the button on the card that is lit, or all that is lit.
    Q_PROPERTY(QQuickItem *button READ button NOTIFY changed)
    /// Closes the card that is lit; null where the totem asks for just that.
    Q_PROPERTY(QQuickItem *cross READ cross NOTIFY changed)
    /// Any tap closes the card that is lit, so it mustn't offer to play.
    Q_PROPERTY(bool closesCard READ closesCard NOTIFY changed)
    /// The player has asked for it: there is no tour to be left.
    Q_PROPERTY(bool explaining MEMBER m_explaining NOTIFY changed)

public:
    explicit JourneyGuide(App &app);

    int view() const { return m_view; }
    bool isPlus() const { return m_story && m_story->plus; }
    QStringList texts() const;
    QQuickItem *target() const { return m_target; }
    QQuickItem *button() const;
    QQuickItem *cross() const;
    bool closesCard() const;
    bool isTelling() const { return m_story != nullptr; }

    /// Whether this is still to be told. Who waits for a story asks here: the player may have left the tour, or the
    /// backend has none.
    bool willTell(int story) const;
    static void setPending(int story, bool pending);

    void reach(Stories::Moment moment);
    /// The player has asked for it, whether its moment has come or not.
    Q_INVOKABLE void explain(int story) { tell(story, true); }
    Q_INVOKABLE void factoryOpened() { reach(Stories::Moment::FactoryOpened); }
    Q_INVOKABLE void overchargeOpened() { reach(Stories::Moment::OverchargeOpened); }
    /// Something lies over the worlds that are the player's home, and is no screen of its own.
    Q_INVOKABLE void coverHome(bool covered) { m_homeCovered = covered; }
    Q_INVOKABLE void scoreShown() { reach(Stories::Moment::ScoreShown); }

    /// The player has tapped what is lit.
    Q_INVOKABLE void tapped() { answer(); }
    /// The player has tapped beside it, and the totem had finished.
    Q_INVOKABLE void tappedBeside();
    /// The player has read what is said about the thing that is lit.
    Q_INVOKABLE void understood();
    /// The player knows his way: no other story comes by itself.
    Q_INVOKABLE static void skipAll();
    /// The view has been closed in another way.
    Q_INVOKABLE void left();

Q_SIGNALS:
    void changed();
    void answered();
    /// The view makes room.
    void over();
    /// A story has begun and wasn't told to its end: what it would have led to is left to others.
    void brokenOff(int story);

private:
    static bool isPending(int story);
    bool tellsStories() const;
    void tell(int story, bool explaining = false);
    void leavePlace();
    bool canBeSkipped() const;
    void answer();
    void stop();
    Stories::State state() const;
    QCoro::Task<> run(const Stories::Story *told);
    Scene *screenOf(const Stories::Story &story) const;
    bool isScreenInFront() const;
    QCoro::Task<bool> screenSeen();
    QCoro::Task<bool> show(int story, Stories::Step step, int number);
    QCoro::Task<bool> unlock();
    QCoro::Task<QQuickItem *> find(QString name);
    QString nameOf(const char *target) const;
    QQuickItem *seek(const QString &name) const;
    void press(const char *name);
    QCoro::Task<> leaveView();

    App &m_app;
    JourneyWorlds &m_journey;
    const Stories::Story *m_story = nullptr;
    int m_view = 0;
    QPointer<QQuickItem> m_target;
    QPointer<Scene> m_screen; // that the story explains
    bool m_explaining = false;
    bool m_resting = false; // before its first view
    bool m_homeCovered = false;
    std::unique_ptr<Scope> m_scope; // of the story
};

#pragma once

#include "app/player/datamanager.h"

#include <QElapsedTimer>
#include <QQuickItem>

class RemoteConfig;

/// A banner: a view that slides in at the top of the screen, tells its news and goes again.
struct Notice {
    QString view; // its address
    QVariantMap data = {}; // what its properties begin with
    std::chrono::milliseconds time{5000};
    /// News can wait: they lie over no popup and no screen, whose title would be lost, but come afterwards.
    bool isNews = true;
    /// What somebody else has won doesn't wait: it is told in the lobby and beside a game only, and not in a great
    /// moment of the player's own.
    bool ofOthers = false;
    /// Asked of news that have waited: false for what the player has seen or done meanwhile.
    std::function<bool()> holds = {};
};

/// Short news above all scenes, one at a time, and the broadcasts that tell of other players.
class Notifications : public QObject
{
    Q_OBJECT
    APP_SINGLETON(Notifications)
    /// Empty while nothing is shown.
    Q_PROPERTY(QUrl view READ view NOTIFY changed)
    Q_PROPERTY(QVariantMap data READ data NOTIFY changed)
    /// Below the top bar, clear of balances and of a screen's title. A popup has its own title there.
    Q_PROPERTY(bool low MEMBER m_isLow NOTIFY changed)
    Q_PROPERTY(bool leaving READ isLeaving NOTIFY changed)

public:
    explicit Notifications(App &app);
    /// Lays the banners over everything on the stage.
    void showOn(QQmlEngine &engine, QQuickItem &stage);

    /// Dropped before the start-up has finished, and while another one is shown: then it answers false. Of news that
    /// wait, the latest of each view is kept.
    bool show(const Notice &notice);
    /// Tells of such moments.
    void addOwnMoment(std::function<bool()> isNow) { m_ownMoments += std::move(isNow); }
    /// In the place of any other: for what the player has to know.
    void showInstead(Notice notice);
    /// One line on what the player just did, in the place of any other banner. Without a key: "That didn't work."
    Q_INVOKABLE void showFailure(const QString &textKey = {});
    /// One line on what the player has bought or unlocked, when nothing else shows it.
    void showDone(const QString &textKey, const QString &icon, const QVariantMap &values = {});
    /// What its close button does.
    Q_INVOKABLE void close();

    QUrl view() const { return m_view; }
    QVariantMap data() const { return m_notice.data; }
    bool isLeaving() const { return m_leaving; }

    void parse(const Json &message);
    /// Its name or id stands in the message.
    bool isAboutThisPlayer(const Json &payload) const;

Q_SIGNALS:
    /// News of other players come once in a while only; those of this player always.
    void notificationReceived(const QString &type, const Json &payload);
    void changed();

private:
    bool isScreenTaken() const;
    void giveWay();
    void wait(const Notice &notice);
    void showWhatWaits();
    void remove();

    App &m_app;
    const UserData &m_user;
    const RemoteConfig &m_remote;
    QHash<QString, QElapsedTimer> m_lastOfType;
    QUrl m_view;
    Notice m_notice;
    QList<Notice> m_waiting;
    QTimer m_calm; // nothing has opened or closed for a while
    bool m_isLow = false;
    QList<std::function<bool()>> m_ownMoments;
    bool m_leaving = false;
    QTimer m_timer;
};

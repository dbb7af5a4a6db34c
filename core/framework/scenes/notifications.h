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
    /// News keep clear of the top bar: of balances, and of a screen's title.
    bool isNews = true;
    /// What somebody else has won lies over no popup and no screen: it is told in the lobby and beside a game only, and
    /// not in a great moment of the player's own.
    bool ofOthers = false;
};

/// Short news above all scenes, one at a time, and the broadcasts that tell of other players.
class Notifications : public QObject
{
    Q_OBJECT
    APP_SINGLETON(Notifications)
    /// Empty while nothing is shown.
    Q_PROPERTY(QUrl view READ view NOTIFY changed)
    Q_PROPERTY(QVariantMap data READ data NOTIFY changed)
    Q_PROPERTY(bool news MEMBER m_isNews NOTIFY changed)
    Q_PROPERTY(bool leaving READ isLeaving NOTIFY changed)

public:
    explicit Notifications(App &app);
    /// Lays the banners over everything on the stage.
    void showOn(QQmlEngine &engine, QQuickItem &stage);

    /// Dropped before the start-up has finished, and while another one is shown.
    void show(const Notice &notice);
    /// Tells of such moments.
    void addOwnMoment(std::function<bool()> isNow) { m_ownMoments += std::move(isNow); }
    /// In the place of any other: for what the player has to know.
    void showInstead(Notice notice);
    /// One line on what the player just did, in the place of any other banner. Without a key: "That didn't work."
    Q_INVOKABLE void showFailure(const QString &textKey = {});
    /// What its close button does.
    Q_INVOKABLE void close();

    QUrl view() const { return m_view; }
    QVariantMap data() const { return m_data; }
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
    void remove();

    App &m_app;
    const UserData &m_user;
    const RemoteConfig &m_remote;
    QHash<QString, QElapsedTimer> m_lastOfType;
    QUrl m_view;
    QVariantMap m_data;
    bool m_isNews = false;
    bool m_isOfOthers = false;
    QList<std::function<bool()>> m_ownMoments;
    bool m_leaving = false;
    QTimer m_timer;
};

#pragma once

#include "gameiconinfo.h"

#include <QElapsedTimer>
#include <QSet>
#include <QTimer>

/// The icons of all games: what they show, and what a tap on them does.
class GameIcons : public QObject
{
    Q_OBJECT
    APP_SINGLETON(GameIcons)
    /// Changes every five seconds, as long as the player is there: jackpots then show the bet that they need, and their
    /// amount again.
    Q_PROPERTY(bool showsBets MEMBER m_showsBets NOTIFY turned)

public:
    explicit GameIcons(App &app);

    GameIconInfo info(const QString &game, const QString &category) const;
    /// Starts the game, unless a badge takes the tap.
    void tap(const QString &game, const QString &category);
    /// Only the lock of the game stands in the way.
    void tapPlainly(const QString &slug);
    void hold(const QString &game);

    Q_INVOKABLE QString loyaltyName(int level) const;
    Q_INVOKABLE QString loyaltyPicture(int level) const;

Q_SIGNALS:
    /// An empty game stands for all.
    void changed(const QString &game);
    void turned();

private:
    void addMarks();
    void addLock();
    void findGreatest();

    App &m_app;
    QElapsedTimer m_sinceTouch;
    bool m_showsBets = false;
    qint64 m_greatJackpot = 0; // from here on an icon has a golden frame
    QTimer m_turn;
    QSet<QString> m_withoutLogo; // games that the log has told of
};

#pragma once

#include "app/app.h"
#include "framework/games/game.h"

/// The lobby as its screen shows it: the rows of games, and in which way they are laid out.
class Lobby : public QObject
{
    Q_OBJECT
    APP_SINGLETON(Lobby)
    Q_PROPERTY(QList<GamesCategory> categories READ categories NOTIFY categoriesChanged)
    /// The backend chooses between one long row and blocks that scroll down.
    Q_PROPERTY(bool isGrid READ isGrid NOTIFY layoutChanged)

public:
    explicit Lobby(App &app);

    QList<GamesCategory> categories() const;
    bool isGrid() const { return m_isGrid; }
    /// The player comes to the lobby.
    Q_INVOKABLE void refresh();
    /// Its home button.
    Q_INVOKABLE void noticeHome();

Q_SIGNALS:
    void categoriesChanged();
    void layoutChanged();

private:
    App &m_app;
    bool m_isGrid = false;
};

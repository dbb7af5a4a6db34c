#pragma once

#include "app/app.h"
#include "framework/games/game.h"

/// The lobby as its screen shows it: the rows of games, and in which way they are laid out.
class Lobby : public QObject
{
    Q_OBJECT
    APP_SINGLETON(Lobby)
    Q_PROPERTY(QList<GamesCategory> categories READ categories NOTIFY categoriesChanged)
    /// The same for a list in blocks: the backend may keep some out of those.
    Q_PROPERTY(QList<GamesCategory> blocks READ blocks NOTIFY categoriesChanged)
    /// The player may go to the lounge. There is none where its feature is off or waits for a higher level.
    Q_PROPERTY(bool hasLounge MEMBER m_hasLounge NOTIFY loungeChanged)
    /// The player is in the lounge.
    Q_PROPERTY(bool inLounge MEMBER m_inLounge NOTIFY viewChanged)
    /// The start has led him there, as he had asked: what else it brings waits until he goes on.
    Q_PROPERTY(bool arriving MEMBER m_isArriving NOTIFY hasArrived)
    /// The backend chooses between one long row and blocks that scroll down.
    Q_PROPERTY(bool isGrid READ isGrid NOTIFY layoutChanged)
    Q_PROPERTY(bool hasFavorites READ hasFavorites NOTIFY categoriesChanged)
    Q_PROPERTY(bool isEmpty READ isEmpty NOTIFY categoriesChanged)

public:
    explicit Lobby(App &app);

    QList<GamesCategory> categories() const;
    QList<GamesCategory> blocks() const;
    bool isGrid() const { return m_isGrid; }
    bool hasFavorites() const;
    bool isEmpty() const { return categories().isEmpty(); }
    /// The player comes to the lobby, or leaves it.
    Q_INVOKABLE void setHere(bool isHere);
    /// Reads its rows and its layout anew.
    void refresh();
    /// For its rows, when the backend has named none.
    Q_INVOKABLE void askAgain();
    /// Its home button.
    Q_INVOKABLE void noticeHome();
    /// The back key: from the lounge to the lobby, and from there out of the app.
    Q_INVOKABLE void goBack();

Q_SIGNALS:
    void categoriesChanged();
    void loungeChanged();
    void viewChanged();
    void hasArrived();
    void layoutChanged();

private:
    void setView(const QString &name);
    void lookForLounge();
    void goOn();

    App &m_app;
    bool m_isGrid = false;
    bool m_inLounge = false;
    bool m_isArriving = false;
    bool m_hasOpened = false;
    bool m_hasLounge = false;
};

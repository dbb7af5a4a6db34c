#pragma once

#include "app/app.h"

#include <QUrl>

/// The web page that a game is played in. The play scene shows it, in a view of its own for every page: what an earlier
/// view still has to say isn't heard.
class GamePage : public QObject
{
    Q_OBJECT
    APP_SINGLETON(GamePage)
    /// There is to be a view, although it may still be empty.
    Q_PROPERTY(bool wanted READ isWanted NOTIFY changed)
    Q_PROPERTY(QUrl address READ address NOTIFY changed)
    Q_PROPERTY(int number READ number NOTIFY changed)
    Q_PROPERTY(bool opened READ isOpened NOTIFY changed)
    Q_PROPERTY(QUrl standIn READ standIn CONSTANT)

public:
    explicit GamePage(App &app);

    /// A view that takes the place of every page from the next run on, so that tests play without the web engine.
    static void setStandIn(const QUrl &view);
    static QUrl standIn();

    /// False where no page can be shown at all.
    bool isPossible() const { return m_possible; }

    /// For every web view, before it is made: gets the window ready for pages. False when there can't be any.
    Q_INVOKABLE bool admitView();
    /// The same before the web engine is loaded, which looks at once for the graphics that it is to share.
    QCoro::Task<bool> admitEngine(Scope &scope);
    /// The process of the page that was opened last has ended, or it has led on to one that can't be shown.
    bool isLost() const { return m_lost; }
    /// The latter: opening it anew would lead there again.
    bool isBroken() const { return m_broken; }

    bool isWanted() const { return m_wanted; }
    QUrl address() const { return m_address; }
    int number() const { return m_number; }
    bool isOpened() const { return !m_address.isEmpty(); }

    /// Has an empty view made, so that the next page finds the web engine awake.
    void prepare();
    /// True when the page can be shown, false when it can't.
    QCoro::Task<bool> open(Scope &scope, QUrl address);
    /// The page is gone at once, and with it its sound.
    void close();

    /// From the view.
    Q_INVOKABLE void finishLoading(int number, bool succeeded);
    Q_INVOKABLE void lose(int number);
    /// There is no view, and trying again won't help.
    Q_INVOKABLE void giveUp();

Q_SIGNALS:
    void changed();
    /// Whatever was on it is gone.
    void lost();

protected:
    /// The back key is the client's. A page that was touched would keep it.
    bool eventFilter(QObject *window, QEvent *event) override;

private:
    bool prepareGraphics();

    App &m_app;
    bool m_possible;
    bool m_lost = false;
    bool m_broken = false;
    bool m_wanted = false;
    QUrl m_address;
    int m_number = 0;
    std::optional<Later<bool>> m_loaded;
};

#pragma once

#include "app/app.h"

class BaseFeature;

/// Where the player's picture and balances lead to.
class PlayerLinks : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(bool canBuy READ canBuy NOTIFY shopChanged)
    /// The support has answered and the player hasn't read it yet.
    Q_PROPERTY(bool hasSupportMessage READ hasSupportMessage NOTIFY supportMessageChanged)
    /// Not every platform has a chat, and not every player may write there.
    Q_PROPERTY(bool canAskSupport READ canAskSupport NOTIFY canAskSupportChanged)

public:
    explicit PlayerLinks(App &app);
    static PlayerLinks *create(QQmlEngine *engine, QJSEngine *) { return new PlayerLinks(App::of(engine)); }

    bool canBuy() const;
    bool hasSupportMessage() const { return m_unread; }
    bool canAskSupport() const;

    Q_INVOKABLE void openShop();
    Q_INVOKABLE void buyChips();
    Q_INVOKABLE void buyJokers();
    /// The support's answer comes first.
    Q_INVOKABLE void openProfile();
    Q_INVOKABLE void askSupport();

Q_SIGNALS:
    void shopChanged();
    void supportMessageChanged();
    void canAskSupportChanged();

private:
    QCoro::Task<> countMessages();
    void setUnread(bool unread);

    App &m_app;
    const BaseFeature *m_shop;
    bool m_unread = false;
};

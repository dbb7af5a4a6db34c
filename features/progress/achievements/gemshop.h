#pragma once

#include "app/app.h"
#include "features/status/trophyshop/trophyshopapi.h"
#include "framework/features/action.h"
#include "framework/features/loading.h"

/// Sells for the gems of achievements. Its goods change all at once.
class GemShop : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Achievements has it.")
    Q_PROPERTY(QList<TrophyItem> items READ items NOTIFY changed)
    Q_PROPERTY(QDateTime end MEMBER m_end NOTIFY changed)
    Q_PROPERTY(Loading *stock MEMBER m_stock CONSTANT)
    Q_PROPERTY(Action *buying MEMBER m_buying CONSTANT)

public:
    GemShop(App &app, QObject *parent);

    Q_INVOKABLE void enter();
    /// What was bought may have changed the player, the lobby and the golden slots.
    Q_INVOKABLE void leave();
    /// The goods have run out of time.
    Q_INVOKABLE void renew() { m_stock->replace(&GemShop::loadStock, this); }
    Q_INVOKABLE void buy(int id) { m_buying->run(&GemShop::bookItem, this, id); }

    /// Their balance lives in the trophy shop, which hears of it by itself only while it is on.
    void askForGems();
    /// With what the player can't buy yet marked.
    QList<TrophyItem> items() const;
    void setRank(int rank);

Q_SIGNALS:
    void changed();
    void itemBought(int id);

private:
    QCoro::Task<bool> loadStock();
    int countBought(int id) const;
    QCoro::Task<bool> lookFor(int id, int before);
    QCoro::Task<Outcome> bookItem(int id);
    void noticeSale(int id);

    App &m_app;
    QList<TrophyItem> m_items;
    QDateTime m_end = QDateTime::fromSecsSinceEpoch(0);
    int m_rank = 0;
    bool m_isOld = false; // something has gone wrong with the goods that we know
    bool m_open = false;
    bool m_hasSold = false;
    Loading *const m_stock = new Loading(this, [this] { return m_items.isEmpty(); });
    Action *const m_buying;
};

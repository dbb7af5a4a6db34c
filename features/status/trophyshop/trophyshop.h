#pragma once

#include "framework/features/feature.h"
#include "trophyshopapi.h"

/// Keeps the trophies and the gems of achievements that other features hand out, and sells for trophies.
class TrophyShop : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(TrophyShop)
    Q_PROPERTY(QString walletText READ walletText NOTIFY updated)
    Q_PROPERTY(QString gemsWalletText READ gemsWalletText NOTIFY updated)
    Q_PROPERTY(QList<TrophyItem> upperShelf READ upperShelf NOTIFY updated)
    Q_PROPERTY(QList<TrophyItem> lowerShelf READ lowerShelf NOTIFY updated)
    Q_PROPERTY(QDateTime assortmentEnd READ assortmentEnd NOTIFY updated)
    Q_PROPERTY(Loading *items MEMBER m_items CONSTANT)
    Q_PROPERTY(Action *buying MEMBER m_buying CONSTANT)

public:
    explicit TrophyShop(App &app);

    qint64 wallet() const { return m_wallet; }
    qint64 gemsWallet() const { return m_gemsWallet; }
    QString walletText() const;
    QString gemsWalletText() const;
    void setWallet(qint64 trophies);
    void setGemsWallet(qint64 gems);
    /// Asks for both balances; updated() follows.
    Q_INVOKABLE void requestWallet() { start(loadWallet()); }

    /// The first parameter is the key of a reward, whose card it scrolls to.
    void openMainScene(const QStringList &parameters) override;
    void handleReward(QString &key, SerializedReward &reward) const override;

    /// For the feature's own screens.
    Q_INVOKABLE void openFromBar();
    Q_INVOKABLE void beginVisit();
    Q_INVOKABLE void buy(int id) { m_buying->run(&TrophyShop::bookItem, this, id); }
    /// Where on its shelf the first card of that reward stands; -1 when there is none.
    Q_INVOKABLE int columnOf(const QString &slug) const;
    QList<TrophyItem> upperShelf() const { return priced(m_assortment.shelves[0]); }
    QList<TrophyItem> lowerShelf() const { return priced(m_assortment.shelves[1]); }
    QDateTime assortmentEnd() const { return m_assortment.end; }

Q_SIGNALS:
    void itemBought(int id);

protected:
    QCoro::Task<bool> initialize() override;
    QList<Teaser> teasers() const override;

private:
    QCoro::Task<bool> loadWallet();
    QCoro::Task<bool> loadItems();
    QCoro::Task<bool> fetch(TrophyAssortment &goods);
    QCoro::Task<bool> lookFor(int id, int before);
    QCoro::Task<Outcome> bookItem(int id);
    void parseMessage(const Json &payload);
    QList<TrophyItem> priced(QList<TrophyItem> items) const;
    QString keyOf(const TrophyItem &item) const;

    qint64 m_wallet = 0;
    qint64 m_gemsWallet = 0;
    TrophyAssortment m_assortment;
    Loading *const m_items = newLoading([this] { return upperShelf().isEmpty() && lowerShelf().isEmpty(); });
    Action *const m_buying = newAction();
};

#pragma once

#include "app/app.h"

class StoreCatalogue;

/// What something costs in the player's currency, for a price inside a sentence: `StorePrice { tier: 299 }`.
/// The store is asked four times; a price that it tells somebody else later is taken too.
class StorePrice : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    /// Stands for the offer of that tier. 0: nothing is for sale.
    Q_PROPERTY(int tier MEMBER m_tier NOTIFY tierChanged)
    /// A product of the store, in the place of the tier.
    Q_PROPERTY(QString productId MEMBER m_productId NOTIFY productIdChanged)
    /// Empty until the store has told.
    Q_PROPERTY(QString text READ text NOTIFY priceChanged)
    /// The store is still being asked.
    Q_PROPERTY(bool waiting READ isWaiting NOTIFY priceChanged)

public:
    explicit StorePrice(QObject *parent = nullptr) : QObject(parent) { }

    QString text() const { return m_text; }
    bool isWaiting() const { return m_waiting; }

Q_SIGNALS:
    void tierChanged();
    void productIdChanged();
    void priceChanged();

protected:
    void classBegin() override { }
    void componentComplete() override;
    /// The product whose price is shown; empty when there is none.
    const QString &shownProduct() const { return m_shown; }

private:
    void follow();
    bool takePrice();
    static QCoro::Task<> ask(Scope &scope, QPointer<StorePrice> self, int round);

    StoreCatalogue *m_catalogue = nullptr;
    int m_tier = 0;
    QString m_productId;
    QString m_shown;
    QString m_text;
    bool m_waiting = false;
    int m_round = 0; // an answer for an earlier product is of no use
};

#pragma once

#include "services/istore.h"
#include "services/outsideprompts.h"

/// A store in which everything has the price that its name tells, and no money moves.
class PaymentSheet : public IStore
{
    Q_OBJECT
public:
    explicit PaymentSheet(OutsidePrompts &prompts);

    QCoro::Task<Error> connectStore(QList<Definition> products) override;
    QCoro::Task<Error> fetch(QList<Definition> products) override;
    std::optional<StoreProduct> product(const QString &id) const override;
    void buy(const QString &id) override;
    void confirm(const QString &transactionId) override;

private:
    QCoro::Task<> askForMoney(StoreProduct product);

    OutsidePrompts &m_prompts;
    QHash<QString, StoreProduct> m_products;
    QList<StoreProduct> m_unconfirmed; // kept on the disk
};

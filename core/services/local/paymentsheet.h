#pragma once

#include "foundation/scope.h"
#include "services/istore.h"
#include "services/outsideprompts.h"

/// A store in which everything has the price that its name tells, and no money moves.
class PaymentSheet : public IStore
{
    Q_OBJECT
public:
    explicit PaymentSheet(OutsidePrompts &prompts);

    /// For developers. The product that goes missing is the one for 19.99.
    enum class Condition { Works, Slow, Unreachable, ProductMissing };
    Condition condition() const { return m_condition; }
    void setCondition(Condition condition);

    QCoro::Task<Error> connectStore(QList<Definition> products) override;
    QCoro::Task<Error> fetch(QList<Definition> products) override;
    std::optional<StoreProduct> product(const QString &id) const override;
    void buy(const QString &id, const Json &order) override;
    void confirm(const QString &transactionId) override;

private:
    QCoro::Task<> askForMoney(StoreProduct product, Json order);

    OutsidePrompts &m_prompts;
    QHash<QString, StoreProduct> m_products;
    QList<StoreProduct> m_unconfirmed; // kept on the disk
    Condition m_condition = Condition::Works;
    Scope m_scope;
};

#pragma once

#include "framework/features/feature.h"

/// A time of lower prices. The prices themselves come with packs and offers; this tells by how much they fell.
class PriceDrop : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(PriceDrop)
    Q_PROPERTY(int percentage READ percentage NOTIFY updated)
    Q_PROPERTY(bool discountActive READ discountActive NOTIFY updated)
    /// "-25%"; empty without a discount.
    Q_PROPERTY(QString text READ discountPercentage NOTIFY updated)

public:
    explicit PriceDrop(App &app);

    int percentage() const { return m_percentage; }
    bool discountActive() const { return m_percentage > 0; }
    QString discountPercentage() const;

    /// Of the factor on prices: 0.75 is 25, and 0 when it is no discount.
    static int percentageOf(double factor);

protected:
    bool isEvent(const EventConfigResponseData &config) const override;
    QCoro::Task<bool> activate() override;
    void deactivate() override;

private:
    void followClock();

    int m_percentage = 0;
};

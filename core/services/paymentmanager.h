#pragma once

#include <QObject>

/// The store of the device.
class PaymentManager : public QObject
{
    Q_OBJECT
public:
    virtual bool isInitialized() const = 0;

Q_SIGNALS:
    void initialized();
};

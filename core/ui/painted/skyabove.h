#pragma once

#include "painteditem.h"

class AssetManager;

/// Goes on with the first lines of a drawing above it.
class SkyAbove : public PaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    /// Of the drawing. Without it nothing is shown.
    Q_PROPERTY(QString address READ address WRITE setAddress NOTIFY addressChanged)
    /// No beam or star of a sky is drawn out into a stripe.
    Q_PROPERTY(bool soft READ isSoft WRITE setSoft NOTIFY softChanged)

public:
    using PaintedItem::PaintedItem;

    QString address() const { return m_address; }
    void setAddress(const QString &address) { change(m_address, address, &SkyAbove::addressChanged); }
    bool isSoft() const { return m_soft; }
    void setSoft(bool soft) { change(m_soft, soft, &SkyAbove::softChanged); }

Q_SIGNALS:
    void addressChanged();
    void softChanged();

protected:
    void componentComplete() override;
    void paint() override;

private:
    AssetManager *m_assets = nullptr;
    QString m_address;
    bool m_soft = true;
};

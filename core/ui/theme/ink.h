#pragma once

#include "themerecords.h"

#include <QQuickItem>

/// The colours of texts for the place where an item stands: `color: Ink.soft`. They can be read on every plate.
class Ink : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use it as Ink.main")
    QML_ATTACHED(Ink)
    Q_PROPERTY(QColor main READ main NOTIFY changed)
    /// Second lines and explanations.
    Q_PROPERTY(QColor soft READ soft NOTIFY changed)
    /// What may be overlooked.
    Q_PROPERTY(QColor quiet READ quiet NOTIFY changed)
    /// Amounts, prices, jackpots and ranks.
    Q_PROPERTY(QColor value READ value NOTIFY changed)
    /// Done, free, new or on.
    Q_PROPERTY(QColor done READ done NOTIFY changed)
    /// Errors, and what can't be undone.
    Q_PROPERTY(QColor danger READ danger NOTIFY changed)
    Q_PROPERTY(QColor link READ link NOTIFY changed)

public:
    explicit Ink(QObject *parent);
    static Ink *qmlAttachedProperties(QObject *item) { return new Ink(item); }

    QColor main() const { return m_ink.main; }
    QColor soft() const { return m_ink.soft; }
    QColor quiet() const { return m_ink.quiet; }
    QColor value() const { return m_ink.value; }
    QColor done() const { return m_ink.done; }
    QColor danger() const { return m_ink.danger; }
    QColor link() const { return m_ink.link; }

Q_SIGNALS:
    void changed();

private:
    void find();

    ThemeInk m_ink;
    QList<QMetaObject::Connection> m_ground;
};

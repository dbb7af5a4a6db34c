#include "chipcounter.h"

#include <QMetaProperty>

ChipCounter::ChipCounter(QObject *parent) : NumberTicker(parent)
{
    setEasing(QEasingCurve::OutCubic);
}

void ChipCounter::setTarget(QObject *target)
{
    if (std::exchange(m_target, target) != target)
        connectTarget();
}

void ChipCounter::setPropertyName(const QString &name)
{
    if (std::exchange(m_property, name.toUtf8()) != name.toUtf8())
        connectTarget();
}

void ChipCounter::setHeld(bool held)
{
    if (std::exchange(m_held, held) == held)
        return;
    Q_EMIT heldChanged();
    if (m_amount)
        follow();
}

void ChipCounter::countFrom(qint64 amount)
{
    run(amount, amount, 0);
    m_amount = amount;
    follow();
}

void ChipCounter::connectTarget()
{
    Q_EMIT targetChanged();
    if (!m_target || m_property.isEmpty())
        return;
    const auto *type = m_target->metaObject();
    const auto amount = type->property(type->indexOfProperty(m_property));
    const auto slot = staticMetaObject.method(staticMetaObject.indexOfSlot("follow()"));
    connect(m_target, amount.notifySignal(), this, slot);
    follow();
}

void ChipCounter::follow()
{
    if (m_held && m_amount)
        return;
    const auto amount = m_target->property(m_property).toLongLong();
    const auto before = std::exchange(m_amount, amount);
    if (before == amount)
        return;
    const bool grows = before && amount > *before;
    run(value().value_or(amount), amount, !before ? 0 : grows ? m_duration : m_duration / 2);
    if (grows)
        Q_EMIT gained();
}

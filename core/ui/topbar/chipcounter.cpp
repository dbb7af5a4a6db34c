#include "chipcounter.h"

#include "app/format.h"

#include <QMetaProperty>

ChipCounter::ChipCounter(QObject *parent) : QObject(parent)
{
    m_way.setStartValue(0.0);
    m_way.setEndValue(1.0);
    m_way.setEasingCurve(QEasingCurve::OutCubic);
    connect(&m_way, &QVariantAnimation::valueChanged, this, [this](const QVariant &share) {
        // a double alone is too coarse for great balances
        const auto passed = qint64(static_cast<long double>(m_to - m_from) * share.toDouble());
        show(share.toDouble() < 1 ? m_from + passed : m_to);
    });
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

QString ChipCounter::text() const
{
    return m_shown < 0 ? QString() : Format::toChipString(m_shown);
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
    const auto amount = m_target->property(m_property).toLongLong();
    if (amount == m_to && m_shown >= 0)
        return;
    m_way.stop();
    m_from = m_shown;
    m_to = amount;
    if (m_shown < 0) {
        show(amount);
        return;
    }
    const bool grows = m_to > m_from;
    m_way.setDuration(grows ? m_duration : m_duration / 2);
    m_way.start();
    if (grows)
        Q_EMIT gained();
}

void ChipCounter::show(qint64 amount)
{
    if (std::exchange(m_shown, amount) != amount)
        Q_EMIT textChanged();
}

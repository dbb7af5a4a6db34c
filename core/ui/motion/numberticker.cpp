#include "numberticker.h"

#include "app/player/format.h"

NumberTicker::NumberTicker(QObject *parent) : QObject(parent)
{
    m_way.setStartValue(0.0);
    m_way.setEndValue(1.0);
    m_way.setEasingCurve(QEasingCurve::InQuad);
    connect(&m_way, &QVariantAnimation::valueChanged, this, [this](const QVariant &share) {
        // What swings past its end would promise more than there is. A double alone is too coarse for great balances.
        const auto reached = std::clamp(share.toDouble(), 0., 1.);
        show(qint64(m_from + (static_cast<long double>(m_to) - m_from) * reached));
    });
    connect(&m_way, &QVariantAnimation::finished, this, [this] {
        show(m_to);
        Q_EMIT finished();
    });
}

QString NumberTicker::text() const
{
    return m_value ? Format::toChipString(*m_value) : QString();
}

void NumberTicker::setEasing(const QEasingCurve &easing)
{
    m_way.setEasingCurve(easing);
    Q_EMIT easingChanged();
}

void NumberTicker::run(qint64 from, qint64 to, int duration)
{
    m_way.stop();
    {
        const QSignalBlocker quiet(m_way); // it would tell once more how far the last run had come
        m_way.setDuration(duration);
    }
    m_from = from;
    m_to = to;
    m_way.start();
}

void NumberTicker::show(qint64 value)
{
    if (std::exchange(m_value, value) != value)
        Q_EMIT textChanged();
}

#include "spinbotchoice.h"

#include "app/player/format.h"

void SpinBotChoice::init(const QList<qint64> &values, qsizetype index, bool on)
{
    m_values = values;
    m_index = index >= 0 && index < values.size() ? index : 0;
    m_on = on;
    Q_EMIT changed();
}

std::optional<qint64> SpinBotChoice::value() const
{
    if (!m_on || m_values.isEmpty())
        return {};
    return m_values[m_index];
}

QString SpinBotChoice::amountText() const
{
    return Format::toChipString(m_values.value(m_index));
}

void SpinBotChoice::setOn(bool on)
{
    m_on = on;
    Q_EMIT changed();
}

void SpinBotChoice::raise()
{
    m_index += canRaise();
    Q_EMIT changed();
}

void SpinBotChoice::lower()
{
    m_index -= canLower();
    Q_EMIT changed();
}

#include "betarea.h"

#include "app/player/format.h"

static constexpr int whole = 10'000;

int BetArea::tenThousandths(double share)
{
    return share > 0 ? int(std::lround(std::min(share, 1.) * whole)) : 0;
}

qint64 BetArea::amountOf(qint64 wallet, int share)
{
    const int percent = share / 100;
    return wallet / 100 * percent + wallet % 100 * percent / 100;
}

QString BetArea::stakeText() const
{
    return Format::toChipString(m_amount);
}

void BetArea::setUp(int betStep, int maxBet)
{
    m_betStep = betStep;
    m_maxBet = std::min(maxBet, whole);
}

void BetArea::setWallet(qint64 chips)
{
    m_wallet = chips;
    // The chosen stake stays, unless it has become more than the pot takes.
    if (chips < m_amount || (m_maxBet > 0 && amountOf(chips, m_maxBet) < m_amount))
        setAmount(amountOf(m_wallet, m_step));
}

void BetArea::setExpiring(bool expiring)
{
    if (std::exchange(m_expiring, expiring) != expiring)
        Q_EMIT changed();
}

void BetArea::open()
{
    setAmount(amountOf(m_wallet, m_step));
    setDisplay(Ready);
}

void BetArea::start()
{
    if (display() != Ready)
        return;
    const int before = m_step;
    setDisplay(Betting);
    if (!add())
        setStep(before); // the highest share, of what the wallet holds now
    if (m_wallet == 0)
        m_step = before; // an empty wallet has no shares
}

bool BetArea::add()
{
    const int next = m_step + m_betStep;
    m_canAdd = display() == Betting && next <= m_maxBet;
    if (m_canAdd)
        setStep(next);
    else
        Q_EMIT changed();
    return m_canAdd;
}

bool BetArea::subtract()
{
    const int next = m_step - m_betStep;
    if (display() != Betting || next < 0)
        return false;
    m_canAdd = true;
    setStep(next);
    return m_display == Betting;
}

void BetArea::setStep(int step)
{
    m_step = step;
    setAmount(amountOf(m_wallet, step));
}

void BetArea::setAmount(qint64 amount)
{
    m_amount = amount;
    if (amount == 0 && m_display == Betting)
        setDisplay(Ready);
    else
        Q_EMIT changed();
}

void BetArea::setDisplay(DisplayState display)
{
    m_display = display;
    if (display == Ready)
        m_canAdd = true;
    Q_EMIT changed();
}

#include "duelcourse.h"

namespace Duel {

/// Only a start that is nearer than this is counted down to.
static constexpr qint64 prepareSeconds = 4000;

void Course::apply(const ClientMessage &message)
{
    if (std::holds_alternative<std::monostate>(message))
        offerStakes();
    else if (const auto *status = std::get_if<ClientStatus>(&message))
        follow(*status);
    else if (const auto *game = std::get_if<ClientGame>(&message))
        follow(*game);
    else if (m_phase == Stage::Won)
        m_phase = Stage::Quiet; // the prize is paid out
}

/// A loss has no message of its own: the round is finished, and then the player is where every duel begins.
void Course::offerStakes()
{
    m_decided = m_round.start;
    if (m_phase != Stage::Lost)
        m_phase = std::exchange(m_finished, false) ? Stage::Lost : Stage::Stakes;
}

/// For a rival: the players of the round aren't known yet, nor is its time if it is a new one.
void Course::wait(bool cancelable)
{
    m_round.users.clear();
    if (m_round.start == m_decided)
        m_round.start = {};
    m_phase = Stage::Waiting;
    m_cancelable = cancelable;
}

void Course::leaveResult()
{
    if (m_phase == Stage::Lost)
        m_phase = Stage::Stakes;
}

void Course::leave()
{
    if (m_phase != Stage::Lost)
        *this = {};
}

void Course::follow(const ClientStatus &status)
{
    if (status.status != UserStatus::Unknown)
        m_finished = false;
    switch (status.status) {
    case UserStatus::Unknown:
        m_stakes = status.amounts;
        offerStakes();
        break;
    case UserStatus::OptIn:
        m_decided = m_round.start;
        m_phase = Stage::Stakes;
        break;
    case UserStatus::Paid:
    case UserStatus::Matching:
        wait(status.status == UserStatus::Paid);
        break;
    case UserStatus::Running:
        m_phase = Stage::Race;
        break;
    case UserStatus::Pending:
        if (!status.reward)
            break;
        m_decided = m_round.start;
        m_phase = Stage::Won;
        m_reward = *status.reward;
        break;
    }
}

void Course::follow(const ClientGame &game)
{
    const bool isOver = game.status == GameStatus::Finished || game.status == GameStatus::Canceled;
    if (m_phase == Stage::Waiting) { // only a round with a rival ends the wait
        if (isOver || (game.start.isValid() && game.start == m_decided))
            return;
        m_round = game;
        if (game.users.size() >= 2)
            m_phase = Stage::Race;
        return;
    }
    const bool isLate = m_phase != Stage::Race && game.start.isValid() && game.start == m_decided;
    m_round = game;
    if (isLate)
        return;
    m_phase = game.status == GameStatus::Canceled ? Stage::Quiet : Stage::Race;
    m_finished = game.status == GameStatus::Finished;
}

std::optional<bool> Course::isStaked() const
{
    if (*this == Course())
        return {};
    return m_phase == Stage::Waiting || m_phase == Stage::Race || m_phase == Stage::Won;
}

Stage Course::stageAt(const QDateTime &now) const
{
    if (m_phase == Stage::Stakes && m_stakes.isEmpty())
        return Stage::Quiet; // there is nothing to choose from yet
    if (m_phase != Stage::Race && m_phase != Stage::Waiting)
        return m_phase;
    if (m_round.start.isValid() && now < m_round.start)
        return now.secsTo(m_round.start) < prepareSeconds ? Stage::Preparing : Stage::Waiting;
    if (m_round.users.size() >= 2)
        return Stage::Race;
    return m_phase == Stage::Waiting ? Stage::Waiting : Stage::Quiet;
}

QDateTime Course::nextChange(const QDateTime &now) const
{
    if ((m_phase != Stage::Race && m_phase != Stage::Waiting) || !m_round.start.isValid() || m_round.start <= now)
        return {};
    const auto countdown = m_round.start.addSecs(1 - prepareSeconds);
    return now < countdown ? countdown : m_round.start;
}

int Course::finalRank() const
{
    return m_phase == Stage::Won ? std::max(1, m_reward.place) : m_phase == Stage::Lost ? 2 : 0;
}

} // namespace Duel

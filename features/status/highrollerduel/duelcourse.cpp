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
    if (m_phase != Stage::Lost)
        m_phase = std::exchange(m_finished, false) ? Stage::Lost : Stage::Stakes;
}

void Course::leaveResult()
{
    if (m_phase == Stage::Lost)
        m_phase = Stage::Stakes;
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
        m_phase = Stage::Stakes;
        break;
    case UserStatus::Paid:
    case UserStatus::Matching:
        if (m_phase == Stage::Stakes)
            m_round.users.clear(); // a new duel, whose players aren't known yet
        m_phase = Stage::Waiting;
        m_cancelable = status.status == UserStatus::Paid;
        break;
    case UserStatus::Running:
        m_phase = Stage::Race;
        break;
    case UserStatus::Pending:
        if (!status.reward)
            break;
        m_phase = Stage::Won;
        m_reward = *status.reward;
        break;
    }
}

void Course::follow(const ClientGame &game)
{
    const bool sameRound = game.start == m_round.start;
    const bool isOver = m_phase == Stage::Won || m_phase == Stage::Lost
        || ((m_phase == Stage::Stakes || m_phase == Stage::Quiet) && game.start.isValid());
    m_round = game;
    if (sameRound && isOver)
        return; // a late word of a round that is decided
    if (game.status == GameStatus::Canceled) {
        m_finished = false;
        m_phase = Stage::Quiet;
    } else {
        m_phase = Stage::Race;
        m_finished = game.status == GameStatus::Finished;
    }
}

Stage Course::stageAt(const QDateTime &now) const
{
    if (m_phase == Stage::Stakes && m_stakes.isEmpty())
        return Stage::Quiet; // there is nothing to choose from yet
    if (m_phase != Stage::Race)
        return m_phase;
    if (m_round.start.isValid() && now < m_round.start)
        return now.secsTo(m_round.start) < prepareSeconds ? Stage::Preparing : Stage::Waiting;
    return m_round.users.size() < 2 ? Stage::Quiet : Stage::Race;
}

QDateTime Course::nextChange(const QDateTime &now) const
{
    if (m_phase != Stage::Race || !m_round.start.isValid() || m_round.start <= now)
        return {};
    const auto countdown = m_round.start.addSecs(1 - prepareSeconds);
    return now < countdown ? countdown : m_round.start;
}

int Course::finalRank() const
{
    return m_phase == Stage::Won ? std::max(1, m_reward.place) : m_phase == Stage::Lost ? 2 : 0;
}

} // namespace Duel

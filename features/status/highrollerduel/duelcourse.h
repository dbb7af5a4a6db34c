#pragma once

#include "duelmessage.h"

namespace Duel {

enum class Stage { Quiet, Stakes, Waiting, Preparing, Race, Won, Lost };

/// How the player's duel stands, from the first stake to the prize. It follows the server's messages in whatever order
/// they come, also after a lost line or a restart in the middle.
class Course
{
public:
    void apply(const ClientMessage &message);
    /// The player has seen that the duel is lost.
    void leaveResult();
    /// The player has left the duel, and the server will tell how it stands. A loss it tells only once.
    void leave();

    Stage stageAt(const QDateTime &now) const;
    /// When the stage changes by itself; invalid when it doesn't.
    QDateTime nextChange(const QDateTime &now) const;

    /// On offer; the last ones hold until others are told.
    const QList<qint64> &stakes() const { return m_stakes; }
    /// The stake can still be had back.
    bool isCancelable() const { return m_phase == Stage::Waiting && m_cancelable; }
    /// The player has a stake, a race or a prize in it; nothing while nobody has said.
    std::optional<bool> isStaked() const;
    /// The latest round, with its two players.
    const ClientGame &round() const { return m_round; }
    /// What a duel that is won brings.
    const ClientReward &reward() const { return m_reward; }
    /// The player's place in the end; 0 before.
    int finalRank() const;

    bool operator==(const Course &) const = default;

private:
    void follow(const ClientStatus &status);
    void follow(const ClientGame &game);
    void offerStakes();
    void wait(bool cancelable);

    Stage m_phase = Stage::Quiet; // Race stands for the whole round
    QList<qint64> m_stakes;
    bool m_cancelable = false;
    bool m_finished = false; // the round is over, and nobody has said who won
    ClientGame m_round;
    QDateTime m_decided; // when the last round began that is over
    ClientReward m_reward;
};

} // namespace Duel

#pragma once

#include "action.h"

#include <map>

class UserData;

inline bool isDone(const Outcome &outcome)
{
    return outcome.end == Outcome::End::Done;
}

/// Tells a refusal, in words of its own, from an answer that was lost.
Outcome outcomeOf(const Reply &reply, const QString &refusalKey = {});

/// How something ended that the backend books. It may have done so although its answer was lost, or refuse it because
/// it was sent twice: then reload() asks how things stand, and isBooked() reads it there. What was won flies in either
/// case. When an answer was lost and nothing is booked, nobody knows, for that may come yet: so it isn't called a
/// failure. A thing's own state is a proof, such as "collected". That it isn't named any more is one only where
/// everything that waits is listed; else the wallet tells (PaidIn).
///
/// Any other refusal is one, whatever the state is now: reload() only corrects what the player sees. It does so too
/// when the answer has been overtaken. Where nothing newer can be had, what that tells of the state counts after all,
/// if the feature takes it with takeState() or act().
///
/// Where reload() fails, it is called again later, until it's known how things stand: "You'll soon see whether it has
/// counted." So it holds no reference to what ends with the caller. Until then the same isn't sent again, but looked
/// for, where that could cost something twice.
///
/// reload() uses load() or read(), or says .force: the same question may be under way, and its answer be older than the
/// booking.
///
///     co_return co_await settle(reply, [this] { return loadState(); }, [this] { return m_state.isPaid(); }, won);
QCoro::Task<Outcome> settle(Outcome answer, std::function<QCoro::Task<bool>()> reload, std::function<bool()> isBooked,
                            QList<SerializedReward> won = {});
/// Only the reply itself tells a refusal. One that can't be used says so with fail().
template <std::same_as<bool> Flag>
QCoro::Task<Outcome> settle(Flag, std::function<QCoro::Task<bool>()>, std::function<bool()>,
                            QList<SerializedReward> = {})
    = delete;

/// For settle(), where balances and the like tell: asks for a heartbeat, and tells whether one came.
QCoro::Task<bool> reloadPlayer(App &app);

/// Whether chips and jokers have reached the wallet since this was made; no other reward can be found there.
class PaidIn
{
public:
    PaidIn(const App &app, const QList<SerializedReward> &won);
    bool operator()() const;

private:
    const UserData &m_user;
    qint64 m_chips; // the balance that proves it
    qint64 m_jokers;
    bool m_isKnown = false;
};

/// By prize, each made before its first request. When that answer is lost and the heartbeat after it, too, the wallet
/// may hold the prize at the second attempt: a balance taken then proves nothing any more.
///
///     const auto &isPaid = m_attempts.try_emplace(id, app(), won).first->second;
using PaymentProofs = std::map<QString, PaidIn>;

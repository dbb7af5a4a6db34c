#include "settle.h"

#include "app/backend/openend.h"
#include "app/player/userdata.h"
#include "app/session/session.h"
#include "foundation/delayed.h"
#include "foundation/unasked.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto noAnswer = u"div.no_answer"_s;
/// On a line where even this is too short, the player would rather hear that nobody knows.
static constexpr auto longest = ApiTimes().connect + ApiTimes().answer;

Outcome outcomeOf(const Reply &reply, const QString &refusalKey)
{
    Outcome outcome(reply);
    if (outcome.end == Outcome::End::Failed)
        outcome.textKey = outcome.mayBeBooked ? noAnswer : refusalKey;
    return outcome;
}

QCoro::Task<Outcome> settle(Outcome answer, std::function<QCoro::Task<bool>()> reload, std::function<bool()> isBooked,
                            QList<SerializedReward> won)
{
    const bool mayBeBooked = answer.end == Outcome::End::Failed && answer.mayBeBooked;
    if (answer.end == Outcome::End::Failed || (isDone(answer) && answer.overtaken)) {
        bool isKnown = co_await (isDone(answer)       ? unasked(reload)
                                     : answer.openEnd ? OpenEnd::look(answer.openEnd, reload)
                                                      : reload());
        if (!isKnown && isDone(answer)) // else what is done would be offered again
            isKnown = co_await unasked(reload);
        const bool isBookedNow = mayBeBooked && isKnown && isBooked();
        // A busy backend may book it yet, and refuse the next tap for that: so the doubt stays. And what wasn't sent
        // because of an earlier one may be there already, by a push: nobody asks the player to try again.
        if (mayBeBooked && !isBookedNow && (!isKnown || answer.isLost || answer.openEnd))
            co_return Outcome::failed(noAnswer);
        answer.overtaken &= !isKnown;
        if (isDone(answer) && answer.overtaken && answer.takeAfterAll)
            answer.takeAfterAll();
        if (isKnown && answer.doubt)
            *answer.doubt = false;
        if (isBookedNow)
            answer = true;
    }
    if (isDone(answer))
        answer.rewards += won;
    co_return answer;
}

QCoro::Task<bool> reloadPlayer(App &app)
{
    auto &session = app.get<Session>();
    if (!session.hasSession())
        co_return false;
    const Later<bool> ended(app.scope());
    QObject connections;
    QObject::connect(&session, &Session::reloaded, &connections, [ended](bool succeeded) { ended.set(succeeded); });
    delayAction(&connections, [ended] { ended.set(false); }, longest);
    session.reload(true);
    co_return co_await ended;
}

PaidIn::PaidIn(const App &app, const QList<SerializedReward> &won)
    : m_user(app.get<UserData>()), m_chips(m_user.walletChips()), m_jokers(m_user.walletJoker())
{
    for (const auto &reward : won) {
        const auto amount = reward.amount.toLongLong();
        const auto type = reward.type.toLower();
        const bool isChips = type == u"chips";
        if (amount <= 0 || !(isChips || type == u"joker" || type == u"jackpotjoker"))
            continue;
        (isChips ? m_chips : m_jokers) += amount;
        m_isKnown = true;
    }
}

bool PaidIn::operator()() const
{
    return m_isKnown && m_user.walletChips() >= m_chips && m_user.walletJoker() >= m_jokers;
}

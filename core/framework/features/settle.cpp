#include "settle.h"

#include "app/backend/askanew.h"
#include "app/player/userdata.h"
#include "app/session/session.h"
#include "foundation/delayed.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto noAnswer = u"div.no_answer"_s;
/// On a line where even this is too short, the player would rather hear that nobody knows.
static constexpr auto longest = ApiTimes().connect + ApiTimes().answer;

bool isLost(const Reply &reply)
{
    const auto &error = reply.error;
    return error && (error.httpStatus < 200 || error.httpStatus > 299 || error.code == error.httpStatus);
}

Outcome outcomeOf(const Reply &reply, const QString &refusalKey)
{
    return reply || !reply.sent ? Outcome(reply)
                                : Outcome::failed(isLost(reply) || reply.repeated ? noAnswer : refusalKey);
}

/// The same question may be under way: that answer is no news.
static QCoro::Task<bool> ask(const std::function<QCoro::Task<bool>()> &reload)
{
    const AskAnew anew;
    return reload();
}

QCoro::Task<Outcome> settle(Outcome answer, std::function<QCoro::Task<bool>()> reload, std::function<bool()> isBooked,
                            QList<SerializedReward> won)
{
    if (answer.end == Outcome::End::Failed) {
        if (!co_await ask(reload))
            co_return Outcome::failed(noAnswer);
        if (isBooked())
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

#include "leaderboardrows.h"

#include "app/player/format.h"
#include "foundation/text.h"

using namespace Qt::StringLiterals;

QList<SerializedReward> BookingGoal::chips() const
{
    const auto found = std::ranges::find(rewards, u"chips"_s, &SerializedReward::type);
    return found == rewards.end() ? QList<SerializedReward>() : QList{*found};
}

namespace Leaderboard {

QList<LeaderboardRow> createEntries(const QList<BookingGoal> &goals, const QList<LeaderboardUser> &users,
                                    const QString &ownId)
{
    QList<LeaderboardRow> rows;
    for (const auto &goal : goals) {
        const auto chips = goal.chips().value(0);
        rows += {.isGoal = true,
                 .level = goal.level,
                 .amount = goal.goal.amount - (goal.isFinished() ? 1 : 0),
                 .amountText = goal.goal.amountText,
                 .progress = goal.progress * 0.01,
                 .reward
                 = chips.amountText.isEmpty() ? Format::toChipString(Text::toLong(chips.amount)) : chips.amountText,
                 .finished = goal.isFinished()};
    }
    for (const auto &user : users)
        rows += {.own = !ownId.isEmpty() && user.id == ownId,
                 .userId = user.id,
                 .rank = user.rank,
                 .amount = user.amount,
                 .amountText = user.amountText};
    std::ranges::stable_sort(rows, [](const LeaderboardRow &left, const LeaderboardRow &right) {
        return left.amount != right.amount ? left.amount > right.amount : left.rank < right.rank;
    });
    return rows;
}

QList<LeaderboardRow> windowOf(const QList<LeaderboardRow> &rows)
{
    constexpr qsizetype most = 7, around = 3;
    const auto own = std::ranges::find(rows, true, &LeaderboardRow::own) - rows.begin();
    if (own == rows.size())
        return rows;
    if (own < around)
        return rows.first(std::min(most, rows.size()));
    // At its end the list is one row shorter.
    return own + around < rows.size() ? rows.mid(own - around, most) : rows.last(std::min(most - 1, rows.size()));
}

} // namespace Leaderboard

#include "racemodel.h"

#include <algorithm>

namespace Race {

static constexpr std::chrono::seconds clockFault{60};

const RacePlayer *Model::own() const
{
    const auto found = std::ranges::find_if(players, &RacePlayer::own);
    return found == players.end() ? nullptr : &*found;
}

QList<News> Model::apply(const Message &message, const QString &ownId, const QDateTime &now)
{
    if (const auto *status = std::get_if<Status>(&message))
        return follow(*status);
    if (const auto *game = std::get_if<Game>(&message))
        return follow(*game, ownId, now);
    if (std::holds_alternative<Claim>(message))
        return {News::Claim};
    players.clear();
    return {News::Unknown};
}

QList<News> Model::follow(const Status &status)
{
    wager = status.wager;
    if (!status.status) // newer than this client
        return {};
    result.reset();
    switch (*status.status) {
    case UserStatus::Unknown:
        return {News::Unknown};
    case UserStatus::Matching:
        return {News::Matching};
    case UserStatus::Running:
        return {News::Running};
    case UserStatus::Pending:
        result = status.result;
        resultSteps = status.steps;
        return {News::Pending};
    case UserStatus::Paid:
        return {News::Paid};
    case UserStatus::OptIn:
        return {News::OptIn};
    }
    return {};
}

QList<News> Model::follow(const Game &message, const QString &ownId, const QDateTime &now)
{
    // A line that was down may have missed the preparation.
    if (message.status == GameStatus::Preparing || message.id != game) {
        coins.clear();
        players.clear();
    }
    game = message.id;
    start = message.start;
    end = message.end;
    steps = message.steps;
    // Slots that a message doesn't carry stay as they are.
    for (qsizetype i = 0; i < message.coins.size(); ++i) {
        if (i < coins.size())
            coins[i] = message.coins[i];
        else
            coins += message.coins[i];
    }
    for (const auto &player : message.players) {
        auto found = std::ranges::find(players, player.userId, &RacePlayer::userId);
        if (found == players.end())
            found = players.insert(players.end(), player);
        *found = player;
        found->own = player.userId == ownId;
    }
    if (message.status == GameStatus::Finished)
        return {News::Updated, News::Finished};
    if (message.status == GameStatus::Canceled)
        return {News::Updated, News::Canceled};
    // The race runs, whatever the clock here says: that may have been moved since the start of the client.
    if (message.status == GameStatus::Running && start > now.addSecs(clockFault.count()))
        return {News::Updated};
    if (start > now.addSecs(countdownLead.count()))
        return {};
    // What stands before the start stays there until then.
    return {start > now ? News::Preparing : News::Updated};
}

} // namespace Race

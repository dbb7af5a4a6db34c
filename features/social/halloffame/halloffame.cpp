#include "halloffame.h"

#include "app/player/format.h"
#include "app/player/userdata.h"
#include "features/social/clubs/clubdatacache.h"
#include "foundation/text.h"
#include "framework/content/avatarcache.h"
#include "framework/features/settle.h"
#include "framework/games/gamelock.h"
#include "framework/games/gamesmanager.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/notifications.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto hallScene = u"halloffame/scenes/halloffame scene"_s;

QList<HallRow> withHeaders(const QList<HallRow> &places, const QList<RankingRewardGroup> &groups)
{
    QList<HallRow> rows;
    int last = 0; // the first place of the last header's group, which may be shared or missing
    for (const auto &row : places) {
        for (const auto &group : groups) {
            if (group.positionFrom <= last || group.positionFrom > row.place || group.positionTo < row.place)
                continue;
            last = group.positionFrom;
            rows += {.key = u"g%1"_s.arg(group.positionFrom),
                     .from = group.positionFrom,
                     .to = group.positionTo,
                     .rewards = group.rewardItems};
        }
        rows += row;
    }
    return rows;
}

static Endpoint endpoint(const char *path)
{
    return {.path = path, .showErrorToUser = true, .force = true};
}

void HallOfFame::openMainScene(const QStringList &)
{
    scenes().showOverlayScene(hallScene);
    start(requestStatus());
}

QList<Teaser> HallOfFame::teasers() const
{
    return {{.type = Teaser::Type::Bar, .view = u"halloffame/teaser/bar teaser"_s},
            {.type = Teaser::Type::Feature, .view = u"halloffame/teaser/feature teaser"_s}};
}

QCoro::Task<bool> HallOfFame::requestStatus()
{
    return load(m_status, {.path = "leaderboard2/ranking/status", .at = "data/rankingStatus"});
}

QStringList HallOfFame::prizes() const
{
    QStringList types;
    for (const auto &status : m_status) {
        if (status.hasOpenReward)
            types += status.type;
    }
    return types;
}

void HallOfFame::enter()
{
    ++m_visit;
    m_overviews.clear();
    m_rankings.clear();
    m_complete.clear();
    showRanking(u"winnings"_s);
}

void HallOfFame::showRanking(const QString &type)
{
    m_type = type;
    m_period.clear();
    m_overview->replace(&HallOfFame::requestOverview, this, type);
    Q_EMIT shownChanged();
}

void HallOfFame::showPeriod(const QString &period)
{
    m_period = period;
    if (!period.isEmpty())
        m_details->replace(&HallOfFame::requestDetails, this, m_type, period);
    Q_EMIT shownChanged();
}

QCoro::Task<bool> HallOfFame::requestOverview(QString type)
{
    if (m_overviews.contains(type))
        co_return true;
    const auto answer = co_await read<RankingOverview>(endpoint("leaderboard2/ranking/overview"), {{"type", type}});
    if (!answer)
        co_return false;
    m_overviews[type] = *answer;
    Q_EMIT shownChanged();
    for (const auto &ranking : answer->rankings)
        preload(ranking.items);
    if (answer->rewardItem.position > 0)
        start(showPrize(*answer, type));
    co_return true;
}

/// Only the whole ranking tells what a place brings, so it is asked for.
QCoro::Task<> HallOfFame::showPrize(RankingOverview overview, QString type)
{
    const int visit = m_visit;
    const auto place = overview.rewardItem.position;
    QVariantMap parameter{{u"place"_s, place}, {u"type"_s, type}};
    const auto paying = std::ranges::find(overview.rankings, true, &RankingPreview::hasRewards);
    // with several nobody knows which has paid
    if (std::ranges::count(overview.rankings, true, &RankingPreview::hasRewards) == 1) {
        const auto detail = co_await read<RankingDetail>({"leaderboard2/ranking/detail"},
                                                         {{"type", type}, {"period", paying->period}});
        for (const auto &group : detail ? detail->rewardGroups : QList<RankingRewardGroup>()) {
            if (group.positionFrom <= place && place <= group.positionTo)
                parameter[u"rewards"_s] = QVariant::fromValue(group.rewardItems);
        }
    }
    auto *hall = scenes().scene(hallScene);
    if (!hall || visit != m_visit) // a new visit tells of it by itself
        co_return;
    if (scenes().isSceneOpen(u"halloffame/scenes/collect scene"_s))
        m_overviews.remove(type); // another ranking's prize: the next tap asks for this one again
    else
        scenes().showPopupScene(u"halloffame/scenes/collect scene"_s, parameter, hall);
}

QCoro::Task<bool> HallOfFame::requestDetails(QString type, QString period)
{
    if (m_rankings.contains(type + period))
        co_return true;
    const auto answer
        = co_await read<RankingDetail>(endpoint("leaderboard2/ranking/detail"), {{"type", type}, {"period", period}});
    if (!answer)
        co_return false;
    m_rankings[type + period] = *answer;
    Q_EMIT shownChanged();
    preload(answer->ranking.items + QList{answer->currentItem});
    co_return true;
}

void HallOfFame::loadMoreItems()
{
    if (!m_loadsMore && m_rankings.contains(m_type + m_period) && !m_complete.contains(m_type + m_period))
        start(requestMore(m_type, m_period));
}

QCoro::Task<> HallOfFame::requestMore(QString type, QString period)
{
    m_loadsMore = true;
    const auto name = type + period;
    const auto known = m_rankings[name].ranking.items.size();
    const auto answer = co_await ask<QList<RankingItem>>({.path = "leaderboard2/ranking/items/get", .at = "data/items"},
                                                         {{"type", type}, {"period", period}, {"skipAmount", known}});
    if (!answer) // one drag asks many times
        co_await app().scope().delay(3s);
    m_loadsMore = false;
    if (!answer || !m_rankings.contains(name) || m_rankings[name].ranking.items.size() != known)
        co_return; // the next scroll asks again
    if (answer->isEmpty())
        m_complete += name;
    m_rankings[name].ranking.items += *answer;
    Q_EMIT shownChanged();
    preload(*answer);
}

QCoro::Task<> HallOfFame::collectPrize(QString type, QVariantList rewards)
{
    const auto isCollected = co_await act(
        m_status, {.path = "leaderboard2/ranking/rewards/collect", .force = true, .at = "data/rankingStatus"},
        {{"type", type}});
    const auto isPaid = [=, this] {
        const auto status = std::ranges::find(m_status, type, &RankingStatus::type);
        return status != m_status.end() && !status->hasOpenReward;
    };
    const auto end = co_await settle(isCollected, [this] { return requestStatus(); }, isPaid);
    if (!isDone(end)) {
        app().get<Notifications>().showFailure(end.textKey);
        co_return;
    }
    QList<SerializedReward> won;
    for (const auto &reward : rewards)
        won += reward.value<Reward>().source;
    app().get<RewardHelper>().fly(won);
}

void HallOfFame::preload(const QList<RankingItem> &items) const
{
    QStringList users, clubs;
    for (const auto &item : items) {
        if (item.isUser())
            users += item.refId;
        clubs += item.club();
    }
    clubs.removeAll(QString());
    start(app().get<AvatarCache>().load(users));
    start(app().get<ClubDataCache>().update(clubs)); // the number of members changes
}

HallRow HallOfFame::rowOf(const QString &type, const RankingItem &item) const
{
    const auto times = type == u"multipliers" ? u"x"_s : QString();
    HallRow row{.key = u"%1%2"_s.arg(item.refType, item.refId),
                .place = item.position,
                .userId = item.isUser() ? item.refId : QString(),
                .clubId = item.club(),
                .ofClub = !item.isUser(),
                .amount = Format::toChipString(item.value) + times,
                .shortAmount = times.isEmpty() ? Format::toChipString(item.value, Format::Short)
                                               : Format::toChipString(item.value) + times};
    if (const auto *game = app().get<GamesManager>().game(item.gameSlug)) {
        row.game = game->slug;
        row.gameTitle = game->title;
        row.gamePublisher = game->publisherName();
    }
    return row;
}

QVariantMap HallOfFame::podiums() const
{
    QVariantMap podiums;
    for (const auto &ranking : m_overviews.value(m_type).rankings) {
        QVariantList best;
        for (const auto &item : ranking.items.mid(0, 3))
            best += QVariant::fromValue(rowOf(m_type, item));
        if (!podiums.contains(ranking.period))
            podiums[ranking.period] = best;
    }
    return podiums;
}

QList<HallRow> HallOfFame::rows() const
{
    const auto detail = shown();
    QList<HallRow> rows;
    for (const auto &item : detail.ranking.items)
        rows += rowOf(m_type, item);
    return withHeaders(rows, detail.ranking.hasRewards ? detail.rewardGroups : QList<RankingRewardGroup>());
}

HallRow HallOfFame::ownRow() const
{
    const auto own = shown().currentItem;
    return own.position > 0 ? rowOf(m_type, own) : HallRow();
}

void HallOfFame::playGame(const QString &slug) const
{
    auto &games = app().get<GamesManager>();
    const auto *game = games.game(slug);
    if (game && !GameLock::explain(app(), *game))
        games.playGame(slug, {{u"event"_s, name()}});
}

QString HallOfFame::ordinal(int place) const
{
    return Text::toPlace(place, app().get<LocalizationManager>().locale());
}

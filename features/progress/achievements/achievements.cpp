#include "achievements.h"

#include "app/player/userdata.h"
#include "foundation/log.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/notifications.h"
#include "framework/texts/localization.h"
#include "services/kpimanager.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr int highestDrawnRank = 9;
static const auto hallAddress = u"achievements/scenes/achievementscene"_s;

Achievements::Achievements(App &app) : BaseFeature(app, u"achievement"_s)
{
    onLineReturned(app, this, [this] { m_overview->run(&Achievements::loadOverview, this); });
    connect(m_hall, &AchievementHall::storeChanged, this, &Achievements::setDirty);
}

QCoro::Task<bool> Achievements::initialize()
{
    on(u"_user_achievements"_s, [this](const Json &payload) { parseFinished(payload); });
    m_overview->run(&Achievements::loadOverview, this);
    co_await app().scope().signal(m_overview, &Loading::stateChanged);
    co_return m_refused || m_overview->state() != Loading::State::Failed;
}

QCoro::Task<bool> Achievements::loadOverview()
{
    const auto answer = co_await read<Json>({.path = "achievements/user/overview", .quietCodes = {403}});
    m_refused |= answer.error.code == 403;
    setDirty();
    if (!answer)
        co_return false;
    m_topCategories.clear();
    for (const auto &category : Records::readList<AchievementCategory>(answer.value["categories"])) {
        m_store.set(category);
        m_topCategories += category.categorySlug;
    }
    m_hotTopics = Records::readList<Achievement>(answer.value["hotTopics"]);
    for (const auto &topic : m_hotTopics)
        m_store.update(topic);
    takeUser(answer.value["user"]);
    co_return true;
}

QCoro::Task<bool> Achievements::loadSummary()
{
    const auto answer = co_await read<Json>({"achievements/user/summary"});
    if (answer)
        takeUser(answer.value["user"]);
    co_return bool(answer);
}

QCoro::Task<QList<Achievement>> Achievements::search(QString phrase)
{
    const auto answer = co_await ask<QList<Achievement>>(
        {.path = "achievements/user/search", .at = "data/achievements"}, {{"phrase", phrase}});
    co_return answer.value;
}

void Achievements::takeUser(const Json &user)
{
    if (!user.isObject())
        return;
    m_user = Records::read<AchievementUser>(user);
    m_known = true;
    m_shop->setRank(m_user.rank);
    setDirty();
}

void Achievements::parseFinished(const Json &payload)
{
    if (!payload["achievement"].isObject())
        return;
    const auto achievement = Records::read<Achievement>(payload["achievement"]);
    m_store.set(achievement);
    m_hall->renew();
    setDirty();

    const auto event = payload["event"].toText();
    const bool whole = event == u"achievement-finished";
    if (whole) {
        TrackingData tracked;
        if (!achievement.id().isEmpty())
            tracked.analytics = {{"achievement_id", achievement.id()}};
        app().get<KpiManager>().track(KpiManager::UnlockAchievement, tracked);
    }
    if ((whole || event == u"stage-finished") && !scenes().isSceneOpen(hallAddress))
        app().get<Notifications>().show({.view = u"achievements/prefabs/unlockachievementnotification"_s,
                                         .data = {{u"achievementData"_s, QVariant::fromValue(achievement)}},
                                         .time = 6s});
}

QCoro::Task<Outcome> Achievements::collectRewards(Achievement achievement)
{
    auto answer = co_await ask<Json>({.path = "achievements/user/stages/collect", .handleBadConnection = false},
                                     {{"achievementSlug", achievement.achievementSlug},
                                      {"gameSlug", achievement.gameSlug ? Json(*achievement.gameSlug) : Json()}});
    if (answer && !answer.value["achievement"].isObject())
        answer.fail(u"The achievement is missing"_s);
    if (!answer)
        Log::error(u"The rewards of %1 weren't collected"_s.arg(achievement.id()), "achievements");
    takeState(answer, [&] {
        m_store.takeChange(answer.value);
        takeUser(answer.value["user"]);
        m_hall->renew();
        setDirty();
    });
    const auto isPaid = [=, this] { return !m_store.renewed({achievement}).first().hasRewards(); };
    const auto outcome = co_await settle(
        answer, [=, this] { return reloadCategoryOf(achievement); }, isPaid, achievement.waitingRewards());
    if (isDone(outcome)) {
        m_shop->askForGems();
        Q_EMIT rewardsCollected(achievement.id());
    }
    co_return outcome;
}

QCoro::Task<bool> Achievements::reloadCategoryOf(Achievement achievement)
{
    const auto answer = co_await read<Json>({"achievements/user/category"},
                                            {{"slug", AchievementSlugs::whole(achievement.categorySlug)}});
    if (!answer)
        co_return false;
    m_store.takeList(answer.value);
    m_hall->renew();
    m_overview->run(&Achievements::loadOverview, this); // points, rank and the marks of the categories
    setDirty();
    co_return true;
}

void Achievements::openMainScene(const QStringList &)
{
    if (app().get<UserData>().level() >= activateLevel())
        showOverlay({});
}

void Achievements::showOverlay(const QVariant &achievement)
{
    scenes().showOverlayScene(hallAddress, {{u"achievementData"_s, achievement}});
}

void Achievements::enterHall(const QVariant &achievement)
{
    app().get<KpiManager>().track(KpiManager::AchievementsButtonFirstClick);
    m_overview->run(&Achievements::loadOverview, this);
    m_shop->askForGems();
    m_hall->enter(achievementIn(achievement));
}

QString Achievements::rankPicture(int rank)
{
    return u"achievements/images/icons/ranks/ico_rank_%1"_s.arg(std::clamp(rank, 0, highestDrawnRank));
}

QString Achievements::rankKey(int rank) const
{
    const auto name = u"achievements.rank_%1"_s.arg(qMax(0, rank));
    return app().get<LocalizationManager>().keyExists(name) ? name : u"achievements.rank_number"_s;
}

QString Achievements::gameName(const QString &slug) const
{
    const auto *game = app().get<GamesManager>().game(slug);
    return game ? game->title : QString();
}

QString Achievements::gamePicture(const QString &slug) const
{
    const auto *game = app().get<GamesManager>().game(slug);
    return game ? game->art(Game::Art::Thumbnail) : QString();
}

QList<AchievementCategory> Achievements::categories() const
{
    QList<AchievementCategory> categories;
    for (const auto &slug : m_topCategories)
        categories += m_store.category(slug);
    return categories;
}

QStringList Achievements::calling() const
{
    QStringList slugs;
    for (const auto &category : categories()) {
        if (category.hasUpdates)
            slugs += category.categorySlug;
    }
    return slugs;
}

void Achievements::handleReward(QString &key, SerializedReward &) const
{
    if (key == u"achievementpoints")
        key = u"achievement-points"_s;
    else if (key == u"gem")
        key = u"gems"_s;
}

QList<Teaser> Achievements::teasers() const
{
    if (m_refused)
        return {};
    return {{.type = Teaser::Type::Feature, .view = u"achievements/prefabs/feature teaser"_s}};
}

QList<PlacedView> Achievements::views() const
{
    QList<PlacedView> views{{.place = u"profile tiles"_s, .view = u"achievements/profile tile"_s, .order = 30}};
    if (isUnlocked() && m_known)
        views += {.place = u"wardrobe tiles"_s, .view = u"achievements/wardrobe tile"_s, .order = 30};
    return views;
}

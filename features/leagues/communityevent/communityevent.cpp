#include "communityevent.h"

#include "app/player/format.h"
#include "app/player/userdata.h"
#include "features/calendars/bonuscalendar/dailybonuscalendar.h"
#include "features/calendars/bonuscalendar/themes/bonuslook.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"

using namespace Qt::StringLiterals;

static constexpr char fairTag[] = "community-event";
static const auto mainSceneAddress = u"communityevent/scenes/mainscene"_s;
static const auto collectPopupAddress = u"communityevent/scenes/collectpopup"_s;
static const auto reloadId = u"goal reached"_s;

CommunityEvent::CommunityEvent(App &app) : BaseEvent(app, u"community-event"_s)
{
    connect(&app.get<DailyBonusCalendar>(), &DailyBonusCalendar::updated, this, &CommunityEvent::setDirty);
    onLineReturned(app, this, [this] { start(loadState(), fairTag); });
}

QCoro::Task<bool> CommunityEvent::activate()
{
    on(u"_broadcast_community-event"_s, [this](const Json &payload) { parseMessage(payload); });
    return loadState();
}

/// Whoever is there at its end reads how it went. One that is called off lets nobody join in any more.
void CommunityEvent::deactivate()
{
    if (!isWanted() && now() < end())
        scenes().closeScene(mainSceneAddress);
}

QCoro::Task<bool> CommunityEvent::loadState()
{
    auto answer = co_await read<CommunityData>({"community-event/event/get"});
    if (!answer)
        co_return false;
    take(std::move(answer.value));
    offerPrize();
    co_return true;
}

/// The next one waits while the last one is open. One from while the player was away is no news, however often the fair
/// is read before he is back in the lobby.
void CommunityEvent::offerPrize()
{
    const int milestone = m_data.collectableReward().milestone;
    if (!isActive())
        m_missedPrize = milestone;
    if (m_data.hasCollectableReward())
        scenes().queuePopupScene(collectPopupAddress, milestone == m_missedPrize ? Occasion::Missed : Occasion::News,
                                 {{u"milestone"_s, milestone}});
}

void CommunityEvent::take(CommunityData data)
{
    m_data = std::move(data);
    m_loaded = true;
    m_payIn = std::max(m_payIn, step());
    setDirty();
    Q_EMIT progressChanged();
}

void CommunityEvent::parseMessage(const Json &payload)
{
    const auto event = payload["event"].toText();
    Log::print(u"Community Event - Socket update - "_s + event, fairTag);
    if (event == u"milestone-finished") {
        m_data.user.paidIn = 0;
        setDirty();
        delayActionWithId(this, reloadId, [this] { start(loadState(), fairTag); }, std::chrono::seconds(dice(5, 14)));
    } else if (event == u"progress-update") {
        m_data.eventData.milestoneProgress = int(payload["progress"].toInteger());
        Q_EMIT progressChanged();
    }
}

void CommunityEvent::loadMissing()
{
    if (!m_loaded)
        m_loading->run(&CommunityEvent::loadState, this);
}

void CommunityEvent::openMainScene(const QStringList &)
{
    if (app().get<UserData>().level() >= activateLevel())
        showMainView();
}

QCoro::Task<Outcome> CommunityEvent::openFair()
{
    m_missedPrize = 0; // he has come for it
    if (!co_await loadState())
        co_return false;
    if (!isActive())
        co_return Outcome::failed(u"div.event_over"_s);
    m_payIn = step(); // that of another fair may not fit this one's steps
    co_return Outcome::leadsTo(mainSceneAddress);
}

QString CommunityEvent::participants() const
{
    return Format::toChipString(m_data.eventData.amountParticipants);
}

static QVariant shown(const CommunityPlayer &player)
{
    return player.exists() ? QVariant::fromValue(player.avatarData) : QVariant::fromValue(nullptr);
}

QVariant CommunityEvent::dayPlayer() const
{
    const auto &users = m_data.eventData.statistics.users;
    return shown(dayIsToday() ? users.diligentToday : users.diligentYesterday);
}

bool CommunityEvent::dayIsToday() const
{
    return !m_data.eventData.statistics.users.diligentYesterday.exists();
}

QVariant CommunityEvent::hourPlayer() const
{
    return shown(m_data.eventData.statistics.users.diligentLastHour);
}

QList<CommunityStage> CommunityEvent::stages() const
{
    const auto *running = m_data.milestone(goal());
    return running ? running->rewardStages.first(std::min<qsizetype>(3, running->rewardStages.size()))
                   : QList<CommunityStage>();
}

QList<SerializedReward> CommunityEvent::expected() const
{
    const auto *reached = m_data.currentRewardStage();
    return reached ? reached->rewards() : QList<SerializedReward>();
}

qint64 CommunityEvent::balance() const
{
    return app().get<DailyBonusCalendar>().data().collectables.amount;
}

QString CommunityEvent::balanceText() const
{
    return Format::toChipString(balance());
}

QString CommunityEvent::currencyKey() const
{
    const auto type = m_data.eventData.currency.type.toLower();
    return (type == u"dbccurrency" ? u"dbcurrency"_s : type) + u'-' + app().get<DailyBonusCalendar>().theme().name;
}

QString CommunityEvent::currencyPicture() const
{
    return m_loaded ? u"rewards/"_s + currencyKey() : QString();
}

void CommunityEvent::raisePayIn()
{
    setPayIn(raisedPayIn(m_payIn, step(), balance()));
}

void CommunityEvent::lowerPayIn()
{
    setPayIn(loweredPayIn(m_payIn, step()));
}

/// A button that is held down calls this again and again.
void CommunityEvent::setPayIn(int payIn)
{
    if (std::exchange(m_payIn, payIn) != payIn)
        setDirty();
}

QCoro::Task<Outcome> CommunityEvent::contribute()
{
    auto &calendar = app().get<DailyBonusCalendar>();
    const int payIn = m_payIn;
    if (payIn <= 0)
        co_return Outcome::cancelled();
    if (balance() < payIn) {
        if (calendar.packs().isEmpty()) // its shop is closed
            co_return Outcome::failed(app().get<BonusLook>().textKey(u"too_little"_s));
        calendar.showCurrencyShop();
        co_return Outcome::cancelled();
    }
    const int before = paidIn();
    auto answer = co_await ask<CommunityData>(
        {.path = "community-event/event/participate", .handleBadConnection = false}, {{"payIn", payIn}});
    if (answer.isNews() && answer->goal() == goal())
        take(std::move(answer.value));
    else if (answer.isNews()) // a goal was reached meanwhile
        co_await loadState();
    const auto outcome = co_await settle(answer, [this] { return loadState(); }, [&] { return paidIn() > before; });
    calendar.reload();
    if (!isDone(outcome))
        co_return outcome;
    m_payIn = step();
    // The payment flies from the button into the wheel.
    co_return QList{SerializedReward::of(u"dbcurrency"_s, payIn)};
}

QCoro::Task<Outcome> CommunityEvent::collectReward(int milestone)
{
    const auto won = m_data.collectableReward(milestone); // a newer one may wait behind it
    auto answer = co_await ask<QList<CommunityUserReward>>(
        {.path = "community-event/event/reward/collect", .at = "data/userRewards"}, {{"milestone", milestone}});
    if (answer.isNews() && answer->isEmpty()) { // it doesn't list what is left
        co_await loadState();
    } else if (answer.isNews()) {
        m_data.userRewards = std::move(answer.value);
        setDirty();
        offerPrize();
    }
    const auto isPaid = [=, this] {
        return std::ranges::any_of(m_data.userRewards, [=](const CommunityUserReward &reward) {
            return reward.milestone == milestone && reward.rewardStatus == u"collected";
        });
    };
    co_return co_await settle(answer, [this] { return loadState(); }, isPaid, won.rewards);
}

QList<Teaser> CommunityEvent::teasers() const
{
    return {{.type = Teaser::Type::Feature, .view = u"communityevent/teaser/feature teaser"_s, .endTime = end()}};
}

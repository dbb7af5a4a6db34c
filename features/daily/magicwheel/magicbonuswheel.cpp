#include "magicbonuswheel.h"

#include "app/player/userdata.h"
#include "app/session/session.h"
#include "app/start/config.h"
#include "foundation/log.h"
#include "framework/features/offers.h"
#include "framework/features/settle.h"
#include "framework/rewards/videoads.h"
#include "framework/start/startup.h"
#include "services/kpimanager.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

MagicBonusWheel::MagicBonusWheel(App &app) : BaseFeature(app, u"magic-wheel"_s)
{
    m_alarm.setSingleShot(true);
    m_alarm.setTimerType(Qt::PreciseTimer);
    connect(&m_alarm, &QTimer::timeout, this, &MagicBonusWheel::watch);
}

QList<Teaser> MagicBonusWheel::teasers() const
{
    if (isUnlocked() && !m_prize)
        return {};
    return {{.type = Teaser::Type::Bar, .view = u"magicbonuswheel/teaser/bar teaser"_s},
            {.type = Teaser::Type::Feature, .view = u"magicbonuswheel/teaser/feature teaser"_s}};
}

void MagicBonusWheel::onHeartbeat(const Heartbeat &heartbeat)
{
    const auto prize = MagicPrize::from(heartbeat->magicWheelBonus);
    if (!prize || !knowsDeeds(heartbeat))
        return;
    if (app().get<RemoteConfig>().magicWheelVideoTimeReduceFeatureEnabled())
        m_reduceTimeEnabled
            = heartbeat->advertisements.magicWheelRefreshReduce && app().get<VideoAds>().allowedOnPlatform();
    m_prize = prize;
    setSecondsUntilNextCollect(heartbeat->magicWheelBonus.nextBook);
}

void MagicBonusWheel::setSecondsUntilNextCollect(qint64 seconds)
{
    constexpr qint64 longest = std::chrono::seconds(24h * 20).count(); // more is nonsense
    seconds = qBound<qint64>(0, seconds, longest);
    // A time far back, so that the wheel stays ready when a heartbeat corrects the clock.
    m_nextCollectAble = seconds > 0 ? now().addSecs(seconds) : QDateTime::fromSecsSinceEpoch(0);
    if (seconds > 0) {
        m_doubled = false; // without a signal, so that a screen that is still open keeps its doubled sum
        watch();
    } else {
        m_alarm.stop();
    }
    setDirty();
}

/// In steps: a device that sleeps stops its timers.
void MagicBonusWheel::watch()
{
    if (const auto left = now().msecsTo(m_nextCollectAble); left > 0) {
        m_alarm.start(int(qMin<qint64>(left, 1000)));
        return;
    }
    setSecondsUntilNextCollect(0);
    app().get<Session>().reload(); // not when an answer has just come that leaves one second
}

std::chrono::seconds MagicBonusWheel::timeUntilCollect() const
{
    return std::chrono::seconds(qMax<qint64>(0, now().secsTo(m_nextCollectAble)));
}

void MagicBonusWheel::openMainScene(const QStringList &)
{
    if (m_prize && isActive())
        scenes().showPopupScene(u"magicbonuswheel/scenes/magicbonuswheel"_s);
}

bool MagicBonusWheel::offersDoubling() const
{
    return app().get<RemoteConfig>().magicWheelVideoDoubleFeatureEnabled() && app().get<VideoAds>().allowedOnPlatform();
}

void MagicBonusWheel::trackClick()
{
    app().get<KpiManager>().track(KpiManager::MagicBonusWheelFirstClick);
}

void MagicBonusWheel::wheelClosed()
{
    app().get<OfferManager>().trigger({.zone = u"magic-wheel"_s, .action = u"close"_s});
}

QCoro::Task<Outcome> MagicBonusWheel::collectPrize()
{
    if (!isCollectAble())
        co_return true; // it was collected elsewhere
    const auto won = SerializedReward::of(u"chips"_s, m_prize->sum() * (m_doubled ? 2 : 1));
    auto &user = app().get<UserData>();
    const int balance = user.walletRevision();
    auto answer = co_await send({"bonus"}, {{"type", "magicwheel"}, {"doubleReward", m_doubled}});
    const auto amount = answer.json["magicwheelBonus"]["amount"];
    const auto nextBook = answer.json["magicwheelBonus"]["nextBook"];
    const auto chips = answer.json["user"]["wallet"]["chips"];
    if (answer && (!amount || !nextBook || chips.toInteger(-1) < 0))
        answer.fail(u"The prize is missing"_s);
    if (!answer)
        co_return co_await settle(
            answer, [this] { return reloadPlayer(app()); }, [this] { return !isCollectAble(); }, {won});

    Log::print(u"Magic Bonus -> BonusRequest - HandleResponse"_s);
    m_doubled = false;
    setSecondsUntilNextCollect(nextBook.toInteger());
    user.takeBalance(chips, balance);
    askForFeedback();

    co_return QList{SerializedReward::of(u"chips"_s, amount.toInteger())};
}

QCoro::Task<Outcome> MagicBonusWheel::watchAndCollect()
{
    const auto end = co_await app().get<VideoAds>().watchVideo(VideoAds::Placement::Double);
    if (end == VideoAds::Result::NotNow)
        co_return Outcome::cancelled();
    // When the video can't play, the prize is doubled all the same.
    if (end != VideoAds::Result::Cancelled) {
        const Later<> read(app().scope());
        QObject reader;
        connect(this, &MagicBonusWheel::doubledSumRead, &reader, [read] { read.set(); });
        QTimer::singleShot(6s, &reader, [read] { read.set(); }); // the screen may have gone
        m_doubled = true;
        Q_EMIT doubledChanged();
        co_await read;
    }
    co_return co_await collectPrize();
}

QCoro::Task<Outcome> MagicBonusWheel::watchAndReduce()
{
    if (co_await app().get<VideoAds>().watchVideo(VideoAds::Placement::Reduction) != VideoAds::Result::Rewarded)
        co_return Outcome::cancelled();
    const auto before = m_nextCollectAble;
    const auto answer = co_await send({.path = "video/magicWheel", .handleBadConnection = false});
    if (answer)
        app().get<Session>().reload(true);
    // Each answer counts the seconds anew, and may differ by one or two.
    const auto isSooner = [=, this] { return m_nextCollectAble < before.addSecs(-10); };
    co_return co_await settle(answer, [this] { return reloadPlayer(app()); }, isSooner);
}

bool MagicBonusWheel::isFeedbackDue(int appStarts, int first, int each)
{
    return appStarts == first || (each > 0 && appStarts % each == 0);
}

void MagicBonusWheel::askForFeedback()
{
    const auto &remote = app().get<RemoteConfig>();
    if (app().get<Config>().platform() != Config::Platform::Windows && app().get<UserData>().level() <= 99
        && isFeedbackDue(StartUp::totalAppStartsSinceInstall(), remote.feedbackFirstShowAfterAppStarts(),
                         remote.feedbackShowAfterEachAppStarts()))
        scenes().queuePopupScene(u"feedback/scenes/feedback"_s, Occasion::News); // when the wheel has closed
}

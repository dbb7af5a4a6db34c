#include "outsidetools.h"

#include "app/session/accounts.h"
#include "foundation/enums.h"
#include "framework/features/teaseractions.h"
#include "framework/rewards/videoapi.h"
#include "services/frameworkmanager.h"
#include "services/local/accountchooser.h"
#include "services/local/adclips.h"
#include "services/local/telemetryjournal.h"

using namespace Qt::StringLiterals;

/// Null when the service is real.
template <class StandIn, class Service>
static StandIn *standInFor(const App &app)
{
    return dynamic_cast<StandIn *>(app.find<Service>());
}

void OutsideTools::componentComplete()
{
    const auto *ads = &app().get<VideoAds>();
    connect(ads, &VideoAds::interstitialVideoSuccess, this, [this] { tell(u"Interstitial shown"_s); });
    connect(ads, &VideoAds::interstitialVideoFailed, this, [this] { tell(u"Interstitial failed"_s); });
    connect(&app().get<Accounts>(), &Accounts::connectFailed, this,
            [this](int code) { tell(u"Not connected: %1"_s.arg(code)); });
}

int OutsideTools::advert() const
{
    const auto *clips = standInFor<AdClips, IAds>(app());
    return clips ? int(clips->condition()) : 0;
}

void OutsideTools::setAdvert(int condition)
{
    if (auto *clips = standInFor<AdClips, IAds>(app()))
        clips->setCondition(AdClips::Condition(condition));
    Q_EMIT changed();
}

int OutsideTools::analytics() const
{
    const auto *journal = standInFor<TelemetryJournal, ITelemetry>(app());
    return journal ? int(journal->condition()) : 0;
}

void OutsideTools::setAnalytics(int condition)
{
    if (auto *journal = standInFor<TelemetryJournal, ITelemetry>(app()))
        journal->setCondition(TelemetryJournal::Condition(condition));
    Q_EMIT changed();
}

bool OutsideTools::signInFails() const
{
    const auto *chooser = standInFor<AccountChooser, SignInProvider>(app());
    return chooser && chooser->isFailing();
}

void OutsideTools::setSignInFails(bool fails)
{
    if (auto *chooser = standInFor<AccountChooser, SignInProvider>(app()))
        chooser->setFailing(fails);
    Q_EMIT changed();
}

QCoro::Task<> OutsideTools::watch(VideoAds::Placement placement)
{
    const auto result = co_await m_scope.wait(app().get<VideoAds>().watchVideo(placement));
    tell(Enums::name(placement) + u": "_s + Enums::name(result));
}

QCoro::Task<> OutsideTools::list()
{
    const auto prizes = co_await m_scope.wait(VideoApi::rewardList(app()));
    QStringList lines;
    for (const auto &prize : *prizes)
        lines += u"%1 %2 (%3)"_s.arg(prize.reward.amount, prize.reward.type).arg(prize.weight);
    tell(prizes ? lines.join(u", "_s) : prizes.error.message);
}

QCoro::Task<> OutsideTools::book()
{
    const auto won = co_await m_scope.wait(VideoApi::bookRandom(app()));
    tell(won ? u"Won %1 %2"_s.arg(won->reward.amount, won->reward.type) : won.error.message);
}

void OutsideTools::showInterstitial()
{
    tell(u"Interstitial asked for"_s);
    app().get<TeaserActions>().run(u"show_interstitial"_s);
}

void OutsideTools::forgetConsent()
{
    app().get<IConsent>().reset();
    tell(u"Consent forgotten"_s);
}

void OutsideTools::showSupport()
{
    app().get<ISupportChat>().show();
}

void OutsideTools::tell(const QString &outcome)
{
    m_outcome = outcome;
    Q_EMIT changed();
}

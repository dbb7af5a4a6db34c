#include "videogifts.h"

#include "app/player/userdata.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/features/settle.h"
#include "framework/rewards/videoads.h"
#include "framework/rewards/videoapi.h"
#include "framework/texts/localization.h"

#include <QRandomGenerator>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto giftBoxScene = u"adgift/scenes/giftbox"_s;
static const auto earnedKey = u"video-gift-earned-"_s;

VideoGifts::VideoGifts(App &app) : BaseFeature(app, u"videoads"_s)
{
    connect(&app.get<VideoAds>(), &VideoAds::rewardedVideoSuccess, this, [this](VideoAds::Placement placement) {
        // another feature books this video, and the next one has to wait
        if (placement != VideoAds::Placement::Default) {
            delayActionWithId(this, u"video booked elsewhere"_s, [this] { start(askWhenNext()); }, 4s);
        } else if (!this->app().isReloading()) {
            Preferences::set(this->app().get<UserData>().ownKey(earnedKey), true);
            m_isFromEarlier = false;
            m_before.reset();
            scenes().showPopupScene(giftBoxScene);
        }
    });
}

/// The player has seen a video and closed the app before his pick: the gift is still his.
QCoro::Task<bool> VideoGifts::initialize()
{
    const auto &user = app().get<UserData>();
    // Earlier versions kept one for the whole device, with the name of whose it is.
    if (const auto before = u"video-gift-earned"_s;
        !user.id().isEmpty() && Preferences::get<QString>(before) == user.id()) {
        Preferences::set(user.ownKey(earnedKey), true);
        Preferences::remove(before);
    }
    m_isFromEarlier = Preferences::get<bool>(user.ownKey(earnedKey));
    if (m_isFromEarlier)
        scenes().queuePopupScene(giftBoxScene, Occasion::Missed);
    co_return true;
}

QList<Teaser> VideoGifts::teasers() const
{
    if (!app().get<VideoAds>().allowedOnPlatform())
        return {};
    return {{.type = Teaser::Type::Feature, .view = u"videoads/teaser/feature teaser"_s},
            {.type = Teaser::Type::Bar, .view = u"videoads/teaser/bar teaser"_s}};
}

void VideoGifts::openMainScene(const QStringList &)
{
    app().get<VideoAds>().showRewardVideoInfo();
}

QCoro::Task<> VideoGifts::askWhenNext()
{
    if (m_next > now() || app().get<VideoAds>().isBusy())
        co_return;
    const auto status = co_await VideoApi::bookable(app());
    if (!status)
        co_return;
    m_next = status->video ? QDateTime() : now().addSecs(status->nextVideo);
    setDirty();
}

QCoro::Task<bool> VideoGifts::loadChances()
{
    const auto list = co_await VideoApi::rewardList(app());
    if (!list)
        co_return false;
    Log::print(u"Reward Data loaded"_s, "ads");
    const QLocale locale(app().get<LocalizationManager>().localeLong());
    m_chances.clear();
    for (const auto &entry : list.value) {
        m_chances += QVariantMap{{u"reward"_s, QVariant::fromValue(entry.reward)},
                                 {u"chance"_s, locale.toString(entry.chance)}};
    }
    setDirty();
    co_return true;
}

QCoro::Task<Outcome> VideoGifts::book()
{
    const auto &user = app().get<UserData>();
    if (!m_before) // not at a second try: the gift may be in the wallet by then
        m_before = Balances{user.walletChips(), user.walletJoker()};
    const auto before = *m_before; // another video may end meanwhile
    auto booked = co_await VideoApi::bookRandom(app());
    // When the answer was lost, only the wallet tells what the gift was.
    const auto isInWallet = [&] {
        m_before.reset(); // the wallet is up to date: the next try compares with it
        const auto chips = user.walletChips() - before.chips, jokers = user.walletJoker() - before.jokers;
        booked.value.reward = SerializedReward::of(chips > 0 ? u"chips"_s : u"joker"_s, chips > 0 ? chips : jokers);
        return chips > 0 || jokers > 0;
    };
    const auto outcome = co_await settle(booked, [this] { return reloadPlayer(app()); }, isInWallet);
    // The gift stays open until it is booked, or until a later run was refused it as well.
    if (isDone(outcome) || (m_isFromEarlier && isRefused(booked)))
        Preferences::remove(user.ownKey(earnedKey));
    if (!isDone(outcome))
        co_return outcome;
    m_prize.clear();
    if (booked->reward != SerializedReward())
        m_prize += booked->reward;
    m_missed = booked->otherRewards;
    std::ranges::shuffle(m_missed, *QRandomGenerator::global());
    Q_EMIT prizeChanged();
    start(askWhenNext()); // the tile tells when the next one comes
    // The boxes show the prize. When they have closed, it flies home like any reward.
    co_return scenes().isSceneOpen(giftBoxScene) ? Outcome(true) : Outcome(m_prize);
}

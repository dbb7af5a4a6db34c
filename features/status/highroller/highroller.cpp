#include "highroller.h"

#include "app/player/datamanager.h"
#include "app/player/format.h"
#include "app/player/userdata.h"
#include "features/shop/offers/nativeoffers.h"
#include "foundation/log.h"
#include "foundation/numbers.h"
#include "foundation/preferences.h"
#include "framework/features/settle.h"
#include "framework/games/gamesmanager.h"
#include "framework/payment/paymentmanager.h"
#include "framework/scenes/basescenes.h"

using namespace Qt::StringLiterals;

/// Set before the client starts anew, so that it opens in the lounge.
static const auto toLoungeKey = u"highroller.toLounge"_s;
/// The id of a player who is a highroller, or was one and hasn't been told yet that he isn't any more.
static const auto memberKey = u"highroller.member"_s;
/// Of a player who has become one and hasn't been greeted yet: he may close the client in the middle of a game.
static const auto ungreetedKey = u"highroller.ungreeted_"_s;
static const auto becamePopup = u"highroller/scenes/highrollerbecame"_s;
static const auto infoPopup = u"highroller/scenes/highrollerinfo"_s;

Highroller::Highroller(App &app) : BaseFeature(app, u"highroller"_s)
{
    connect(&app.get<GamesManager>(), &GamesManager::gamesChanged, this, &Highroller::gamesChanged);
    connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, this, [this] {
        if (!m_offers.isEmpty())
            loadOffers(); // a bought one may be gone
    });
}

QCoro::Task<bool> Highroller::initialize()
{
    loadOffers();
    co_return true;
}

void Highroller::started()
{
    if (!Preferences::hasKey(toLoungeKey))
        return;
    Preferences::remove(toLoungeKey);
    if (isPlayerHighroller())
        app().get<BaseScenes>().goToLobbyScene({{u"view"_s, u"highroller"_s}});
}

void Highroller::onHeartbeat(const Heartbeat &heartbeat)
{
    if (heartbeat->json["highroller"].isEmpty()) {
        Log::error(u"No Highroller data found in heartbeat!"_s, "highroller");
        return;
    }
    const auto before = std::exchange(m_status, heartbeat->highroller);
    setDirty();
    if (m_first)
        m_countedPoints = m_status.points;
    const auto ungreeted = app().get<UserData>().ownKey(ungreetedKey);
    if (m_status.active) {
        if (!m_first && !before.active)
            Preferences::set(ungreeted, true);
        if (!before.active && Preferences::hasKey(ungreeted))
            welcome();
        m_renewing.start([this] { return renewGift(); });
        if (const auto &id = app().get<UserData>().id(); Preferences::get<QString>(memberKey) != id)
            Preferences::set(memberKey, id);
    } else {
        scenes().dropQueued(becamePopup); // it may have waited for the end of a long game
        Preferences::remove(ungreeted);
        if (hasEnded())
            scenes().queuePopupScene(infoPopup, Occasion::Missed);
        countGain(m_status.points - std::exchange(m_countedPoints, m_status.points));
    }
    m_first = false;
}

bool Highroller::hasEnded() const
{
    return !m_status.active && Preferences::get<QString>(memberKey) == app().get<UserData>().id();
}

bool Highroller::hearOfEnd()
{
    const bool isNews = hasEnded();
    if (isNews) {
        Preferences::remove(memberKey);
        scenes().dropQueued(infoPopup); // he has opened it himself
    }
    return isNews;
}

/// A player who gains many points is told what they could lead to.
void Highroller::countGain(int gain)
{
    if (gain <= 0)
        return;
    const auto key = app().get<UserData>().ownKey(u"LoyaltyPoints_"_s);
    const auto gains = HighrollerRules::afterGain(Preferences::get<qint64>(key), gain);
    Preferences::set(key, gains.sum);
    if (gains.enough)
        scenes().queuePopupScene(infoPopup, Occasion::Intro);
}

/// Below the level at which it starts, the shop already tells of it.
const HighrollerStatus &Highroller::status() const
{
    const auto &heartbeat = app().get<DataManager>().currentHeartbeat();
    return m_first && heartbeat ? heartbeat->highroller : m_status;
}

QDateTime Highroller::until() const
{
    return m_status.until > 0 ? QDateTime::fromSecsSinceEpoch(m_status.until) : QDateTime();
}

double Highroller::progress() const
{
    return Numbers::toFloatPercent(status().percentage);
}

static QString wayOf(int points, int required)
{
    return u"%1 / %2"_s.arg(Format::toChipString(points), Format::toChipString(required));
}

QString Highroller::pointsText() const
{
    return wayOf(status().points, status().requiredPoints);
}

QString Highroller::tilePointsText() const
{
    const int required = std::max(0, m_status.requiredPoints);
    return wayOf(std::clamp(m_status.points, 0, required), required);
}

QString Highroller::requiredText() const
{
    return Format::toChipString(status().requiredPoints);
}

QStringList Highroller::games() const
{
    QStringList slugs;
    for (const auto &game : app().get<GamesManager>().games()) {
        if (game.categories.contains(u"upper-floor"_s))
            slugs += game.slug;
    }
    return slugs;
}

void Highroller::openMainScene(const QStringList &)
{
    if (!isPlayerHighroller()) {
        openInfoLayer();
        return;
    }
    scenes().closeCurrentOverlayScene(false);
    app().get<BaseScenes>().goToLobbyScene({{u"view"_s, u"highroller"_s}});
}

/// The greeting comes last, in the lobby: from then on nothing else opens, because the client starts anew, in the
/// lounge.
void Highroller::welcome()
{
    connect(&scenes(), &ScenesManager::sceneActivated, this, [this](const QString &address) {
        if (address != becamePopup)
            return;
        scenes().preventSceneLoading();
        Preferences::remove(app().get<UserData>().ownKey(ungreetedKey));
    });
    scenes().queuePopupScene(becamePopup, Occasion::Gift);
}

void Highroller::openInfoLayer()
{
    scenes().showPopupScene(infoPopup);
}

void Highroller::openOfferSelection()
{
    scenes().showOverlayScene(u"highroller/scenes/highrollerofferselect"_s);
}

void Highroller::openHighrollerDuel()
{
    scenes().showOverlayScene(u"highrollerduel/scenes/infoscene"_s, {{u"isGame"_s, false}});
}

void Highroller::openOffer(const HighrollerNativeOfferResponse &offer)
{
    app().get<NativeOffers>().openOffer(offer.data);
}

void Highroller::reloadApp()
{
    Preferences::set(toLoungeKey, true);
    app().reload(u"Became Highroller"_s);
}

void Highroller::reportMissingReward()
{
    Log::error(u"No Reward provided for Highroller GiftScene!"_s, "highroller");
}

QCoro::Task<bool> Highroller::fetchOffers()
{
    const auto offers = co_await read<QList<HighrollerNativeOfferResponse>>({"highroller/offers"});
    if (!offers)
        co_return false;
    m_offers = HighrollerRules::tiles(offers.value);
    setDirty();
    co_return true;
}

QCoro::Task<> Highroller::renewGift()
{
    co_await fetchGift();
}

QCoro::Task<bool> Highroller::fetchGift()
{
    return load(m_gift, {.path = "highroller/gifts", .inBackground = true});
}

QCoro::Task<Outcome> Highroller::collect()
{
    if (!isPlayerHighroller() || !m_gift.isCollectable(now()))
        co_return Outcome::cancelled();
    const auto asked = m_gift.giftId; // a heartbeat may bring the next one before the answer
    const auto answer = co_await ask<Json>({"highroller/collect"}, {{"giftId", asked}});
    if (!answer)
        co_return co_await settle(answer, [this] { return fetchGift(); }, [&] { return m_gift.giftId != asked; });
    if (answer.isNews())
        m_gift = Records::read<GiftInfo>(answer.value["gift"]);
    else
        co_await fetchGift();
    setDirty();
    co_return Outcome::presents(u"highroller/scenes/highrollergift"_s,
                                {{u"reward"_s, answer.value["reward"].toVariant()}});
}

QList<Teaser> Highroller::teasers() const
{
    if (!isPlayerHighroller() && m_status.requiredPoints <= 0)
        return {}; // the player can't become one
    return {{.type = Teaser::Type::Feature, .view = u"highroller/teaser/feature teaser"_s},
            {.type = Teaser::Type::Bar, .view = u"highroller/teaser/bar teaser"_s}};
}

QList<PlacedView> Highroller::views() const
{
    if (!isPlayerHighroller())
        return {};
    return {{.place = u"top bar ground"_s, .view = u"highroller/trim"_s}};
}

#include "stickerpresenter.h"

#include "app/player/datamanager.h"
#include "foundation/delayed.h"
#include "foundation/preferences.h"
#include "framework/features/offers.h"
#include "framework/payment/paymentmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/start/startup.h"
#include "stickercollection.h"
#include "stickerscenes.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static QString sceneAt(const char *name)
{
    return u"stickercollection/scenes/"_s + QLatin1StringView(name);
}

static const auto packOpened = sceneAt("boosteropenscene");
static const auto packsExplained = sceneAt("stickerpackinfoscene");
static const auto setFinished = sceneAt("setfinishedscene");
static const auto wildStickersWon = sceneAt("wonwildstickerscene");
static const auto prestigeIntro = sceneAt("prestigeintroscene");

// In spite of its name, true until the introduction was shown.
static const auto prestigeIntroKey = u"sticker-collection-prestige-intro-shown"_s;

StickerPresenter::StickerPresenter(App &app, StickerCollection &album)
    : m_app(app), m_album(album), m_scenes(app.get<ScenesManager>())
{
    connect(&album, &BaseFeature::updated, this, &StickerPresenter::showNextSoon);
    connect(&app.get<PaymentManager>(), &PaymentManager::succeeded, this, &StickerPresenter::followPurchase);
    connect(&m_scenes, &ScenesManager::coverageChanged, this, &StickerPresenter::showNextSoon);
    m_scenes.holdBack(u"a series of popups goes on"_s, [this] { return m_afterPack && isPreparing(); });
    connect(&m_scenes, &ScenesManager::sceneActivated, this, [this](const QString &address) {
        m_app.get<StickerScenes>().greet(address);
        holdOffers();
        // Seen, even if the player never closes it.
        if (address == sceneAt("introscene") && m_album.collection().tutorials.showWelcomeLayer)
            m_album.confirmTutorial(u"showWelcomeLayer"_s);
        if (address == packsExplained)
            beginExplanation();
        if (address == prestigeIntro)
            Preferences::set(prestigeIntroKey, false);
    });
    connect(&m_scenes, &ScenesManager::sceneRemoved, this, [this](const QString &address) {
        holdOffers();
        if (address != packOpened)
            return;
        m_afterPack = true;
        followPack();
    });
}

void StickerPresenter::openAlbum()
{
    if (!m_album.isActive())
        return;
    m_scenes.showOverlayScene(sceneAt("mainscene"));
    renewAll();
    introducePrestige();
    if (m_album.collection().totalStickersOwned() > 0) // he has opened his first pack without an explanation
        explainPacks();
}

// One thing after the other

void StickerPresenter::renew(bool isMore)
{
    if (isMore && m_occasion == Occasion::Missed)
        m_occasion = Occasion::News;
    m_shown = {.wildStickers = m_shown.wildStickers, .lastRun = m_shown.lastRun};
}

void StickerPresenter::renewAll()
{
    renew();
    const auto &album = m_album.collection();
    // a full album has no use for wild stickers
    m_shown.wildStickers = album.totalStickersOwned() == album.totalStickers();
    showNextSoon();
}

void StickerPresenter::followPurchase(const Purchase &purchase)
{
    if (std::ranges::none_of(purchase.goods, [](const auto &good) { return good.type.contains(u"sticker"_s); }))
        return;
    m_occasion = Occasion::Wanted;
    renew();
    showNextSoon();
}

void StickerPresenter::beginPack()
{
    const bool isLast = m_album.collection().collectableStickerPacks < 2;
    if (m_occasion != Occasion::Wanted || isLast)
        m_occasion = Occasion::News;
}

void StickerPresenter::announceWildStickers(bool again)
{
    renew(!again);
    m_shown.wildStickers = again && m_scenes.isSceneOpen(wildStickersWon);
    showNextSoon();
}

StickerDue StickerPresenter::next() const
{
    return nextDue(m_album.collection(), m_album.wildStickers(), m_shown);
}

void StickerPresenter::showNextSoon()
{
    if (m_album.isActive() && !std::exchange(m_willShowNext, true))
        QMetaObject::invokeMethod(
            this,
            [this] {
                m_willShowNext = false;
                if (!m_showing && hasRoom() && next().kind != StickerDue::Kind::Nothing)
                    start(showNext());
                if (!isPreparing() && std::exchange(m_afterPack, false))
                    m_scenes.showWhatWaits();
            },
            Qt::QueuedConnection);
}

bool StickerPresenter::isPreparing() const
{
    return m_willShowNext || m_showing || m_album.isBooking() || m_album.isUnpacking();
}

bool StickerPresenter::isInAlbum() const
{
    return m_scenes.isSceneOpen(sceneAt("mainscene"));
}

/// In the album the next thing opens at once, elsewhere it waits for its turn: another screen may still be busy with
/// what has brought it. After a purchase it opens there, too.
bool StickerPresenter::hasRoom() const
{
    static const QStringList leafedThrough{sceneAt("setoverviewscene"), sceneAt("starshop")};
    const auto isBusy = [this](const Scene *scene) {
        const bool isOwn = scene->address().startsWith(u"stickercollection/");
        return scene->kind() == Scene::Kind::Popup
            ? (isOwn || isInAlbum()) && !leafedThrough.contains(scene->address())
            : scene->kind() == Scene::Kind::Overlay && !isOwn && m_occasion != Occasion::Wanted;
    };
    return m_album.isActive() && !m_album.isBooking() && std::ranges::none_of(m_scenes.scenes(), isBusy);
}

void StickerPresenter::present(const QString &address, Occasion occasion, const QVariantMap &parameter)
{
    const bool isNextPack = std::exchange(m_afterPack, false) && address == packOpened;
    m_scenes.dropQueued(address); // an earlier one that still waits is out of date
    if (isInAlbum())
        m_scenes.showPopupScene(address, parameter);
    else // the next pack comes before the news that have waited for the last one's end
        m_scenes.queuePopupScene(
            address, isNextPack && m_app.get<BaseScenes>().isLobbyActive() ? Occasion::Wanted : occasion, parameter);
}

QCoro::Task<> StickerPresenter::showNext()
{
    m_showing = true;
    const auto due = next();
    switch (due.kind) {
    case StickerDue::Kind::Nothing:
        break;
    case StickerDue::Kind::Pack:
        m_shown.packs = true;
        co_await showWaitingPack();
        break;
    case StickerDue::Kind::Set:
        m_shown.sets += due.set;
        co_await showFullSet(due.set);
        break;
    case StickerDue::Kind::Album:
        m_shown.album = true;
        present(sceneAt("collectionfinished"), m_occasion);
        break;
    case StickerDue::Kind::NextRun:
        co_await beginNextRun();
        break;
    case StickerDue::Kind::WildStickers:
        m_shown.wildStickers = true;
        present(wildStickersWon, m_occasion, {{u"count"_s, m_album.wildStickers()}});
        if (m_occasion == Occasion::Wanted) // it was the last of what he has bought
            m_occasion = Occasion::News;
        break;
    }
    m_showing = false;
    showNextSoon();
}

/// The player may open something while the backend answers. Then the pack is asked for again once there is room.
QCoro::Task<> StickerPresenter::showWaitingPack()
{
    const auto pack = co_await m_album.fetchPack();
    if (!pack || pack->stickers.isEmpty()) // an empty answer may also stand for "none left"
        co_return;
    if (hasRoom())
        present(packOpened, m_occasion, {{u"stickerPack"_s, QVariant::fromValue(*pack)}});
    else
        m_shown.packs = false;
}

QCoro::Task<> StickerPresenter::showFullSet(QString slug)
{
    const auto set = co_await m_album.fetchSet(slug);
    if (!set || set->status != SetMinimalObject::SetStatus::Collectable)
        co_return;
    if (hasRoom())
        present(setFinished, m_occasion, {{u"set"_s, QVariant::fromValue(*set)}});
    else
        m_shown.sets.remove(slug);
}

void StickerPresenter::noteLastRun()
{
    m_shown.lastRun = m_album.collection().run();
}

QCoro::Task<bool> StickerPresenter::beginNextRun()
{
    m_shown.nextRun = true;
    const auto before = m_album.collection();
    if (!co_await m_album.startNextRun())
        co_return false;
    const auto &now = m_album.collection();
    if (before.isPrestige ? now.theme == before.theme : now.run() == before.run()) {
        noteLastRun();
        co_return true;
    }
    co_await m_album.reload();
    // Only a player who is still in the album or before its prize is led to the new one.
    if (m_scenes.isSceneOpen(sceneAt("collectionfinishedrewardscene")) || m_scenes.isSceneOpen(sceneAt("mainscene")))
        start(reopen());
    co_return true;
}

QCoro::Task<> StickerPresenter::reopen()
{
    m_scenes.closeScene(sceneAt("setoverviewscene"));
    m_scenes.closeScene(sceneAt("mainscene"), false);
    co_await m_app.scope().delay(500ms);
    const bool introduces = m_album.collection().isPrestige;
    if (introduces)
        Preferences::set(prestigeIntroKey, false); // it is shown below, once the album has opened
    openAlbum();
    if (!introduces)
        co_return;
    co_await m_app.scope().delay(500ms);
    present(prestigeIntro, Occasion::Intro);
}

// Introductions

void StickerPresenter::introduce()
{
    auto &data = m_app.get<DataManager>();
    if (!m_album.collection().tutorials.showWelcomeLayer && !data.isIntroLayerShown())
        introducePrestige();
    else if (m_album.collection().tutorials.showWelcomeLayer && data.takeIntro())
        start(welcome());
}

QCoro::Task<> StickerPresenter::welcome()
{
    if (auto &startUp = m_app.get<StartUp>(); !startUp.isStarted())
        co_await m_app.scope().signal(&startUp, &StartUp::finished);
    co_await m_app.scope().delay(5s);
    if (m_album.collection().tutorials.showWelcomeLayer)
        m_scenes.queuePopupScene(sceneAt("introscene"), Occasion::Intro, {{u"whileNew"_s, true}});
}

void StickerPresenter::introducePrestige()
{
    if (m_album.collection().isPrestige && Preferences::get(prestigeIntroKey, true))
        present(prestigeIntro, Occasion::Intro);
}

/// After his first pack the player is led into the album, unless he is in a game or another screen.
void StickerPresenter::followPack()
{
    if (!m_album.collection().tutorials.showBoosterInfo || !m_album.isActive())
        return;
    if (isInAlbum() || (m_app.get<BaseScenes>().isLobbyActive() && !m_scenes.isOverlayVisible())) {
        openAlbum();
        explainPacks();
    } else {
        m_scenes.queuePopupScene(packsExplained, Occasion::Intro);
    }
}

void StickerPresenter::explainPacks()
{
    if (m_album.collection().tutorials.showBoosterInfo)
        m_scenes.showPopupScene(packsExplained);
}

/// Opens the album first when the explanation has waited for the lobby, for it stands above the album.
void StickerPresenter::beginExplanation()
{
    if (!m_album.collection().tutorials.showBoosterInfo)
        return;
    m_album.confirmTutorial(u"showBoosterInfo"_s);
    if (!isInAlbum())
        openAlbum();
}

void StickerPresenter::holdOffers()
{
    const bool introduces
        = m_scenes.isSceneOpen(sceneAt("introscene")) || m_scenes.isSceneOpen(sceneAt("stickerwelcomelayer"));
    if (introduces == std::exchange(m_holdsOffers, introduces))
        return;
    if (introduces)
        m_app.get<OfferManager>().blockOffers(m_album.name());
    else
        m_app.get<OfferManager>().unblockOffers(m_album.name());
}

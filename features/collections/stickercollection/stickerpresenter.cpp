#include "stickerpresenter.h"

#include "app/player/datamanager.h"
#include "features/slots/play/playscene.h"
#include "foundation/delayed.h"
#include "foundation/preferences.h"
#include "framework/features/offers.h"
#include "framework/start/startup.h"
#include "stickercollection.h"
#include "stickerscenes.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static QString sceneAt(const char *name)
{
    return u"stickercollection/scenes/"_s + QLatin1StringView(name);
}

static const auto packsExplained = sceneAt("stickerpackinfoscene");

// True while the introduction is still due.
static const auto prestigeIntroKey = u"sticker-collection-prestige-intro-shown"_s;

StickerPresenter::StickerPresenter(App &app, StickerCollection &album)
    : m_app(app), m_album(album), m_scenes(app.get<ScenesManager>())
{
    connect(&album, &BaseFeature::updated, this, &StickerPresenter::showNextSoon);
    connect(&m_scenes, &ScenesManager::coverageChanged, this, &StickerPresenter::showNextSoon);
    connect(&m_scenes, &ScenesManager::sceneActivated, this, [this](const QString &address) {
        holdOffers();
        // Seen, even if the player never closes it.
        if (address == sceneAt("introscene") && m_album.collection().tutorials.showWelcomeLayer)
            m_album.confirmTutorial(u"showWelcomeLayer"_s);
        if (address == packsExplained)
            beginExplanation();
    });
    connect(&m_scenes, &ScenesManager::sceneRemoved, this, [this](const QString &address) {
        holdOffers();
        if (address == sceneAt("boosteropenscene"))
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
    if (m_album.collection().totalStickersOwned() > 0) // the first pack was opened without him
        explainPacks();
}

// One thing after the other

void StickerPresenter::renew()
{
    m_shown = {.wildStickers = m_shown.wildStickers, .lastRun = m_shown.lastRun};
}

void StickerPresenter::renewAll()
{
    const auto &album = m_album.collection();
    const bool isFull = album.totalStickersOwned() == album.totalStickers(); // it has no use for wild stickers
    m_shown = {.wildStickers = isFull, .lastRun = m_shown.lastRun};
    showNextSoon();
}

void StickerPresenter::announceWildStickers(bool again)
{
    m_shown.wildStickers = again && m_scenes.isSceneOpen(sceneAt("wonwildstickerscene"));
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
                if (m_app.get<PlayScene>().isRacing() && !std::exchange(m_waitsForRace, true))
                    start(letRaceEnd());
                if (!m_showing && hasRoom() && next().kind != StickerDue::Kind::Nothing)
                    start(showNext());
            },
            Qt::QueuedConnection);
}

/// A pack can wait, rivals can't. Who has opened the album meanwhile wants to see it.
bool StickerPresenter::isRacing() const
{
    return (m_waitsForRace || m_app.get<PlayScene>().isRacing()) && !m_scenes.isOverlayVisible();
}

/// Its own result comes first.
QCoro::Task<> StickerPresenter::letRaceEnd()
{
    co_await m_app.get<PlayScene>().raceOver();
    m_waitsForRace = false;
    showNextSoon();
}

bool StickerPresenter::hasRoom() const
{
    // Screens that the player leafs through; all others are in the middle of something.
    static const QStringList quiet{sceneAt("setoverviewscene"), sceneAt("starshop")};
    const auto isBusy = [](const Scene *scene) {
        return scene->kind() == Scene::Kind::Popup
            ? !quiet.contains(scene->address())
            : scene->kind() == Scene::Kind::Overlay && !scene->address().startsWith(u"stickercollection/");
    };
    const bool packIsNext = m_waitingPack != 0 && !m_scenes.isOverlayVisible(); // it comes once the hand is still
    return m_album.isActive() && !m_album.isBooking() && !m_welcoming && !packIsNext && m_app.get<StartUp>().isStarted()
        && !isRacing() && std::ranges::none_of(m_scenes.scenes(), isBusy);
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
        m_app.get<StickerScenes>().open(u"collectionfinished"_s);
        break;
    case StickerDue::Kind::NextRun:
        co_await beginNextRun();
        break;
    case StickerDue::Kind::WildStickers:
        m_shown.wildStickers = true;
        m_app.get<StickerScenes>().open(u"wonwildstickerscene"_s, {{u"count"_s, m_album.wildStickers()}});
        break;
    }
    m_showing = false;
    showNextSoon();
}

/// The player may have opened something while the backend was asked: then it is asked again once there is room.
QCoro::Task<> StickerPresenter::showWaitingPack()
{
    const auto pack = co_await m_album.fetchPack();
    if (!pack || pack->stickers.isEmpty()) // an empty answer may also stand for "none left"
        co_return;
    if (hasRoom())
        showPack(*pack);
    else
        m_shown.packs = false;
}

void StickerPresenter::showPack(const StickerPackObject &pack)
{
    const auto address = sceneAt("boosteropenscene");
    const QVariantMap parameter{{u"stickerPack"_s, QVariant::fromValue(pack)}};
    // In the album it was asked for. A queue that still holds an opened one takes no other.
    if (m_scenes.isPopUpVisible() || m_scenes.isOverlayVisible() || !m_openedAhead.isEmpty()) {
        const bool waits = pack.id == m_waitingPack; // until the scene takes it
        m_scenes.showPopupScene(address, parameter);
        if (waits)
            m_openedAhead += pack.id;
        return;
    }
    m_scenes.queuePopupScene(address, Occasion::News, parameter);
    if (!m_scenes.isSceneOpen(address))
        m_waitingPack = pack.id;
}

bool StickerPresenter::takeTurn(int pack)
{
    if (m_openedAhead.remove(pack)) {
        renew(); // another one may have waited behind it
        showNextSoon();
        return false;
    }
    if (pack == m_waitingPack)
        m_waitingPack = 0;
    return true;
}

QCoro::Task<> StickerPresenter::showFullSet(QString slug)
{
    const auto set = co_await m_album.fetchSet(slug);
    if (!set || set->status != SetMinimalObject::SetStatus::Collectable)
        co_return;
    if (hasRoom())
        m_app.get<StickerScenes>().open(u"setfinishedscene"_s, {{u"set"_s, QVariant::fromValue(*set)}});
    else
        m_shown.sets.remove(slug);
}

QCoro::Task<bool> StickerPresenter::beginNextRun()
{
    m_shown.nextRun = true;
    const auto before = m_album.collection();
    if (!co_await m_album.startNextRun())
        co_return false;
    const auto &now = m_album.collection();
    if (before.isPrestige ? now.theme == before.theme : now.run() == before.run()) {
        m_shown.lastRun = now.run();
        co_return true;
    }
    co_await m_album.reload();
    // Who is neither in the album nor before its prize isn't called there from what he does now.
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
        Preferences::set(prestigeIntroKey, false); // it comes in a moment, and only once
    openAlbum();
    if (!introduces)
        co_return;
    co_await m_app.scope().delay(500ms);
    m_app.get<StickerScenes>().open(u"prestigeintroscene"_s);
}

// Introductions

void StickerPresenter::introduce()
{
    connect(&m_app.get<StartUp>(), &StartUp::finished, this, &StickerPresenter::showNextSoon, Qt::UniqueConnection);
    auto &isIntroduced = m_app.get<DataManager>().isIntroLayerShown;
    if (isIntroduced)
        return;
    if (m_album.collection().tutorials.showWelcomeLayer) {
        isIntroduced = true;
        start(welcome());
    } else {
        introducePrestige();
    }
}

QCoro::Task<> StickerPresenter::welcome()
{
    m_welcoming = true;
    if (auto &startUp = m_app.get<StartUp>(); !startUp.isStarted())
        co_await m_app.scope().signal(&startUp, &StartUp::finished);
    co_await m_app.scope().delay(5s);
    m_welcoming = false;
    // The gift of the day may still be open: it isn't closed for this. Nor is a game covered that he has begun.
    if (m_album.collection().tutorials.showWelcomeLayer)
        m_scenes.queuePopupScene(sceneAt("introscene"), Occasion::Intro, {{u"whileNew"_s, true}});
    showNextSoon(); // packs needn't wait for it
}

void StickerPresenter::introducePrestige()
{
    if (!m_album.collection().isPrestige || !Preferences::get(prestigeIntroKey, true))
        return;
    Preferences::set(prestigeIntroKey, false);
    m_app.get<StickerScenes>().open(u"prestigeintroscene"_s);
}

/// The first pack leads into the album, but doesn't stop a game that plays on without the player.
void StickerPresenter::followPack()
{
    const bool isMissed = std::exchange(m_packIsMissed, false);
    if (!m_album.collection().tutorials.showBoosterInfo || !m_album.isActive())
        return;
    if (isMissed) {
        m_scenes.queuePopupScene(packsExplained, Occasion::Intro);
    } else {
        openAlbum();
        explainPacks();
    }
}

void StickerPresenter::explainPacks()
{
    if (m_album.collection().tutorials.showBoosterInfo)
        m_app.get<StickerScenes>().open(u"stickerpackinfoscene"_s);
}

/// It stands above the album, also when it has waited for the lobby.
void StickerPresenter::beginExplanation()
{
    if (!m_album.collection().tutorials.showBoosterInfo)
        return;
    m_album.confirmTutorial(u"showBoosterInfo"_s);
    m_scenes.dropQueuedPopup(packsExplained);
    if (!m_scenes.isSceneOpen(sceneAt("mainscene")))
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

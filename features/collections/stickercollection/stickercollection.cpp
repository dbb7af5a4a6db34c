#include "stickercollection.h"

#include "app/player/datamanager.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/features/offers.h"
#include "framework/games/gamesmanager.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/notifications.h"
#include "framework/start/startup.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr char stickerTag[] = "sticker-collection";
static const auto stickerScenes = u"stickercollection/scenes/"_s;
static const auto albumAddress = stickerScenes + u"mainscene"_s;
// True while the introduction is still due.
static const auto prestigeIntroKey = u"sticker-collection-prestige-intro-shown"_s;

static const Endpoint getCollection{"sticker-collection/user/collection/get"};

StickerCollection::StickerCollection(App &app) : BaseFeature(app, u"sticker-collection"_s)
{
    connect(this, &BaseFeature::updated, this, &StickerCollection::showNextSoon);
    connect(&scenes(), &ScenesManager::coverageChanged, this, &StickerCollection::showNextSoon);
    connect(m_buying, &Action::changed, this, &StickerCollection::showNextSoon);
    connect(m_collecting, &Action::changed, this, &StickerCollection::showNextSoon);
    // The texts of the album come from the backend.
    connect(&app.get<LocalizationManager>(), &LocalizationManager::changed, this, [this] {
        if (isActive())
            start(change(getCollection));
    });
    connect(&scenes(), &ScenesManager::sceneActivated, this, &StickerCollection::holdOffers);
    connect(&scenes(), &ScenesManager::sceneRemoved, this, [this](const QString &address) {
        holdOffers();
        if (address == stickerScenes + u"boosteropenscene"_s)
            explainPacks();
    });
}

QCoro::Task<bool> StickerCollection::initialize()
{
    on(u"_user_sticker-collection"_s, [this](const Json &payload) { hearOfPlayer(payload); });
    on(u"_broadcast_sticker-collection"_s, [this](const Json &payload) { hearOfAll(payload); });
    co_return co_await change(getCollection);
}

void StickerCollection::started()
{
    connect(&app().get<StartUp>(), &StartUp::finished, this, &StickerCollection::showNextSoon, Qt::UniqueConnection);
    auto &isIntroduced = app().get<DataManager>().isIntroLayerShown;
    if (isIntroduced)
        return;
    if (m_collection.tutorials.showWelcomeLayer) {
        isIntroduced = true;
        start(welcome());
    } else {
        introducePrestige();
    }
}

QList<Teaser> StickerCollection::teasers() const
{
    return {{.type = Teaser::Type::Bar, .view = u"stickercollection/teaser/bar teaser/bar teaser"_s},
            {.type = Teaser::Type::Feature, .view = u"stickercollection/teaser/feature teaser/feature teaser"_s}};
}

RewardViews StickerCollection::rewardViews(const QString &key) const
{
    if (key != u"sticker-pack")
        return {};
    return {.extension = u"stickercollection/prefabs/common/sticker pack reward extension"_s,
            .bigView = u"stickercollection/prefabs/common/sticker pack big reward"_s};
}

// What the backend pushes

void StickerCollection::hearOfPlayer(const Json &payload)
{
    const auto event = payload["event"].toText();
    if (event == u"sticker-pack-received") {
        if (!payload["collectableStickerPacks"])
            return;
        m_collection.collectableStickerPacks = int(payload["collectableStickerPacks"].toInteger());
        m_shown.packs = false;
        setDirty();
    } else if (event == u"collection-update") {
        if (payload["collection"].isObject())
            take(Records::read<CollectionObject>(payload["collection"]));
    } else if (event == u"wild-sticker-received") {
        if (payload["exchangeableWildStickers"])
            m_shown.wildStickers = int(payload["exchangeableWildStickers"].toInteger());
        showNextSoon();
    } else if (event == u"collection-completed") {
        celebrate(payload, "name");
    } else if (event == u"show-layer") {
        if (payload["layer"].toText() == u"keep-playing")
            openKeepCollectingScene();
    } else if (event != u"sticker-received") { // the collection follows by itself
        reportUnknownEvent(payload);
    }
}

void StickerCollection::hearOfAll(const Json &payload)
{
    if (payload["event"].toText() == u"collection-completed")
        celebrate(payload, "userName");
    else
        reportUnknownEvent(payload);
}

void StickerCollection::celebrate(const Json &payload, const char *nameKey)
{
    if (!payload[nameKey] || !payload["avatarUrl"])
        return;
    app().get<Notifications>().show({.view = u"stickercollection/notifications/notification"_s,
                                     .data = {{u"theme"_s, payload["theme"].toText()},
                                              {u"userName"_s, payload[nameKey].toText()},
                                              {u"avatarUrl"_s, payload["avatarUrl"].toText()}},
                                     .time = 10s});
}

void StickerCollection::reportUnknownEvent(const Json &payload)
{
    Log::error(u"Unknown socket event '%1'"_s.arg(payload["event"].toText()), stickerTag);
}

// The collection

void StickerCollection::take(const CollectionObject &collection)
{
    const bool sameRun = collection.isSameRun(m_collection);
    m_shown = forgotten(m_shown);
    m_shown.noNextRun &= sameRun;
    if (!sameRun)
        m_sets = {};
    m_collection = collection;
    setDirty();
}

QCoro::Task<bool> StickerCollection::change(Endpoint endpoint, Fields fields)
{
    const auto answer = co_await ask<CollectionObject>(endpoint, fields);
    if (answer)
        take(answer.value);
    co_return bool(answer);
}

QCoro::Task<bool> StickerCollection::book(Endpoint endpoint, Fields fields, std::function<bool()> isDone)
{
    if (co_await change(endpoint, fields))
        co_return true;
    co_return co_await isDoneAnyway(isDone);
}

QCoro::Task<bool> StickerCollection::isDoneAnyway(std::function<bool()> isDone)
{
    const auto now = co_await ask<CollectionObject>(getCollection);
    if (!now)
        co_return false;
    const auto shown = m_shown;
    take(now.value);
    const bool done = isDone();
    if (!done)
        m_shown = shown; // nothing new: what has just failed doesn't come up by itself
    co_return done;
}

QCoro::Task<std::optional<SetObject>> StickerCollection::fetchSet(QString slug)
{
    // Forced, for the pack that has just filled a set may still be asking for it.
    const auto answer
        = co_await ask<SetObject>({.path = "sticker-collection/user/set/get", .force = true}, {{"slug", slug}});
    if (!answer)
        co_return std::nullopt;
    if (auto *listed = m_collection.set(answer->slug))
        listed->markAsSeen();
    m_sets.bySlug[slug] = answer.value;
    setDirty();
    co_return answer.value;
}

// What waits comes up by itself

void StickerCollection::showNextSoon()
{
    if (isActive() && !std::exchange(m_willShowNext, true))
        QMetaObject::invokeMethod(
            this,
            [this] {
                m_willShowNext = false;
                if (!m_showing && hasRoom() && nextDue(m_collection, m_shown).kind != StickerDue::Kind::Nothing)
                    start(showNext());
            },
            Qt::QueuedConnection);
}

bool StickerCollection::hasRoom() const
{
    // Those that the player leafs through; all others are in the middle of something.
    static const QStringList quiet{stickerScenes + u"setoverviewscene"_s, stickerScenes + u"starshop"_s};
    const auto isBusy
        = [](const Scene *scene) { return scene->kind() == Scene::Kind::Popup && !quiet.contains(scene->address()); };
    return isActive() && app().get<StartUp>().isStarted() && !m_welcoming && !m_buying->isBusy()
        && !m_collecting->isBusy() && std::ranges::none_of(scenes().scenes(), isBusy);
}

QCoro::Task<> StickerCollection::showNext()
{
    m_showing = true;
    const auto due = nextDue(m_collection, m_shown);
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
        openStickerCollectionFinishedScene();
        break;
    case StickerDue::Kind::NextRun:
        m_shown.nextRun = true;
        co_await startNextRun();
        break;
    case StickerDue::Kind::WildStickers:
        openWonWildSticker(std::exchange(m_shown.wildStickers, 0));
        break;
    }
    m_showing = false;
    showNextSoon();
}

QCoro::Task<> StickerCollection::showWaitingPack()
{
    const auto pack = co_await ask<StickerPackObject>({"sticker-collection/user/sticker-pack/get"});
    if (pack)
        openBoosterScene(pack.value);
}

QCoro::Task<> StickerCollection::showFullSet(QString slug)
{
    const auto set = co_await fetchSet(slug);
    if (set && set->status == SetMinimalObject::SetStatus::Collectable)
        openSetFinishedScene(*set);
}

// Packs

void StickerCollection::unpack(const StickerPackObject &pack)
{
    m_pack = pack;
    setDirty();
    m_unpacking->replace(&StickerCollection::bookPack, this, pack);
}

QCoro::Task<bool> StickerCollection::bookPack(StickerPackObject pack)
{
    const auto isDone = [this, before = m_collection.collectableStickerPacks] {
        return m_collection.collectableStickerPacks < before;
    };
    if (!co_await book({"sticker-collection/user/sticker-pack/collect"}, {{"id", pack.id}}, isDone)) {
        app().get<Notifications>().showFailure(u"sticker.pack_failed"_s);
        co_return false;
    }
    start(refreshPack(pack));
    co_return true;
}

QCoro::Task<> StickerCollection::refreshPack(StickerPackObject pack)
{
    QStringList themes;
    for (const auto &sticker : std::as_const(pack.stickers)) {
        if (themes.contains(sticker.setTheme))
            continue; // its set has told already
        themes += sticker.setTheme;
        const auto &sets = m_collection.setOverviews;
        const auto listed = std::ranges::find(sets, sticker.setTheme, &SetMinimalObject::setTheme);
        const auto set = listed == sets.end() ? std::nullopt : co_await fetchSet(listed->slug);
        if (!set || m_pack.id != pack.id)
            co_return;
        m_pack.refresh(*set);
        setDirty();
    }
}

void StickerCollection::explainPacks()
{
    if (!m_collection.tutorials.showBoosterInfo || !isActive())
        return;
    m_collection.tutorials.showBoosterInfo = false;
    start(change({"sticker-collection/user/tutorial/confirm"}, {{"tutorialStep", "showBoosterInfo"}}));
    openMainScene();
    openStickerPackInfoScene();
}

// Full sets and the full album

QCoro::Task<Outcome> StickerCollection::bookSet(SetObject set)
{
    const auto isPaid = [this, slug = set.slug] {
        const auto *listed = m_collection.set(slug);
        return listed && listed->status == SetMinimalObject::SetStatus::Collected;
    };
    const auto answer = co_await send({"sticker-collection/user/set/rewards/collect"}, {{"slug", set.slug}});
    if (!answer && !co_await isDoneAnyway(isPaid))
        co_return false;
    if (auto *listed = m_collection.set(set.slug))
        listed->markAsCollected();
    setDirty();
    co_return set.rewards;
}

QCoro::Task<Outcome> StickerCollection::bookAlbum()
{
    using Status = CollectionObject::CollectionStatus;
    QList<SerializedReward> won;
    if (m_collection.collectionStatus != Status::Collected) {
        const auto rewards = m_collection.rewards;
        const auto isPaid = [this] { return m_collection.isFinished(); };
        if (!co_await book({"sticker-collection/user/collection/rewards/collect"}, {}, isPaid))
            co_return false;
        won = rewards;
    }
    m_shown.nextRun = true;
    if (!co_await startNextRun()) {
        app().get<RewardHelper>().fly(won); // they are booked, whatever becomes of the rest
        co_return false;
    }
    co_return won;
}

QCoro::Task<bool> StickerCollection::startNextRun()
{
    const auto before = m_collection;
    const Fields fields{{"mode", before.isPrestige ? Json() : Json("prestige")}};
    const auto hasBegun = [this, before] { return !m_collection.isSameRun(before); };
    if (!co_await book({"sticker-collection/user/collection/start"}, fields, hasBegun))
        co_return false;
    if (before.isPrestige ? m_collection.theme == before.theme : m_collection.isSameRun(before)) {
        m_shown.noNextRun = true;
        co_return true;
    }
    co_await change(getCollection);
    start(reopen());
    co_return true;
}

QCoro::Task<> StickerCollection::reopen()
{
    scenes().closeScene(stickerScenes + u"setoverviewscene"_s);
    scenes().closeScene(albumAddress, false);
    co_await app().scope().delay(500ms);
    const bool introduces = m_collection.isPrestige;
    if (introduces)
        Preferences::set(prestigeIntroKey, false); // it comes in a moment, and only once
    openMainScene();
    if (!introduces)
        co_return;
    co_await app().scope().delay(500ms);
    openPrestigeIntroScene();
}

// Introductions

QCoro::Task<> StickerCollection::welcome()
{
    m_welcoming = true;
    if (auto &startUp = app().get<StartUp>(); !startUp.isStarted())
        co_await app().scope().signal(&startUp, &StartUp::finished);
    co_await app().scope().delay(5s);
    scenes().closeCurrentOverlayScene(false);
    scenes().closeAllPopupScenes();
    m_welcoming = false;
    openIntroScene();
    start(change({"sticker-collection/user/tutorial/confirm"}, {{"tutorialStep", "showWelcomeLayer"}}));
}

void StickerCollection::holdOffers()
{
    const bool introduces = scenes().isSceneOpen(stickerScenes + u"introscene"_s)
        || scenes().isSceneOpen(stickerScenes + u"stickerwelcomelayer"_s);
    if (introduces == std::exchange(m_holdsOffers, introduces))
        return;
    if (introduces)
        app().get<OfferManager>().blockOffers(name());
    else
        app().get<OfferManager>().unblockOffers(name());
}

void StickerCollection::introducePrestige()
{
    if (!m_collection.isPrestige || !Preferences::get(prestigeIntroKey, true))
        return;
    Preferences::set(prestigeIntroKey, false);
    openPrestigeIntroScene();
}

void StickerCollection::openLastGame()
{
    auto &games = app().get<GamesManager>();
    if (!games.playedGamesHistory().isEmpty())
        games.playLastGame();
    else
        games.playGame(remoteSetting(u"moon-owl"_s, "default-game"));
}

// Sets, vaults, wild stickers, history and chances

void StickerCollection::beginReading(const QString &slug)
{
    m_sets = {};
    readSet(slug);
}

void StickerCollection::readSet(const QString &slug)
{
    if (!m_sets.has(slug)) {
        m_reading->replace(&StickerCollection::loadSet, this, slug);
        return;
    }
    m_sets.bySlug[slug].markAsSeen();
    setDirty();
}

QCoro::Task<bool> StickerCollection::loadSet(QString slug)
{
    co_return bool(co_await fetchSet(slug));
}

void StickerCollection::markStickerAsSeen(const StickerObject &sticker)
{
    for (auto &set : m_sets.bySlug) {
        for (auto &own : set.stickers) {
            if (own.slug == sticker.slug)
                own.markAsSeen();
        }
    }
    setDirty();
}

QCoro::Task<bool> StickerCollection::loadHistory()
{
    return load(m_history, {"sticker-collection/user/history/get"});
}

QCoro::Task<bool> StickerCollection::loadVaults()
{
    return load(m_vaults, {.path = "sticker-collection/user/star-shop/get", .at = "data/vaults"});
}

QCoro::Task<Outcome> StickerCollection::purchase(VaultObject vault)
{
    const auto isPaid = [this, price = vault.requiredStars, before = m_collection.stars] {
        return m_collection.stars <= before - price;
    };
    const auto answer = co_await ask<QList<VaultObject>>(
        {.path = "sticker-collection/user/star-shop/vault/purchase", .at = "data/vaults"}, {{"vaultId", vault.id}});
    if (answer) {
        m_vaults = answer.value;
        setDirty();
    } else {
        const bool isBought = co_await isDoneAnyway(isPaid);
        start(loadVaults());
        if (!isBought)
            co_return Outcome::failed(u"sticker.vault_failed"_s);
    }
    const auto bought = std::ranges::find(m_vaults, vault.id, &VaultObject::id);
    openStarShopRewardScene(bought == m_vaults.end() ? vault : *bought);
    co_return true;
}

QCoro::Task<bool> StickerCollection::loadWildSets()
{
    return load(m_wildSets, {"sticker-collection/user/wild-sticker/exchangeable/get"});
}

QCoro::Task<Outcome> StickerCollection::exchange(StickerObject sticker, QString setSlug)
{
    const auto answer = co_await send({"sticker-collection/user/wild-sticker/exchange"},
                                      {{"setSlug", setSlug}, {"stickerSlug", sticker.slug}});
    if (!answer) {
        const auto set = co_await fetchSet(setSlug); // it may be the player's although the answer was lost
        const auto isHis = [&](const StickerObject &known) { return known.slug == sticker.slug && known.isCollected; };
        if (!set || std::ranges::none_of(set->stickers, isHis)) {
            openWildStickerTradeScene();
            co_return Outcome::failed(u"sticker.exchange_failed"_s);
        }
    }
    sticker.isCollected = sticker.isNew = true;
    if (const auto read = m_sets.bySlug.find(setSlug); read != m_sets.bySlug.end()) { // its page may be open below
        std::ranges::replace(read->stickers, sticker.slug, sticker, &StickerObject::slug);
        setDirty();
    }
    openWildStickerCollectScene(sticker);
    co_return true;
}

void StickerCollection::showDropRates(const QString &tier)
{
    m_dropRates = {};
    m_rating->replace(&StickerCollection::loadDropRates, this, tier);
}

QCoro::Task<bool> StickerCollection::loadDropRates(QString tier)
{
    return load(m_dropRates, {"sticker-collection/user/sticker-pack/details"}, {{"tier", tier}});
}

void StickerCollection::triggerOffer()
{
    app().get<OfferManager>().trigger({.slug = m_collection.offer.slug, .force = true, .wanted = true});
}

#include "stickercollection.h"

#include "app/player/format.h"
#include "foundation/delayed.h"
#include "foundation/log.h"
#include "foundation/richtext.h"
#include "foundation/text.h"
#include "foundation/texticons.h"
#include "framework/features/linereturned.h"
#include "framework/features/offers.h"
#include "framework/features/settle.h"
#include "framework/games/gamesmanager.h"
#include "framework/rewards/rewards.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/playersplace.h"
#include "framework/texts/localization.h"
#include "packrules.h"
#include "stickerlook.h"
#include "stickerscenes.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr char stickerTag[] = "sticker-collection";
/// The backend's text says how many stars are drawn: more than this would be nonsense.
static constexpr int mostStars = 10;

StickerCollection::StickerCollection(App &app) : BaseFeature(app, u"sticker-collection"_s), m_presenter(app, *this)
{
    onLineReturned(app, this, [this] { start(reload()); });
    connect(m_buying, &Action::changed, &m_presenter, &StickerPresenter::showNextSoon);
    connect(m_collecting, &Action::changed, &m_presenter, &StickerPresenter::showNextSoon);
    // The texts of the album come from the backend.
    connect(&app.get<LocalizationManager>(), &LocalizationManager::changed, this, [this] {
        if (isActive())
            start(reload());
    });
}

QCoro::Task<bool> StickerCollection::initialize()
{
    on(u"_user_sticker-collection"_s, [this](const Json &payload) { hearOfPlayer(payload); });
    on(u"_broadcast_sticker-collection"_s, [this](const Json &payload) { hearOfAll(payload); });
    co_return co_await reload();
}

QList<Teaser> StickerCollection::teasers() const
{
    return {{.type = Teaser::Type::Bar, .view = u"stickercollection/teaser/bar teaser/bar teaser"_s},
            {.type = Teaser::Type::Feature, .view = u"stickercollection/teaser/feature teaser/feature teaser"_s}};
}

RewardLook StickerCollection::rewardLook(const SerializedReward &reward) const
{
    if (reward.type != u"sticker-pack")
        return {};
    RewardLook look{.amount = Format::toChipString(Text::toLong(reward.amount)),
                    .image = u"rewards/sticker-pack-"_s + reward.subType,
                    .extension = u"stickercollection/prefabs/common/sticker pack reward extension"_s,
                    .bigView = u"stickercollection/prefabs/common/sticker pack big reward"_s};
    const QString count = Text::toLong(reward.multiplier) == 0 ? u"1"_s : reward.multiplier;
    if (reward.subType == u"galaxy") {
        const auto least = text(u"sticker.reward_min_new_x"_s, {{u"amount"_s, count}});
        const auto word = count == u"1" ? u"sticker.sticker"_s : u"sticker.stickers"_s;
        look.amount = least + u' ' + text(word, {{u"count"_s, count}});
        look.shortAmount = least + u' ' + TextIcons::sticker;
    } else if (const int stars = qMin(starsOfTier(reward.subType), mostStars)) {
        const auto least = text(u"sticker.reward_min_x"_s, {{u"amount"_s, count}});
        look.amount = RichText::trusted(u"%1 <cspace=-.2em>%2</cspace>"_s).arg(least, TextIcons::star.repeated(stars));
        look.shortAmount = u"%1 %2-%3"_s.arg(least).arg(stars).arg(TextIcons::star);
    }
    return look;
}

void StickerCollection::openMainScene(const QStringList &)
{
    if (isActive() && m_collection.end <= now())
        m_opening->open(&StickerCollection::openNextSeason, this);
    else
        enterAlbum();
}

/// No message tells that a season has begun while the client ran, so the backend is asked. Without an answer soon, the
/// old one is shown as over.
QCoro::Task<Outcome> StickerCollection::openNextSeason()
{
    const PlayersPlace place(app());
    const auto before = m_collection.run();
    const Later<> patience(app().scope());
    const auto look = [](StickerCollection &album, Later<> answered) -> QCoro::Task<> {
        co_await album.reload();
        answered.set();
    };
    start(look(*this, patience), stickerTag);
    delayAction(this, [patience] { patience.set(); }, 1s);
    co_await patience;
    if (place.isLeft())
        co_return Outcome::cancelled();
    if (m_collection.run() != before && m_collection.tutorials.showWelcomeLayer) {
        m_presenter.openAlbum();
        app().get<StickerScenes>().open(u"introscene"_s);
    } else {
        enterAlbum();
    }
    co_return true;
}

void StickerCollection::enterAlbum()
{
    if (isActive() && m_collection.tutorials.showWelcomeLayer) // he has found the album by himself
        confirmTutorial(u"showWelcomeLayer"_s);
    m_presenter.openAlbum();
}

// What the backend pushes

void StickerCollection::hearOfPlayer(const Json &payload)
{
    const auto event = payload["event"].toText();
    if (event == u"sticker-pack-received") {
        if (!payload["collectableStickerPacks"])
            return;
        const auto count = int(payload["collectableStickerPacks"].toInteger());
        const bool isMore = count > std::exchange(m_collection.collectableStickerPacks, count);
        m_presenter.renew(isMore);
        setDirty();
    } else if (event == u"collection-update") {
        if (payload["collection"].isObject())
            take(Records::read<CollectionObject>(payload["collection"]));
    } else if (event == u"wild-sticker-received") {
        if (!payload["exchangeableWildStickers"])
            return;
        const auto count = int(payload["exchangeableWildStickers"].toInteger());
        m_presenter.announceWildStickers(std::exchange(m_wildStickers, count) == count);
    } else if (event == u"collection-completed") {
        celebrate(payload, "name");
    } else if (event == u"show-layer") {
        if (payload["layer"].toText() == u"keep-playing")
            scenes().queuePopupScene(u"stickercollection/scenes/keepcollecting"_s, Occasion::News);
    } else if (event != u"sticker-received") { // the message of the collection follows anyway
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
    if (!payload[nameKey] || !payload.contains("avatarUrl"))
        return; // null is a player without a picture
    auto &notices = app().get<Notifications>();
    notices.show({.view = u"stickercollection/notifications/notification"_s,
                  .data = {{u"theme"_s, payload["theme"].toText()},
                           {u"userName"_s, payload[nameKey].toText()},
                           {u"avatarUrl"_s, payload["avatarUrl"].toText()}},
                  .time = 10s,
                  .ofOthers = !notices.isAboutThisPlayer(payload)});
}

void StickerCollection::reportUnknownEvent(const Json &payload)
{
    Log::error(u"Unknown socket event '%1'"_s.arg(payload["event"].toText()), stickerTag);
}

// The collection

void StickerCollection::keep(const CollectionObject &collection)
{
    if (collection.run() != m_collection.run())
        m_sets = {};
    m_collection = collection;
    setDirty();
}

void StickerCollection::take(const CollectionObject &collection)
{
    keep(collection);
    m_presenter.renew();
}

QCoro::Task<bool> StickerCollection::reload()
{
    const auto now = co_await read<CollectionObject>({"sticker-collection/user/collection/get"});
    if (now)
        take(now.value);
    co_return bool(now);
}

QCoro::Task<Reply> StickerCollection::change(Endpoint endpoint, Fields fields)
{
    auto answer = co_await ask<CollectionObject>(endpoint, fields);
    takeState(answer, [this, told = answer.value] { take(told); });
    co_return answer;
}

QCoro::Task<bool> StickerCollection::lookAgain()
{
    const auto now = co_await read<CollectionObject>({"sticker-collection/user/collection/get"});
    if (now)
        keep(now.value);
    co_return bool(now);
}

QCoro::Task<Outcome> StickerCollection::settled(Outcome answer, std::function<bool()> isBooked,
                                                QList<SerializedReward> won)
{
    const bool isUntold = answer.end == Outcome::End::Failed || answer.overtaken;
    const auto outcome
        = co_await settle(std::move(answer), [this] { return lookAgain(); }, std::move(isBooked), std::move(won));
    if (isUntold && isDone(outcome))
        m_presenter.renew();
    co_return outcome;
}

QCoro::Task<std::optional<SetObject>> StickerCollection::fetchSet(QString slug)
{
    // No reading: the backend takes the new stickers for seen then. Forced, for the pack that has just filled a set may
    // still be asking for it.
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

// Packs

void StickerCollection::unpack(const StickerPackObject &pack)
{
    m_presenter.beginPack();
    m_pack = pack;
    setDirty();
    m_unpacking->replace(&StickerCollection::bookPack, this, pack);
}

QCoro::Task<std::optional<StickerPackObject>> StickerCollection::fetchPack()
{
    const auto answer = co_await read<StickerPackObject>({"sticker-collection/user/sticker-pack/get"});
    co_return answer ? std::optional(answer.value) : std::nullopt;
}

QCoro::Task<bool> StickerCollection::bookPack(StickerPackObject pack)
{
    const auto booked = co_await change({"sticker-collection/user/sticker-pack/collect"}, {{"id", pack.id}});
    const auto outcome = co_await settlePack(booked, pack.id);
    if (!isDone(outcome)) {
        app().get<Notifications>().showFailure(outcome.textKey.isEmpty() ? u"sticker.pack_failed"_s : outcome.textKey);
        co_return false;
    }
    start(refreshPack(pack));
    co_return true;
}

QCoro::Task<bool> StickerCollection::findNextPack()
{
    m_nextPack = 0;
    if (!co_await lookAgain())
        co_return false;
    if (m_collection.collectableStickerPacks == 0)
        co_return true;
    const auto pack = co_await fetchPack();
    m_nextPack = pack ? pack->id : 0;
    co_return pack.has_value();
}

QCoro::Task<Outcome> StickerCollection::settlePack(Reply booked, int id)
{
    // The next pack is this one until it is booked. How many there are proves nothing, for others may have come
    // meanwhile.
    const auto outcome
        = co_await settle(booked, [this] { return findNextPack(); }, [this, id] { return m_nextPack != id; });
    if (!booked.isNews() && isDone(outcome))
        m_presenter.renew();
    co_return outcome;
}

QCoro::Task<> StickerCollection::refreshPack(StickerPackObject pack)
{
    QStringList themes;
    for (const auto &sticker : std::as_const(pack.stickers)) {
        if (themes.contains(sticker.setTheme))
            continue; // each set tells once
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

// Full sets and the full album

QCoro::Task<Outcome> StickerCollection::bookSet(SetObject set)
{
    const auto isPaid = [this, slug = set.slug] {
        const auto *listed = m_collection.set(slug);
        return listed && listed->status == SetMinimalObject::SetStatus::Collected;
    };
    const auto answer = co_await send({"sticker-collection/user/set/rewards/collect"}, {{"slug", set.slug}});
    const auto outcome = co_await settled(answer, isPaid, set.rewards);
    if (!isDone(outcome))
        co_return outcome;
    if (auto *listed = m_collection.set(set.slug))
        listed->markAsCollected();
    setDirty();
    co_return outcome;
}

QCoro::Task<Outcome> StickerCollection::bookAlbum()
{
    QList<SerializedReward> won;
    if (!m_collection.isFinished()) {
        const auto rewards = m_collection.rewards;
        const auto booked = co_await change({"sticker-collection/user/collection/rewards/collect"});
        const auto outcome = co_await settled(booked, [this] { return m_collection.isFinished(); });
        if (!isDone(outcome))
            co_return outcome;
        won = rewards;
    }
    if (!co_await m_presenter.beginNextRun()) {
        app().get<RewardHelper>().fly(won); // they are booked, although the next run hasn't begun
        co_return Outcome::failed(u"sticker.next_failed"_s);
    }
    co_return won;
}

QCoro::Task<bool> StickerCollection::startNextRun()
{
    const Fields fields{{"mode", m_collection.isPrestige ? Json() : Json("prestige")}};
    const auto hasBegun = [this, before = m_collection.run()] { return m_collection.run() != before; };
    const auto answer = co_await change({"sticker-collection/user/collection/start"}, fields);
    const bool begun = isDone(co_await settled(answer, hasBegun));
    if (!begun && answer.sent && isRefused(answer))
        m_presenter.noteLastRun();
    co_return begun;
}

void StickerCollection::confirmTutorial(const QString &step)
{
    (step == u"showBoosterInfo" ? m_collection.tutorials.showBoosterInfo : m_collection.tutorials.showWelcomeLayer)
        = false;
    start(change({"sticker-collection/user/tutorial/confirm"}, {{"tutorialStep", step}}));
}

void StickerCollection::openLastGame()
{
    auto &games = app().get<GamesManager>();
    const auto first = remoteSetting(QString(), "default-game");
    if (games.playedGamesHistory().isEmpty() && games.game(first))
        games.playGame(first);
    else
        games.playLastGame();
}

// Sets, vaults, wild stickers, history and chances

void StickerCollection::readSet(const QString &slug)
{
    if (slug.isEmpty())
        return;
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

void StickerCollection::showSticker(StickerObject sticker)
{
    for (auto &set : m_sets.bySlug) {
        for (auto &own : set.stickers) {
            if (own.slug == sticker.slug)
                own.markAsSeen();
        }
    }
    setDirty();
    sticker.markAsSeen();
    app().get<StickerScenes>().open(u"stickeroverviewscene"_s, {{u"stickerObject"_s, QVariant::fromValue(sticker)}});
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
        {.path = "sticker-collection/user/star-shop/vault/purchase", .handleBadConnection = false, .at = "data/vaults"},
        {{"vaultId", vault.id}});
    if (answer && !answer->isEmpty()) {
        m_vaults = answer.value;
        setDirty();
    } else {
        auto outcome = co_await settled(answer, isPaid);
        start(loadVaults());
        if (!isDone(outcome)) {
            if (outcome.textKey.isEmpty())
                outcome.textKey = u"sticker.vault_failed"_s;
            co_return outcome;
        }
    }
    const auto bought = std::ranges::find(m_vaults, vault.id, &VaultObject::id);
    co_return Outcome::presents(u"stickercollection/scenes/starshoprewardscene"_s,
                                {{u"vault"_s, QVariant::fromValue(bought == m_vaults.end() ? vault : *bought)}});
}

QCoro::Task<bool> StickerCollection::loadWildSets()
{
    return load(m_wildSets, {"sticker-collection/user/wild-sticker/exchangeable/get"});
}

QCoro::Task<Outcome> StickerCollection::exchange(StickerObject sticker, QString setSlug)
{
    const PlayersPlace place(app());
    const auto left = std::max(0, m_wildStickers - 1);
    const auto held = std::exchange(m_wildStickers, left);
    const auto answer = co_await send({"sticker-collection/user/wild-sticker/exchange"},
                                      {{"setSlug", setSlug}, {"stickerSlug", sticker.slug}});
    const auto isHis = [&](const StickerObject &known) { return known.slug == sticker.slug && known.isCollected; };
    auto outcome = co_await settle(
        answer, [=, this] { return loadSet(setSlug); },
        [&] { return std::ranges::any_of(m_sets.bySlug[setSlug].stickers, isHis); });
    if (!isDone(outcome)) {
        if (m_wildStickers == left)
            m_wildStickers = held;
        if (!place.isLeft())
            app().get<StickerScenes>().open(u"wildstickertradescene"_s);
        if (outcome.textKey.isEmpty())
            outcome.textKey = u"sticker.exchange_failed"_s;
        co_return outcome;
    }
    sticker.isCollected = sticker.isNew = true;
    if (const auto read = m_sets.bySlug.find(setSlug); read != m_sets.bySlug.end()) { // its page may be open below
        std::ranges::replace(read->stickers, sticker.slug, sticker, &StickerObject::slug);
        setDirty();
    }
    co_return Outcome::presents(u"stickercollection/scenes/collectwildstickersscene"_s,
                                {{u"stickerObject"_s, QVariant::fromValue(sticker)}});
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

// What is read of it

QString StickerCollection::season() const
{
    return app().get<StickerLook>().seasonOf(m_collection.theme);
}

QString StickerCollection::starsText() const
{
    return Format::toChipString(m_collection.stars);
}

StickerObject StickerCollection::wildSticker() const
{
    return {.stickerTheme = u"wild"_s,
            .setStyle = u"plum"_s,
            .title = text(u"sticker.wild"_s),
            .rarity = StickerObject::CardRarity::Legendary,
            .isCollected = true};
}

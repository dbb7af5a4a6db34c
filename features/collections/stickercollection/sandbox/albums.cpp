#include "albums.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::StickersPart {

const QList<Tier> &tiers()
{
    static const QList<Tier> all{
        {"tier-1", 2, 1, 1, {56, 24, 8, 3, .5}, {0, 0, 6, 2, .5}},
        {"tier-2", 3, 1, 2, {48, 28, 11, 4, .75}, {0, 0, 6, 1.5, .75}},
        {"tier-3", 3, 1, 3, {40, 28, 16, 5.5, 1}, {0, 0, 6.5, 2, 1}},
        {"tier-4", 4, 1, 4, {34, 26, 19, 8, 1.5}, {0, 0, 7, 3, 1.5}},
        {"tier-5", 6, 1, 5, {28, 25, 20, 11, 2.5}, {0, 0, 7.5, 3.5, 2.5}},
        {"galaxy", 6, 2, 0, {26, 24, 20, 12.5, 3}, {0, 0, 7.5, 4, 3}},
    };
    return all;
}

const Tier &tierOf(const QString &slug)
{
    const auto tier = std::ranges::find(tiers(), slug, &Tier::slug);
    return tier == tiers().end() ? tiers().first() : *tier;
}

QString seasonAfter(const QString &season)
{
    return seasonPlans()[season == seasonPlans()[0].slug ? 1 : 0].slug;
}

Rewards rewardsOfAlbum(const Album &album)
{
    return {{"chips", album.prestige ? 20'000'000 : 10'000'000}, {"joker", album.prestige ? 50 : 25}};
}

static QStringList slugsOf(const SetPlan &set)
{
    QStringList slugs;
    for (const auto &sticker : set.stickers)
        slugs += sticker.slug;
    return slugs;
}

Rewards Albums::rewardsOf(const Album &album, const SetPlan &set) const
{
    const auto number = seasonPlan(album.season).sets.indexOf(set.slug);
    const qint64 chips = (100'000 + 50'000 * number) * (album.prestige ? 2 : 1);
    Rewards rewards{{"chips", chips}, Reward{"sticker-pack", 1, "tier-3"}.with("data", "3").with("multiplier", "1")};
    if (m_server.switches.isOn("sticker.long-sets"))
        rewards += Rewards{{"joker", 5}, Reward{"xp-booster", 20}.with("multiplier", "2")};
    return rewards;
}

bool Albums::isFull(const Album &album, const SetPlan &set) const
{
    return std::ranges::all_of(slugsOf(set), [&](const QString &slug) { return album.own.contains(slug); });
}

bool Albums::isFull(const Album &album) const
{
    return std::ranges::all_of(seasonPlan(album.season).sets,
                               [&](const QString &set) { return album.paidSets.contains(set); });
}

/// A player who has collected for a while, or who begins.
Album &Albums::of(Player &player)
{
    auto &album = player.state<Album>();
    m_locale = player.locale;
    if (album.season.isEmpty()) {
        beginSeason(album, seasonPlans().first().slug, false);
        if (m_server.options.lively)
            return album;
        album.welcome = album.packInfo = false;
        album.stars = 130;
        const auto &season = seasonPlan(album.season);
        const auto all = stickersOf(season);
        for (qsizetype i = 0; i < all.size(); ++i) {
            const auto set = i / 9, place = i % 9;
            const bool nearlyFull = set < 2;
            if (nearlyFull ? place != 8 : (i * 7 + set) % 9 < 4)
                album.own[all[i].plan->slug] = {int(1 + (i * 5) % 7 / 5),
                                                set == 0 && place == 7 ? 2
                                                    : set == 3         ? 1
                                                                       : 0};
        }
        album.freshSets = {season.sets[0], season.sets[3]};
        static constexpr const char *sources[] = {"sticker-pack", "sticker-pack", "exchange", "sticker-pack", "gift"};
        for (const auto &sticker : all) {
            const auto number = album.history.size();
            if (number < 24 && album.own.contains(sticker.plan->slug))
                album.history += {++album.lastId, sticker.plan->slug, m_server.clock.now() - 3600 * number,
                                  QString::fromLatin1(sources[number % 5]), u"tier-2"_s};
        }
    }
    const bool hasNext = m_server.switches.isOn("sticker.next-season");
    if (hasNext && album.end <= m_server.clock.now()) {
        const auto stats = endStatsOf(album, player.locale);
        beginSeason(album, seasonAfter(album.season), false);
        album.endStats = stats;
    }
    return album;
}

void Albums::beginSeason(Album &album, QString season, bool prestige)
{
    const auto before = album;
    album = {};
    album.season = season;
    album.prestige = prestige;
    album.end = prestige ? before.end : m_server.clock.in(24h * 20 + 9h);
    album.stars = before.stars;
    album.wild = before.wild;
    album.lastId = before.lastId;
    album.packs = before.packs;
    album.history = prestige ? before.history : QList<Entry>();
    album.welcome = album.packInfo = !prestige;
    if (before.season == season)
        return;
    for (auto &pack : album.packs) { // they hold stickers of the new season now
        const auto all = stickersOf(seasonPlan(season));
        for (auto &sticker : pack.stickers)
            sticker = draw(album, all, tierOf(pack.tier), 0, false);
    }
}

Json Albums::endStatsOf(const Album &album, const QString &locale) const
{
    const auto &season = seasonPlan(album.season);
    const auto full
        = std::ranges::count_if(season.sets, [&](const QString &set) { return isFull(album, *setPlan(set)); });
    return Json::object({{"slug", season.slug},
                         {"theme", season.slug},
                         {"title", season.title.in(locale)},
                         {"status", "expired"},
                         {"stats",
                          Json::object({{"stars", album.stars},
                                        {"setsTotal", season.sets.size()},
                                        {"setsCollected", full},
                                        {"stickersTotal", season.sets.size() * 9},
                                        {"stickersCollected", album.own.size()}})}});
}

Json Albums::sticker(const Album &album, const StickerRef &sticker) const
{
    static constexpr const char *rarities[] = {"", "common", "uncommon", "rare", "epic", "legendary"};
    const auto own = album.own.value(sticker.plan->slug);
    return Json::object({{"slug", sticker.plan->slug},
                         {"stickerTheme", sticker.plan->slug},
                         {"setTheme", sticker.set->slug},
                         {"setStyle", sticker.style},
                         {"title", sticker.plan->title.in(m_locale)},
                         {"rarity", rarities[sticker.rarity]},
                         {"duplicates", qMax(0, own.count - 1)},
                         {"isCollected", own.count > 0},
                         {"isNew", own.fresh > 0},
                         {"isExchangeable", !sticker.gold}});
}

Json Albums::setHead(const Album &album, const SetPlan &set, const QString &locale) const
{
    const auto slugs = slugsOf(set);
    const auto owned = std::ranges::count_if(slugs, [&](const QString &slug) { return album.own.contains(slug); });
    const auto status = album.paidSets.contains(set.slug) ? "collected"
        : owned == slugs.size()                           ? "collectable"
                                                          : "active";
    return Json::object({{"slug", set.slug},
                         {"status", status},
                         {"title", set.title.in(locale)},
                         {"setTheme", set.slug},
                         {"setStyle", stickerRef(seasonPlan(album.season), slugs.first()).style},
                         {"stickersTotal", slugs.size()},
                         {"stickersOwned", owned},
                         {"newSticker", album.freshSets.contains(set.slug)}});
}

Json Albums::collection(Player &player)
{
    const auto &album = of(player);
    const auto &season = seasonPlan(album.season);
    const bool over = album.end <= m_server.clock.now();
    const auto sets
        = arrayOf(season.sets, [&](const QString &set) { return setHead(album, *setPlan(set), player.locale); });
    Members members{
        {"slug", season.slug},
        {"theme", season.slug},
        {"title", season.title.in(player.locale)},
        {"status",
         album.paid          ? "collected"
             : isFull(album) ? "collectable"
             : over          ? "expired"
                             : "active"},
        {"sets", sets},
        {"rewards", toJson(rewardsOfAlbum(album))},
        {"stars", album.stars},
        {"collectableStickerPacks", album.packs.size()},
        {"tutorials", Json::object({{"showWelcomeLayer", album.welcome}, {"showBoosterInfo", album.packInfo}})},
        {"end", album.end},
        {"featureFirstOpened", false},
        {"isPrestige", album.prestige}};
    if (album.endStats)
        members.emplaceBack("collectionEndStats", album.endStats);
    if (m_server.switches.isOn("sticker.offer")) {
        const auto *offer = album.season == u"seaside-season" ? "seaside-pack" : "sticker-pack";
        members.emplaceBack("offer", Json::object({{"offerSlug", offer}, {"tier", "Tier-3"}}));
    }
    return Json::object(members);
}

Json Albums::set(Player &player, const SetPlan &set, bool look)
{
    auto &album = of(player);
    const auto &season = seasonPlan(album.season);
    QList<Json> stickers;
    for (const auto &plan : set.stickers)
        stickers += sticker(album, stickerRef(season, plan.slug));
    if (m_server.switches.isOn("sticker.long-sets")) {
        for (const auto &one : QList<Json>(stickers))
            stickers += one.with("slug", one["slug"].toText() + QStringLiteral("-2"));
    }
    const auto answer = setHead(album, set, player.locale)
                            .with("stickers", Json::array(stickers))
                            .with("rewards", toJson(rewardsOf(album, set)));
    if (look) {
        album.freshSets.removeAll(set.slug);
        for (const auto &slug : slugsOf(set)) {
            if (album.own.contains(slug) && album.own[slug].fresh > 0)
                --album.own[slug].fresh;
        }
    }
    return answer;
}

Json Albums::pack(Player &player)
{
    const auto &album = of(player);
    const auto &pack = album.packs.first();
    const auto &season = seasonPlan(album.season);
    // As the player will own them.
    auto then = album;
    QList<Json> stickers;
    for (const auto &slug : pack.stickers) {
        auto &own = then.own[slug];
        own.fresh = own.count == 0 ? 1 : own.fresh;
        ++own.count;
        stickers += sticker(then, stickerRef(season, slug));
    }
    return Json::object(
        {{"id", pack.id}, {"tier", pack.tier}, {"multiplier", pack.special}, {"stickers", Json::array(stickers)}});
}

Json Albums::history(Player &player)
{
    const auto &album = of(player);
    const auto &season = seasonPlan(album.season);
    QList<Json> entries;
    const int times = m_server.switches.isOn("sticker.long-history") && !album.history.isEmpty()
        ? int(500 / album.history.size() + 1)
        : 1;
    for (int round = 0; round < times; ++round) {
        for (const auto &entry : album.history) {
            const auto ref = stickerRef(season, entry.sticker);
            if (ref.plan)
                entries += Json::object({{"slug", u"%1-%2"_s.arg(entry.id).arg(round)},
                                         {"sticker", sticker(album, ref)},
                                         {"added", entry.added},
                                         {"source", Json::object({{"type", entry.source}, {"tier", entry.tier}})}});
        }
    }
    return Json::array(entries);
}

QList<Vault> Albums::vaultPlans() const
{
    const auto pack = [](const char *tier, const char *stickers) {
        return Reward{"sticker-pack", 1, tier}.with("data", stickers).with("multiplier", "1");
    };
    return {{1, "green", 100, {{"chips", 150'000}, pack("tier-2", "3")}},
            {2, "yellow", 250, {{"chips", 600'000}, {"joker", 5}, pack("tier-4", "4")}},
            {3,
             "pink",
             600,
             {{"chips", 2'500'000},
              {"joker", 15},
              Reward{"xp-booster", 60}.with("multiplier", "2"),
              pack("tier-4", "4"),
              pack("galaxy", "6")}}};
}

Json Albums::vaults(Player &player) const
{
    const auto stars = player.state<Album>().stars;
    const auto vaults = arrayOf(vaultPlans(), [&](const Vault &vault) {
        return Json::object({{"id", vault.id},
                             {"theme", vault.theme},
                             {"requiredStars", vault.stars},
                             {"rewards", toJson(vault.rewards)},
                             {"locked", stars < vault.stars}});
    });
    return inData({{"vaults", vaults}});
}

Json Albums::wildSets(Player &player)
{
    const auto &album = of(player);
    const auto &season = seasonPlan(album.season);
    QList<Json> sets;
    for (const auto &slug : season.sets) {
        const auto &set = *setPlan(slug);
        if (isFull(album, set))
            continue;
        const auto stickers = arrayOf(
            set.stickers, [&](const StickerPlan &plan) { return sticker(album, stickerRef(season, plan.slug)); });
        const auto head = setHead(album, set, player.locale);
        sets += Json::object({{"slug", set.slug},
                              {"title", head["title"]},
                              {"setTheme", set.slug},
                              {"setStyle", head["setStyle"]},
                              {"stickers", stickers}});
    }
    return Json::array(sets);
}

/// By the chances that the details show. A promise narrows them.
QString Albums::draw(const Album &album, const QList<StickerRef> &all, const Tier &tier, int leastStars, bool fresh)
{
    QList<StickerRef> fitting;
    QList<double> weights;
    const auto chance = [&](const StickerRef &sticker) {
        const auto &rates = sticker.gold ? tier.golden : tier.ordinary;
        const auto rivals = std::ranges::count_if(
            all, [&](const StickerRef &other) { return other.gold == sticker.gold && other.rarity == sticker.rarity; });
        return rates[sticker.rarity - 1] / double(rivals);
    };
    for (const auto &sticker : all) {
        if (sticker.rarity < leastStars || (fresh && album.own.contains(sticker.plan->slug)))
            continue;
        fitting += sticker;
        weights += chance(sticker);
    }
    if (fitting.isEmpty())
        return draw(album, all, tier, 0, false);
    return fitting[m_server.dice.weighted(weights)].plan->slug;
}

void Albums::addPack(Player &player, const QString &slug, int stickers, int special, const QStringList &filled)
{
    auto &album = of(player);
    const auto &tier = tierOf(slug);
    const auto &season = seasonPlan(album.season);
    Pack pack{++album.lastId, tier.slug, special > 0 ? special : tier.special, filled};
    pack.stickers.removeIf([&](const QString &sticker) { return !stickerRef(season, sticker).plan; });
    const auto all = stickersOf(season);
    const auto wanted = filled.isEmpty() ? qBound(1, stickers > 0 ? stickers : tier.stickers, 12) : int(filled.size());
    auto seen = album; // a promise of new ones isn't kept by two of a kind
    while (pack.stickers.size() < wanted) {
        const bool promised = pack.stickers.size() < pack.special;
        const auto drawn = draw(seen, all, tier, promised ? tier.stars : 0, promised && tier.stars == 0);
        pack.stickers += drawn;
        ++seen.own[drawn].count;
    }
    if (filled.isEmpty())
        pack.stickers = m_server.dice.shuffled(pack.stickers);
    album.packs += pack;
}

void Albums::take(Player &player, const QString &slug, const char *source, const QString &tier)
{
    auto &album = of(player);
    const auto ref = stickerRef(seasonPlan(album.season), slug);
    if (!ref.plan)
        return;
    auto &own = album.own[slug];
    if (own.count++ > 0) {
        album.stars += ref.rarity;
        m_server.tell(player, "stars won", ref.rarity);
    } else {
        own.fresh = 2; // the pack asks for its set as well
        if (!album.freshSets.contains(ref.set->slug))
            album.freshSets += ref.set->slug;
    }
    album.history.prepend({++album.lastId, slug, m_server.clock.now(), QString::fromLatin1(source), tier});
    if (album.history.size() > 100)
        album.history.removeLast();
}

void Albums::fill(Player &player, const QStringList &sets, int gaps)
{
    auto &album = of(player);
    QStringList missing;
    for (const auto &set : sets) {
        for (const auto &slug : slugsOf(*setPlan(set))) {
            if (!album.own.contains(slug))
                missing += slug;
        }
    }
    if (missing.isEmpty() && gaps > 0) { // one has to go again
        const auto last = slugsOf(*setPlan(sets.last())).last();
        album.own.remove(last);
        album.paidSets.removeAll(sets.last());
    }
    while (missing.size() > gaps)
        album.own[missing.takeFirst()] = {1, 0};
}

void Albums::pushCollection(Player &player)
{
    m_server.push(player, "_user_sticker-collection",
                  Json::object({{"event", "collection-update"}, {"collection", collection(player)}}));
}

void Albums::pushPacks(Player &player)
{
    m_server.push(
        player, "_user_sticker-collection",
        Json::object({{"event", "sticker-pack-received"}, {"collectableStickerPacks", of(player).packs.size()}}));
}

void Albums::announceWild(Player &player)
{
    if (const auto count = of(player).wild; count > 0)
        m_server.push(player, "_user_sticker-collection",
                      Json::object({{"event", "wild-sticker-received"}, {"exchangeableWildStickers", count}}));
}

} // namespace Backend::StickersPart

#include "albums.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::StickersPart {

namespace {

const SetPlan &setIn(Albums &albums, Player &player, const Json &slug)
{
    const auto *set = setPlan(slug.toText());
    if (!set || !seasonPlan(albums.of(player).season).sets.contains(set->slug))
        throw Refusal{404, "There is no such set"};
    return *set;
}

void answerCollection(Server &server, Albums &albums)
{
    const auto whole = [&albums](Player &player) { return Json::object({{"data", albums.collection(player)}}); };
    server.answer("sticker-collection/user/collection/get",
                  [whole](Player &player, const Json &) { return whole(player); });
    server.answer("sticker-collection/user/collection/welcome/close",
                  [](Player &, const Json &) { return Json::object({}); });
    server.answer("sticker-collection/user/tutorial/confirm", [&albums, whole](Player &player, const Json &request) {
        auto &album = albums.of(player);
        if (request["tutorialStep"].toText() == u"showWelcomeLayer")
            album.welcome = false;
        else if (request["tutorialStep"].toText() == u"showBoosterInfo")
            album.packInfo = false;
        else
            throw Refusal{40, "There is no such step"};
        return whole(player);
    });
    server.answer("sticker-collection/user/collection/rewards/collect",
                  [&server, &albums, whole](Player &player, const Json &) {
                      auto &album = albums.of(player);
                      if (album.paid || !albums.isFull(album))
                          throw Refusal{41, "The album doesn't pay"};
                      album.paid = true;
                      server.grant(player, rewardsOfAlbum(album));
                      return whole(player);
                  });
    server.answer("sticker-collection/user/collection/start",
                  [&server, &albums, whole](Player &player, const Json &request) {
                      auto &album = albums.of(player);
                      if (!album.paid)
                          throw Refusal{42, "The reward comes first"};
                      if (!album.prestige && request["mode"].toText() == u"prestige")
                          albums.beginSeason(album, album.season, true);
                      else if (album.prestige && server.switches.isOn("sticker.next-season"))
                          albums.beginSeason(album, seasonAfter(album.season), false);
                      return whole(player);
                  });
}

void answerSetsAndPacks(Server &server, Albums &albums)
{
    server.answer("sticker-collection/user/set/get", [&](Player &player, const Json &request) {
        return Json::object({{"data", albums.set(player, setIn(albums, player, request["slug"]), true)}});
    });
    server.answer("sticker-collection/user/set/rewards/collect", [&](Player &player, const Json &request) {
        const auto &set = setIn(albums, player, request["slug"]);
        auto &album = albums.of(player);
        if (album.paidSets.contains(set.slug) || !albums.isFull(album, set))
            throw Refusal{43, "This set doesn't pay"};
        album.paidSets += set.slug;
        server.grant(player, albums.rewardsOf(album, set));
        albums.pushCollection(player);
        return Json::object({{"data", albums.set(player, set, false)}});
    });
    server.answer("sticker-collection/user/sticker-pack/get", [&](Player &player, const Json &) {
        if (albums.of(player).packs.isEmpty())
            throw Refusal{44, "No pack waits"};
        return Json::object({{"data", albums.pack(player)}});
    });
    server.answer("sticker-collection/user/sticker-pack/collect", [&](Player &player, const Json &request) {
        auto &packs = albums.of(player).packs;
        if (packs.isEmpty() || packs.first().id != request["id"].toInteger())
            throw Refusal{45, "There is no such pack"};
        const auto pack = packs.takeFirst();
        for (const auto &sticker : pack.stickers)
            albums.take(player, sticker, "sticker-pack", pack.tier);
        return Json::object({{"data", albums.collection(player)}});
    });
    server.answer("sticker-collection/user/sticker-pack/details", [&](Player &, const Json &request) {
        const auto &tier = tierOf(request["tier"].toText());
        const auto rates = [](const QList<double> &chances) {
            static constexpr const char *rarities[] = {"common", "uncommon", "rare", "epic", "legendary"};
            QList<Json> all;
            for (const auto chance : chances)
                all += Json::object({{"rarity", rarities[all.size()]}, {"dropRate", chance}});
            return Json::array(all);
        };
        return inData({{"defaultDropRates", rates(tier.ordinary)}, {"goldenDropRates", rates(tier.golden)}});
    });
    server.answer("sticker-collection/user/history/get",
                  [&](Player &player, const Json &) { return Json::object({{"data", albums.history(player)}}); });
}

void answerShopAndWild(Server &server, Albums &albums)
{
    server.answer("sticker-collection/user/star-shop/get", [&](Player &player, const Json &) {
        albums.of(player);
        return albums.vaults(player);
    });
    server.answer("sticker-collection/user/star-shop/vault/purchase", [&](Player &player, const Json &request) {
        auto &album = albums.of(player);
        const auto plans = albums.vaultPlans();
        const auto vault = std::ranges::find(plans, int(request["vaultId"].toInteger()), &Vault::id);
        if (vault == plans.end() || album.stars < vault->stars)
            throw Refusal{46, "This box is locked"};
        album.stars -= vault->stars;
        server.grant(player, vault->rewards);
        albums.pushCollection(player);
        return albums.vaults(player);
    });
    server.answer("sticker-collection/user/wild-sticker/exchangeable/get",
                  [&](Player &player, const Json &) { return Json::object({{"data", albums.wildSets(player)}}); });
    server.answer("sticker-collection/user/wild-sticker/exchange", [&](Player &player, const Json &request) {
        auto &album = albums.of(player);
        const auto sticker = request["stickerSlug"].toText();
        const auto ref = stickerRef(seasonPlan(album.season), sticker);
        if (album.wild < 1 || !ref.plan || ref.set->slug != request["setSlug"].toText() || album.own.contains(sticker))
            throw Refusal{47, "This sticker can't be had"};
        --album.wild;
        albums.take(player, sticker, "exchange");
        albums.pushCollection(player);
        albums.announceWild(player);
        return Json::object({{"data", Json::array({})}});
    });
}

void addSwitches(Server &server, Albums &albums)
{
    Names slugs;
    for (const auto &tier : tiers())
        slugs += tier.slug;
    server.choice("sticker.pack", "Give a pack", slugs, [&](Player &player, const QString &tier) {
        albums.addPack(player, tier);
        albums.pushPacks(player);
    });
    server.button("sticker.three-packs", "Give three packs", [&](Player &player) {
        for (const auto *tier : {"tier-1", "tier-3", "galaxy"})
            albums.addPack(player, QString::fromLatin1(tier));
        albums.pushPacks(player);
    });
    server.button("sticker.large-pack", "Give a pack of twelve", [&](Player &player) {
        static const auto spares
            = u"fox toadstool squirrel chestnut owl maple bear deer croissant pretzel cookie waffle"_s;
        albums.addPack(player, u"tier-5"_s, 0, 0, spares.split(u' '));
        albums.pushPacks(player);
    });
    server.button("sticker.legendary", "Give a pack with a legendary sticker", [&](Player &player) {
        albums.addPack(player, u"tier-5"_s, 0, 0,
                       {u"croissant"_s, u"toadstool"_s, u"hedgehog"_s, u"apple"_s, u"chick"_s});
        albums.pushPacks(player);
    });
    server.button("sticker.spares", "Give a pack of spare stickers only", [&](Player &player) {
        albums.addPack(player, u"tier-3"_s, 0, 0, {u"fox"_s, u"owl"_s, u"croissant"_s});
        albums.pushPacks(player);
    });
    server.choice("sticker.wild", "Give wild stickers", {"1", "3"}, [&](Player &player, const QString &count) {
        albums.of(player).wild += count.toInt();
        albums.announceWild(player);
    });
    server.button("sticker.short-of-set", "One sticker short of a set", [&](Player &player) {
        albums.fill(player, {seasonPlan(albums.of(player).season).sets.first()}, 1);
        albums.pushCollection(player);
    });
    server.button("sticker.short-of-album", "One sticker short of the album", [&](Player &player) {
        auto &album = albums.of(player);
        const auto sets = seasonPlan(album.season).sets;
        albums.fill(player, sets, 1);
        for (const auto &set : sets) {
            if (albums.isFull(album, *setPlan(set)) && !album.paidSets.contains(set))
                album.paidSets += set;
        }
        albums.pushCollection(player);
    });
    server.button("sticker.missing", "Give a pack with a missing sticker of the fullest set", [&](Player &player) {
        const auto &album = albums.of(player);
        QStringList best;
        for (const auto &set : seasonPlan(album.season).sets) {
            QStringList missing;
            for (const auto &sticker : setPlan(set)->stickers) {
                if (!album.own.contains(sticker.slug))
                    missing += sticker.slug;
            }
            if (!missing.isEmpty() && (best.isEmpty() || missing.size() < best.size()))
                best = missing;
        }
        albums.addPack(player, u"tier-4"_s, 0, 0, best.isEmpty() ? QStringList{u"fox"_s} : best.mid(0, 1));
        albums.pushPacks(player);
    });
    server.button("sticker.stars", "500 stars", [&](Player &player) {
        albums.of(player).stars += 500;
        albums.pushCollection(player);
    });
    server.switches.toggle("sticker.offer", "The album has an offer", true);
    server.switches.toggle("sticker.patient", "Packs wait until somebody cuts them open", false, [&server](bool on) {
        server.contents.set("features/sticker-collection/pack-patience", on ? 3600 : 10);
    });
    server.switches.toggle("sticker.next-season", "There is a next season", true);
    server.switches.toggle("sticker.long-sets", "Twice as many stickers on a set's page, and more rewards for it",
                           false);
    server.switches.toggle("sticker.long-history", "A history of 500 stickers", false);
    server.button("sticker.new-season", "A new season, with its welcome", [&](Player &player) {
        auto &album = albums.of(player);
        albums.beginSeason(album, seasonAfter(album.season), false);
        albums.pushCollection(player);
    });
    server.button("sticker.seaside", "The seaside season, half full", [&](Player &player) {
        auto &album = albums.of(player);
        albums.beginSeason(album, seasonPlans()[1].slug, false);
        album.welcome = album.packInfo = false;
        albums.fill(player, seasonPlan(album.season).sets.mid(0, 5), 9);
        albums.pushCollection(player);
    });
    server.button("sticker.over", "The season is over, and no other begins", [&](Player &player) {
        server.switches.turn("sticker.next-season", "off");
        albums.of(player).end = server.clock.now() - 1;
        albums.pushCollection(player);
    });
    server.button("sticker.nudge", "Ask the player to keep collecting", [&](Player &player) {
        server.push(player, "_user_sticker-collection",
                    Json::object({{"event", "show-layer"}, {"layer", "keep-playing"}}));
    });
    server.choice("sticker.finisher", "Someone completes an album", {"to all", "to this player"},
                  [&](Player &player, const QString &channel) {
                      const auto person = people().first();
                      const bool own = channel == u"to this player";
                      const auto payload = Json::object({{"event", "collection-completed"},
                                                         {"theme", albums.of(player).season},
                                                         {own ? "name" : "userName", person.name},
                                                         {"avatarUrl", person.avatar}});
                      if (own)
                          server.push(player, "_user_sticker-collection", payload);
                      else
                          server.push("_broadcast_sticker-collection", payload);
                  });
}

} // namespace

} // namespace Backend::StickersPart

void Backend::Features::stickercollection(Server &server)
{
    using namespace StickersPart;
    auto &albums = server.shared<Albums>();
    server.events.addFeature("sticker-collection", 5, 8);
    answerCollection(server, albums);
    answerSetsAndPacks(server, albums);
    answerShopAndWild(server, albums);
    addSwitches(server, albums);

    server.onRound([&](Player &player, const Round &round) {
        auto &album = albums.of(player);
        // The greeting promises the first one. Later ones must be rare, for a pack opens over the reels, and over
        // whatever else the player does while a machine spins for him.
        const bool isFirst = album.own.isEmpty() && album.packs.isEmpty() && ++album.rounds == 12;
        const auto now = server.clock.now();
        if (!isFirst && (now < album.foundAt + 300 || !server.dice.oneIn(80)))
            return;
        album.foundAt = now;
        const int tier = round.bet >= 100'000 ? 5
            : round.bet >= 20'000             ? 4
            : round.bet >= 5'000              ? 3
            : round.bet >= 1'000              ? 2
                                              : 1;
        albums.addPack(player, u"tier-%1"_s.arg(tier));
        albums.pushPacks(player);
    });
    server.onDeed("connected", [&](Player &player, const Deed &) { albums.announceWild(player); });
    server.book("sticker-pack", [&](Player &player, const Reward &reward) {
        const auto stickers = reward.more["data"].toText().toInt(),
                   special = reward.more["multiplier"].toText().toInt();
        for (int i = 0; i < qBound(qint64(1), reward.amount, qint64(20)); ++i)
            albums.addPack(player, reward.subType, stickers, special);
        albums.pushPacks(player);
    });
}

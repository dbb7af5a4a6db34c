#include "sandbox/server.h"

#include <QFile>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

/// What an avatar can wear. The groups are those of the wire: 2 hats, 4 frames, 8 effects, 16 prizes of tournaments.
/// Without a price it can only be won or come with a pass.
struct Cosmetic {
    Name slug;
    int group;
    int jokers;
    const char *picture;
};

/// The collection, and as many copies of its hats as are asked for.
QList<Cosmetic> cosmeticsWith(int copies)
{
    constexpr int hats = 14;
    QList<Cosmetic> all{{"hat-top", 2, 5, "1f3a9"},           {"hat-cap", 2, 3, "1f9e2"},
                        {"hat-scholar", 2, 8, "1f393"},       {"hat-summer", 2, 4, "1f452"},
                        {"hat-bow", 2, 15, "1f380"},          {"hat-rescue", 2, 25, "26d1-fe0f"},
                        {"hat-headphones", 2, 30, "1f3a7"},   {"hat-blossom", 2, 40, "1f33a"},
                        {"hat-toadstool", 2, 18, "1f344"},    {"hat-chick", 2, 60, "1f423"},
                        {"hat-crown", 2, 12, "1f451"},        {"hat-pumpkin", 2, 35, "1f383"},
                        {"hat-cupcake", 2, 45, "1f9c1"},      {"hat-saucer", 2, 120, "1f6f8"},
                        {"frame-flowers", 4, 6, "1f338"},     {"frame-stars", 4, 8, "2b50"},
                        {"frame-hearts", 4, 5, "1f496"},      {"frame-clover", 4, 14, "1f340"},
                        {"frame-sunflowers", 4, 22, "1f33b"}, {"frame-maple", 4, 28, "1f341"},
                        {"frame-berries", 4, 36, "1f353"},    {"frame-gems", 4, 90, "1f48e"},
                        {"effect-fire", 8, 10, "1f525"},      {"effect-snow", 8, 7, "2744-fe0f"},
                        {"effect-sparks", 8, 9, "2728"},      {"effect-butterflies", 8, 24, "1f98b"},
                        {"effect-bubbles", 8, 16, "1fae7"},   {"effect-bolts", 8, 32, "26a1"},
                        {"effect-balloons", 8, 20, "1f388"},  {"effect-money", 8, 75, "1f4b8"},
                        {"tournament-medal", 16, 0, "1f3c5"}, {"frame-reef", 4, 0, "1f420"}};
    for (int i = 0; i < copies; ++i) {
        auto copy = all[i % hats];
        copy.slug += u"-%1"_s.arg(i);
        all += copy;
    }
    return all;
}

struct Wardrobe {
    QStringList owned{u"hat-cap"_s, u"hat-scholar"_s, u"frame-hearts"_s, u"effect-sparks"_s, u"tournament-medal"_s};
    QStringList worn;
    int copies = 0; // not saved: their bundles are gone with the process
    SAVED_AS("cosmetics", owned, worn)

    QList<Cosmetic> catalogue() const { return cosmeticsWith(copies); }
    Json item(const Cosmetic &cosmetic) const
    {
        const QString &slug = cosmetic.slug;
        Members members{
            {"itemSlug", slug}, {"group", cosmetic.group}, {"status", worn.contains(slug) ? "active" : "inactive"}};
        if (!owned.contains(slug))
            members.emplaceBack("shop", Json::object({{"jokerPrice", cosmetic.jokers}}));
        return Json::object(members);
    }
    Json items(const std::function<bool(const QString &)> &wanted) const
    {
        QList<Json> items;
        for (const auto &cosmetic : catalogue()) {
            const bool isKnown = cosmetic.jokers > 0 || owned.contains(cosmetic.slug);
            if (isKnown && wanted(cosmetic.slug))
                items += item(cosmetic);
        }
        return Json::array(items);
    }
    Json wornItems() const
    {
        return items([this](const QString &slug) { return worn.contains(slug); });
    }
    Json toJson() const
    {
        return Json::object({{"cosmeticsActive", wornItems()},
                             {"cosmeticsUser", items([this](const QString &slug) { return owned.contains(slug); })},
                             {"cosmeticsCatalog", items([](const QString &) { return true; })}});
    }
};

void buy(Server &server, Player &player, const QStringList &slugs)
{
    auto &wardrobe = player.state<Wardrobe>();
    int price = 0;
    QStringList bought;
    for (const auto &cosmetic : wardrobe.catalogue()) {
        const QString &slug = cosmetic.slug;
        if (slugs.contains(slug) && cosmetic.jokers > 0 && !wardrobe.owned.contains(slug)) {
            price += cosmetic.jokers;
            bought += slug;
        }
    }
    server.spendJokers(player, price);
    wardrobe.owned += bought;
}

void give(Server &server, Player &player, const Reward &reward)
{
    const auto slug = reward.more["slug"].toText(reward.more["data"].toText(reward.subType));
    auto &owned = player.state<Wardrobe>().owned;
    if (std::ranges::none_of(cosmeticsWith(0), [&](const Cosmetic &one) { return slug == one.slug; }))
        server.fault(u"There is no cosmetic \"%1\""_s.arg(slug));
    else if (!owned.contains(slug))
        owned += slug;
}

/// The bundle that draws a cosmetic: its picture and where it sits on the avatar.
BundleFiles filesOf(const Cosmetic &cosmetic)
{
    QFile picture(u":/sandbox/pictures/%1.webp"_s.arg(QLatin1StringView(cosmetic.picture)));
    if (!picture.open(QFile::ReadOnly))
        return {};
    const auto description = Json::object({{"cosmetic", "cosmetic.webp"}, {"group", cosmetic.group}});
    return {{u"cosmetic.webp"_s, picture.readAll()}, {u"bundle.json"_s, description.toJson()}};
}

void addCosmeticBundles(Server &server, int copies)
{
    for (const auto &cosmetic : cosmeticsWith(copies))
        server.addBundle(u"avatar-cosmetics/%1"_s.arg(cosmetic.slug), [cosmetic] { return filesOf(cosmetic); });
}

} // namespace

void Core::cosmetics(Server &server)
{
    server.answer(u"cosmetic-items/get"_s,
                  [](Player &player, const Json &) { return player.state<Wardrobe>().toJson(); });
    server.answer(u"cosmetic-items/activate"_s, [](Player &player, const Json &request) {
        auto &wardrobe = player.state<Wardrobe>();
        wardrobe.worn.clear();
        for (const auto &slug : request["itemSlugs"].toTexts()) {
            if (wardrobe.owned.contains(slug))
                wardrobe.worn += slug;
        }
        return wardrobe.toJson();
    });
    server.answer(u"cosmetic-items/buy"_s, [&server](Player &player, const Json &request) {
        buy(server, player, request["itemSlugs"].toTexts());
        return player.state<Wardrobe>().toJson();
    });
    server.addToHeartbeat([](Player &player, Members &heartbeat, Members &) {
        heartbeat.emplaceBack("userCosmetics", player.state<Wardrobe>().wornItems());
    });
    server.provide("worn cosmetics", [](Player &player, const Json &) { return player.state<Wardrobe>().wornItems(); });
    server.book("cosmetic", [&server](Player &player, const Reward &reward) { give(server, player, reward); });
    addCosmeticBundles(server, 0);
    server.button("cosmetics.many", "300 more hats, from the next start of the client",
                  [&server](Player &player) { addCosmeticBundles(server, player.state<Wardrobe>().copies = 300); });
}

} // namespace Backend

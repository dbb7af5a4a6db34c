#include "sandbox/server.h"

#include <QFile>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

/// What an avatar can wear. The groups are those of the wire: 2 hats, 4 frames, 8 effects.
struct Cosmetic {
    const char *slug;
    int group;
    int jokers;
    const char *picture;
};
constexpr Cosmetic cosmetics[]{
    {"hat-crown", 2, 12, "1f451"},   {"hat-top", 2, 5, "1f3a9"},       {"hat-summer", 2, 4, "1f452"},
    {"hat-cap", 2, 3, "1f9e2"},      {"frame-flowers", 4, 6, "1f338"}, {"frame-stars", 4, 8, "2b50"},
    {"frame-hearts", 4, 5, "1f496"}, {"effect-fire", 8, 10, "1f525"},  {"effect-snow", 8, 7, "2744-fe0f"},
    {"effect-sparks", 8, 9, "2728"},
};

struct Wardrobe {
    QStringList owned{u"hat-cap"_s};
    QStringList worn;
    SAVED_AS("cosmetics", owned, worn)

    Json item(const Cosmetic &cosmetic) const
    {
        const auto slug = QString::fromLatin1(cosmetic.slug);
        Members members{
            {"itemSlug", slug}, {"group", cosmetic.group}, {"status", worn.contains(slug) ? "active" : "inactive"}};
        if (!owned.contains(slug))
            members.emplaceBack("shop", Json::object({{"jokerPrice", cosmetic.jokers}}));
        return Json::object(members);
    }
    Json items(const std::function<bool(const QString &)> &wanted) const
    {
        QList<Json> items;
        for (const auto &cosmetic : cosmetics) {
            if (wanted(QString::fromLatin1(cosmetic.slug)))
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
        return Json::object(
            {{"cosmeticsActive", wornItems()},
             {"cosmeticsUser", items([this](const QString &slug) { return owned.contains(slug); })},
             {"cosmeticsCatalog", items([this](const QString &slug) { return !owned.contains(slug); })}});
    }
};

void buy(Server &server, Player &player, const QStringList &slugs)
{
    auto &wardrobe = player.state<Wardrobe>();
    int price = 0;
    QStringList bought;
    for (const auto &cosmetic : cosmetics) {
        const auto slug = QString::fromLatin1(cosmetic.slug);
        if (slugs.contains(slug) && !wardrobe.owned.contains(slug)) {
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
    if (std::ranges::none_of(cosmetics, [&](const Cosmetic &one) { return slug == QLatin1StringView(one.slug); }))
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
    for (const auto &cosmetic : Backend::cosmetics)
        server.addBundle(u"avatar-cosmetics/"_s + QLatin1StringView(cosmetic.slug),
                         [cosmetic] { return filesOf(cosmetic); });
}

} // namespace Backend

#include "sandbox/bundle.h"
#include "sandbox/server.h"

#include <QCryptographicHash>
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

    static Wardrobe of(const Player &player)
    {
        const auto state = player.state("cosmetics");
        return state ? Wardrobe{state["owned"].toTexts(), state["worn"].toTexts()} : Wardrobe{};
    }
    void keep(Player &player) const { player.setState("cosmetics", Json::object({{"owned", owned}, {"worn", worn}})); }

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

void buy(Player &player, Wardrobe &wardrobe, const QStringList &slugs)
{
    int price = 0;
    for (const auto &cosmetic : cosmetics) {
        const auto slug = QString::fromLatin1(cosmetic.slug);
        if (slugs.contains(slug) && !wardrobe.owned.contains(slug)) {
            price += cosmetic.jokers;
            wardrobe.owned += slug;
        }
    }
    if (price > player.jokers)
        throw Refusal{21, u"Not enough jokers"_s};
    player.jokers -= price;
}

/// The bundle that draws a cosmetic: its picture and where it sits on the avatar.
QByteArray cosmeticBundle(const QString &slug)
{
    for (const auto &cosmetic : cosmetics) {
        if (slug != QLatin1StringView(cosmetic.slug))
            continue;
        QFile picture(u":/sandbox/pictures/%1.webp"_s.arg(QLatin1StringView(cosmetic.picture)));
        if (!picture.open(QFile::ReadOnly))
            return {};
        const auto description = Json::object({{"cosmetic", "cosmetic.webp"}, {"group", cosmetic.group}});
        return bundleOf({{u"cosmetic.webp"_s, picture.readAll()}, {u"bundle.json"_s, description.toJson()}});
    }
    return {};
}

void addBundles(Server &server)
{
    server.page(u"app_production/dlc/Catalog.json"_s, [&server](const Request &) -> Reply {
        QList<Json> bundles;
        for (const auto &cosmetic : cosmetics) {
            const auto slug = QString::fromLatin1(cosmetic.slug);
            const auto hash = QCryptographicHash::hash(cosmeticBundle(slug), QCryptographicHash::Sha256).toHex();
            const auto build = Json::object({{"version", "1.0.0"}, {"revision", int(server.contents.revision)}});
            bundles += Json::object({{"address", u"avatar-cosmetics/"_s + slug},
                                     {"bundleHash", QString::fromLatin1(hash)},
                                     {"versions", Json::array({build})}});
        }
        return {Json::object({{"bundles", Json::array(bundles)}}).toJson(), "application/json"};
    });
    // a folder for every kind of device, the same bundles in each
    for (const auto &device : {u"Android"_s, u"iOS"_s, u"WSAPlayer"_s}) {
        const auto path = u"dlc/1-0-0/%1/avatar-cosmetics/"_s.arg(device);
        const auto folder = u"app_production/"_s + path;
        server.page(folder, [folder](const Request &request) -> Reply {
            const auto bundle = cosmeticBundle(request.path.mid(folder.size()));
            return bundle.isEmpty() ? Reply::missing() : Reply{bundle, "application/octet-stream"};
        });
        server.contents.addFiles([path](Contents::FileList &files) {
            for (const auto &cosmetic : cosmetics)
                files.add(path.toUtf8() + cosmetic.slug, files.revision);
        });
    }
}

} // namespace

void Core::cosmetics(Server &server)
{
    server.answer(u"cosmetic-items/get"_s, [](Player &player, const Json &) { return Wardrobe::of(player).toJson(); });
    server.answer(u"cosmetic-items/activate"_s, [](Player &player, const Json &request) {
        auto wardrobe = Wardrobe::of(player);
        wardrobe.worn.clear();
        for (const auto &slug : request["itemSlugs"].toTexts()) {
            if (wardrobe.owned.contains(slug))
                wardrobe.worn += slug;
        }
        wardrobe.keep(player);
        return wardrobe.toJson();
    });
    server.answer(u"cosmetic-items/buy"_s, [](Player &player, const Json &request) {
        auto wardrobe = Wardrobe::of(player);
        buy(player, wardrobe, request["itemSlugs"].toTexts());
        wardrobe.keep(player);
        return wardrobe.toJson();
    });
    server.addToHeartbeat([](Player &player, Members &heartbeat, Members &) {
        heartbeat.emplaceBack("userCosmetics", Wardrobe::of(player).wornItems());
    });
    addBundles(server);
}

} // namespace Backend

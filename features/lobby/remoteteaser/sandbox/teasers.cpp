#include "pictures.h"
#include "sandbox/server.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::RemoteTeaserPart {

constexpr auto offerSlug = "chip-deal";
/// Sandbox and client keep the pictures: count on when they change.
constexpr auto pictureVersion = "6";

/// A week of jackpots: its tiles come from here alone, the client knows nothing of it.
Json jackpotWeek(const Switches &switches)
{
    const bool changed = switches.isOn("teasers.changed");
    const auto folder = switches.isOn("teasers.missing") ? u"teasers/nowhere"_s : u"teasers/jackpot-week"_s;
    const auto teaser = [&](const QString &picture, const char *game = "moon-owl") {
        return Json::object({{"teaserTemplate", "RemoteImage"},
                             {"asset", picture.isEmpty() ? folder : u"%1/%2_{locale}.png"_s.arg(folder, picture)},
                             {"action", "start_game"},
                             {"param1", game},
                             {"priority", changed ? 200 : 1},
                             {"countdown", !changed}});
    };
    Members teasers{{"_rotationteaser", Json::array({teaser(u"owl"_s), teaser(u"dino"_s, "dino-derby")})},
                    {"_lobbyteaser", Json::array({teaser(u"tile"_s)})},
                    {"_barteaser", teaser(u"bar"_s)},
                    {"_featureteaser", teaser(u"booth"_s)},
                    {"_bigteaser", switches.isOn("teasers.big") ? teaser(u"poster"_s) : Json(false)},
                    {"_tabrightteaser", teaser(u"tab"_s)}};
    if (switches.isOn("teasers.fullscreen"))
        teasers.emplaceBack("_fullscreenteaser", teaser({}));
    return Json::object(teasers);
}

Json chipDeal()
{
    return Json::object({{"_lobbyteaser",
                          Json::object({{"teaserTemplate", "BuyTeaser"},
                                        {"asset", "teasers/chip-deal/tile_{locale}.png"},
                                        {"param1", offerSlug},
                                        {"priority", 2}})},
                         {"_barteaser", Json::array({})},
                         {"_gameteaser", true}});
}

Json offerFor(Server &server, Player &player)
{
    // The tile says how many chips: it may only be more.
    auto chips = dealChips();
    chips.amount = std::max(chips.amount, server.till.asInShop(player, 499, {bought("chips", 499)}).first().amount);
    const auto cart = server.till.cart(player, {.slug = offerSlug, .tier = 499, .goods = {chips, {"joker", 10}}});
    const auto point = Json::object({{"shoppingCartId", cart},
                                     {"uniqueOfferId", offerSlug},
                                     {"position", 1},
                                     {"price", 4.99},
                                     {"priceMobile", 499}});
    return Json::object({{"Payload", Json::object({{"offerName", offerSlug}, {"pricePoints", Json::array({point})}})}});
}

void servePictures(Server &server)
{
    server.slowPage("app_production/teasers/", [&server](const Request &request) {
        const auto file = request.path.section(u"teasers/"_s, 1);
        const auto name = file.section(u'_', 0, -2), language = file.section(u'_', -1).left(2);
        if (!pictureNames().contains(name))
            return Reply::missing();
        return server.gallery.picture(request.path + QLatin1StringView(pictureVersion), "png",
                                      [&] { return teaserPicture(name, language); });
    });
    server.contents.addFiles([](Contents::FileList &files) {
        for (const auto &name : pictureNames()) {
            for (const auto *language : {"en", "de", "pl"})
                files.add(QByteArray("teasers/" + name.toLatin1() + '_' + language + ".png"), pictureVersion);
        }
    });
}

} // namespace Backend::RemoteTeaserPart

void Backend::Features::remoteteaser(Server &server)
{
    using namespace RemoteTeaserPart;
    // Broken ones come first, so that what follows shows whether it is still read.
    server.events.add({.slug = "no-teaser-data",
                       .type = "teasers",
                       .subType = "none",
                       .on = false,
                       .trial = true,
                       .teasers = [](Player &) { return Json("oops"); }});
    server.events.add({.slug = "broken-teasers",
                       .type = "teasers",
                       .subType = "broken",
                       .on = false,
                       .trial = true,
                       .teasers = [](Player &) {
                           return Json::parse(R"({"_lobbyteaser": [7, {}, {"teaserTemplate": "Hologram"}],
                               "_barteaser": {"teaserTemplate": "Custom", "teaserAddress": "../nowhere"}})");
                       }});
    server.events.add({.slug = "jackpot-week", .type = "jackpot-week", .runs = 7 * 24h, .teasers = [&](Player &) {
                           return jackpotWeek(server.switches);
                       }});
    server.events.add({.slug = offerSlug, .type = "teasers", .teasers = [](Player &) { return chipDeal(); }});
    server.answerIf(
        "shop/v2/urlByOfferSlug",
        [](const Json &request) { return request["offerSlug"].toText() == QLatin1StringView(offerSlug); },
        [&](Player &player, const Json &) { return offerFor(server, player); });
    servePictures(server);

    server.switches.toggle("teasers.big", "The poster of the jackpot week", true);
    server.switches.toggle("teasers.fullscreen", "A teaser over the whole screen", false);
    server.switches.toggle("teasers.changed", "Another place, and no countdown", false);
    server.switches.toggle("teasers.missing", "Their pictures are missing", false).disruptive = true;
    server.switches
        .toggle("teasers.broken", "Broken teaser data", false,
                [&](bool on) {
                    for (const auto *event : {"event.no-teaser-data", "event.broken-teasers"})
                        server.switches.turn(event, on ? "on" : "off");
                })
        .disruptive
        = true;
}

#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend {

void Core::games(Server &server)
{
    static const QStringList titles{u"Moon Owl"_s, u"Wild Tiger"_s, u"Honey Heist"_s, u"Dino Derby"_s, u"Shark Bay"_s};
    const auto slugOf = [](const QString &title) { return title.toLower().replace(u' ', u'-'); };
    server.answer(u"games/getAllGames"_s, [slugOf](Player &, const Json &) {
        QList<Json> games;
        for (const auto &title : titles)
            games += Json::object({{"id", QString::number(101 + games.size())},
                                   {"slug", slugOf(title)},
                                   {"title", title},
                                   {"status", "active"},
                                   {"unlockLevel", 1},
                                   {"mobileRatio", "16:9"},
                                   {"publisher", "house"}});
        return Json::object({{"getAllGames", Json::array(games)}});
    });
    server.answer(u"games/lobbyClusters"_s, [slugOf](Player &, const Json &) {
        QStringList slugs;
        for (const auto &title : titles)
            slugs += slugOf(title);
        return Json::object({{"lobbyClusters", Json::object({{"top", slugs}, {"all", slugs}})}});
    });
}

} // namespace Backend

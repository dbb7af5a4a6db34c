#include "sandbox/people.h"

#include "assets/paint/canvas.h"
#include "sandbox/games/painting.h"
#include "sandbox/server.h"

#include <QPainter>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

/// A head on a coloured disc.
QImage avatarPicture(int number)
{
    static const QStringList heads{u"1f98a"_s, u"1f43c"_s, u"1f42f"_s, u"1f981"_s, u"1f438"_s, u"1f428"_s,
                                   u"1f430"_s, u"1f43b"_s, u"1f431"_s, u"1f436"_s, u"1f437"_s, u"1f435"_s,
                                   u"1f99d"_s, u"1f42d"_s, u"1f42e"_s, u"1f984"_s, u"1f43a"_s};
    const auto palettes = Painting::palettes();
    const auto &palette = palettes[size_t(number * 5) % palettes.size()];
    return Paint::picture({128, 128}, 2, [&](QPainter &painter) {
        QLinearGradient disc(0, 0, 0, 128);
        disc.setStops({{0, palette.top}, {1, palette.middle}});
        painter.setBrush(disc);
        painter.setPen(Qt::NoPen);
        painter.drawEllipse(0, 0, 128, 128);
        Painting::drawPlaced(painter, heads[number % heads.size()], {.5, .53, .74}, 128);
    });
}

void addAvatars(Server &server)
{
    server.slowPage(u"dist/avatars/"_s, [&server](const Request &request) {
        const auto number = request.path.section(u'/', 2).section(u'.', 0, 0).toInt();
        return server.gallery.picture(request.path, "webp", [&] { return avatarPicture(number); });
    });
    server.answer(u"users/avatar-data/get"_s, [&server](Player &, const Json &request) {
        Members details;
        for (const auto &id : request["userIds"].toTexts()) {
            if (const auto *person = personById(id))
                details.emplaceBack(id.toUtf8(), avatarDataOf(*person));
            else if (auto *player = server.players.byId(id))
                details.emplaceBack(id.toUtf8(), avatarDataOf(server.personOf(*player)).with("status", player->status));
        }
        // none at all comes as a list: such is this backend
        return Json::object({{"avatarData", details.isEmpty() ? Json::array({}) : Json::object(details)}});
    });
}

/// A player's own pictures stay with him and are served like the others.
void addUpload(Server &server)
{
    server.answer(u"user/uploadAvatar"_s, [](Player &player, const Json &request) {
        if (player.state("refuses upload").toBool()) {
            player.setState("refuses upload", false);
            throw Refusal{242, u"This photo breaks our house rules"_s};
        }
        const auto bytes = QByteArray::fromBase64(request["imageBase64"].toText().toLatin1());
        const auto image = QImage::fromData(bytes);
        if (image.isNull())
            throw Refusal{240, u"This is no picture"_s};
        player.avatar = u"/dist/uploads/%1-%2.png"_s.arg(player.id).arg(qHash(bytes));
        player.setState(player.avatar.toUtf8(), request["imageBase64"]);
        const auto sizes = Json::object({{"big", player.avatar}});
        return Json::object({{"userAvatars", Json::object({{"upload", sizes}})}});
    });
    server.page(u"dist/uploads/"_s, [&server](const Request &request) {
        for (const auto &player : server.players.all()) {
            if (const auto picture = player.state(u"/%1"_s.arg(request.path).toUtf8()))
                return Reply{QByteArray::fromBase64(picture.toText().toLatin1()), "image/png", 200, true};
        }
        return Reply::missing();
    });
    server.button("account.refuseUpload", "Refuse the next photo",
                  [](Player &player) { player.setState("refuses upload", true); });
}

} // namespace

void Core::people(Server &server)
{
    addAvatars(server);
    addUpload(server);
}

} // namespace Backend

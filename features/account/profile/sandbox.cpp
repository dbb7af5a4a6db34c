#include "sandbox/server.h"
#include "sandbox/slot/table.h"
#include "sandbox/texts.h"

#include <QDate>

using namespace Qt::StringLiterals;

namespace Backend::ProfilePart {

struct Personal {
    QMap<QString, QString> fields; // by their names in requests
    bool renamed = false;
    SAVED_AS("profile", fields, renamed)
};

QStringList firstPictures()
{
    QStringList pictures;
    for (int number = 17; number < 29; ++number)
        pictures += u"/dist/avatars/%1.png"_s.arg(number);
    return pictures;
}

struct Album {
    QStringList pictures = firstPictures();
    SAVED_AS("profile pictures", pictures)

    void add(const QString &picture)
    {
        if (!pictures.contains(picture))
            pictures += picture;
    }
};

Json messagesOf(const QString &message)
{
    return Json::array(message.isEmpty() ? QList<Json>() : QList{Json::object({{"Code", 1}, {"Message", message}})});
}

Json personalDataOf(Player &player, const QString &error = {})
{
    const auto &personal = player.state<Personal>();
    Members data{{"Name", player.name}, {"Email", player.email}, {"Newsletter", player.newsletter}, {"Premium", "0"}};
    for (const auto *name :
         {"Forename", "Lastname", "Address", "City", "Zip", "State", "Country", "Phone", "Gender", "Birthday"}) {
        const auto key = QString::fromLatin1(name).toLower();
        data.emplaceBack(name, personal.fields.contains(key) ? Json(personal.fields[key]) : Json(nullptr));
    }
    return Json::object({{"PersonalData",
                          Json::object({{"UsernameChangeAllowed", !personal.renamed},
                                        {"HasUserPassword", !player.passwordHash.isEmpty()},
                                        {"PurgeDate", false},
                                        {"ValidateEmailReward", 50'000},
                                        {"Data", Json::object(data)},
                                        {"Errors", messagesOf(error)}})}});
}

QString whyNoName(Server &server, Player &player, const QString &name)
{
    const auto hasIt = [&](const auto &other) {
        return other.id != player.id && other.name.compare(name, Qt::CaseInsensitive) == 0;
    };
    if (player.state<Personal>().renamed)
        return Title{"Your name has been changed once already", "Dein Name wurde schon einmal geändert",
                     "Twoja nazwa została już raz zmieniona"}
            .in(player.locale);
    if (name.size() < 4)
        return Title{"A name needs four letters or more", "Ein Name braucht mindestens vier Buchstaben",
                     "Nazwa musi mieć co najmniej cztery litery"}
            .in(player.locale);
    if (name.compare(u"Support"_s, Qt::CaseInsensitive) == 0 || std::ranges::any_of(people(), hasIt)
        || std::ranges::any_of(server.players.all(), hasIt))
        return Title{"This name is taken", "Dieser Name ist vergeben", "Ta nazwa jest zajęta"}.in(player.locale);
    return {};
}

Json update(Server &server, Player &player, const Json &request)
{
    auto &personal = player.state<Personal>();
    if (request.contains("name")) {
        const auto name = request["name"].toText().trimmed();
        if (const auto why = whyNoName(server, player, name); !why.isEmpty())
            return personalDataOf(player, why);
        player.name = name;
        personal.renamed = true;
    }
    if (request.contains("year")) {
        const auto parts = QStringList{request["year"].toText(), request["month"].toText(), request["day"].toText()};
        const auto birthday = QDate::fromString(parts.join(u'-'), Qt::ISODate);
        if (!birthday.isValid() || birthday.addYears(18) > QDateTime::fromSecsSinceEpoch(server.clock.now()).date())
            return personalDataOf(
                player,
                Title{"You have to be 18 or older", "Du musst mindestens 18 sein", "Musisz mieć co najmniej 18 lat"}.in(
                    player.locale));
        personal.fields[u"birthday"_s] = birthday.toString(Qt::ISODate);
    }
    for (const auto *name : {"forename", "lastname", "address", "city", "zip", "state", "country", "phone", "gender"}) {
        if (request.contains(name))
            personal.fields[QString::fromLatin1(name)] = request[name].toText().trimmed();
    }
    return personalDataOf(player);
}

Json updateEmail(Server &server, Player &player, const QString &email)
{
    const auto *owner = server.players.byEmail(email);
    if (!email.contains(u'@'))
        throw refusalIn(player.locale, 500,
                        {"This is no e-mail address", "Das ist keine E-Mail-Adresse", "To nie jest adres e-mail"});
    if ((owner && owner != &player) || email.startsWith(u"taken@"_s))
        throw refusalIn(player.locale, 500,
                        {"This e-mail address is registered already", "Diese E-Mail-Adresse ist schon registriert",
                         "Ten adres e-mail jest już zarejestrowany"});
    player.email = email;
    return personalDataOf(player);
}

/// A guest has no password yet, so whatever he gives as the current one will do.
Json updatePassword(Server &server, Player &player, const Json &request)
{
    const auto hashOf
        = [&](const char *member) { return server.ask(player, "password hash", request[member]).toText(); };
    QString error;
    if (!player.passwordHash.isEmpty() && hashOf("currentPassword") != player.passwordHash)
        error = Title{"Your current password is another one", "Dein aktuelles Passwort lautet anders",
                      "Twoje obecne hasło jest inne"}
                    .in(player.locale);
    else if (request["newPassword"] != request["newPasswordRepeat"])
        error = Title{"The two new passwords are different", "Die beiden neuen Passwörter sind verschieden",
                      "Nowe hasła różnią się od siebie"}
                    .in(player.locale);
    else
        player.passwordHash = hashOf("newPassword");
    const auto success = error.isEmpty()
        ? Title{"Your password has been changed", "Dein Passwort wurde geändert", "Twoje hasło zostało zmienione"}.in(
              player.locale)
        : QString();
    return Json::object(
        {{"UpdatePassword", Json::object({{"Errors", messagesOf(error)}, {"Successes", messagesOf(success)}})}});
}

void addPersonalData(Server &server)
{
    server.answer("user/profile/personal/get", [](Player &player, const Json &) { return personalDataOf(player); });
    server.answer("user/profile/personal/update", std::bind_front(update, std::ref(server)));
    server.answer("user/password/update", std::bind_front(updatePassword, std::ref(server)));
    server.answer("user/updateEmail", [&](Player &player, const Json &request) {
        return updateEmail(server, player, request["email"].toText().trimmed());
    });

    server.button("profile.rename", "The name may be changed again",
                  [](Player &player) { player.state<Personal>().renamed = false; });
    server.button("profile.provider", "Signed in by a provider",
                  [](Player &player) { player.keys += u"sso/google-"_s + player.id; });
    server.choice("profile.birthday", "Birthday", {"1984-03-05", "05-03-1984", "empty", "5.3.84"},
                  [](Player &player, const QString &text) {
                      player.state<Personal>().fields[u"birthday"_s] = text == u"empty" ? QString() : text;
                  });
    server.button("profile.unknownCode", "A phone number with an unknown calling code",
                  [](Player &player) { player.state<Personal>().fields[u"phone"_s] = u"+999 5550123"_s; });
    server.switches.choice("profile.country", "The player's country", {"by language", "DE", "PL", "GB", "AQ"});
    const auto countryOf = [&](const Player &player) {
        return server.switches.is("profile.country", "by language") ? Title{"GB", "DE", "PL"}.in(player.locale)
                                                                    : server.switches.value("profile.country");
    };
    server.addToHeartbeat(
        [countryOf](Player &player, Members &, Members &user) { user.emplaceBack("geoCountry", countryOf(player)); });
    server.provide("country", [countryOf](Player &player, const Json &) { return Json(countryOf(player)); });
}

/// Who has never chosen one has the first.
Json picturesOf(Player &player)
{
    const auto &pictures = player.state<Album>().pictures;
    const auto active = player.avatar.isEmpty() ? pictures.first() : player.avatar;
    return Json::object({{"Avatars", arrayOf(pictures, [&](const QString &picture) {
                              return Json::object({{"Id", QString::number(pictures.indexOf(picture) + 1)},
                                                   {"Active", picture == active},
                                                   {"Big", picture}});
                          })}});
}

void addPictures(Server &server)
{
    server.answer("user/getAvatars", [](Player &player, const Json &) { return picturesOf(player); });
    server.answer("user/setAvatar", [](Player &player, const Json &request) {
        const auto picture = player.state<Album>().pictures.value(request["id"].toInteger() - 1);
        if (picture.isEmpty())
            throw Refusal{241, "There is no such picture"};
        player.avatar = picture;
        return picturesOf(player);
    });
    server.amend("user/uploadAvatar", [](Player &player, const Json &, const Json &answer) {
        player.state<Album>().add(player.avatar);
        return answer;
    });
    server.book("avatar",
                [](Player &player, const Reward &reward) { player.state<Album>().add(reward.more["data"].toText()); });

    server.button("profile.givePicture", "Give a picture", [&](Player &player) {
        const auto picture = u"/dist/avatars/%1.png"_s.arg(player.state<Album>().pictures.size() + 17);
        server.grant(player, {Reward{"avatar"}.with("data", picture)});
    });
    server.button("profile.giveCosmetic", "Give a cosmetic",
                  [&](Player &player) { server.grant(player, {Reward::cosmetic("frame-clover")}); });
}

void addLevelRewards(Server &server)
{
    server.switches.choice("profile.levelRewards", "Level rewards", {"4", "0", "1", "2", "3", "5", "6", "7", "8"});
    server.addToHeartbeat([&](Player &player, Members &, Members &user) {
        const auto reward = [&](const char *slug, qint64 each, qint64 more, qint64 first = 0) {
            return Json::object(
                {{"type", "reward"}, {"slug", slug}, {"amount", first + each * player.level}, {"diffAbs", more}});
        };
        const auto feature = [](const char *slug) { return Json::object({{"type", "feature"}, {"slug", slug}}); };
        const QList cards{reward("chips", 5000, 5000),
                          reward("maxbet", 0, 0, possibleBets().last().toInteger()), // the same at every level
                          reward("dailybonus", 4000, 4000),
                          reward("wheel", 2500, 2500, 12'500), // a field of middling worth
                          reward("shopbonus", 5000, 5000, 45'000),
                          reward("joker", 1, 0),
                          feature("golden-slot"), // players have these for long: only who turns the switch sees them
                          feature("clubs"),
                          feature("league")};
        const auto shown = cards.first(1 + server.switches.value("profile.levelRewards").toInt());
        user.emplaceBack("levelUp", Json::object({{"cards", Json::array(shown)}}));
    });
}

} // namespace Backend::ProfilePart

void Backend::Features::profile(Server &server)
{
    server.events.addFeature("profile", 1, 1);
    ProfilePart::addPersonalData(server);
    ProfilePart::addPictures(server);
    ProfilePart::addLevelRewards(server);
}

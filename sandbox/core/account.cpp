#include "sandbox/server.h"
#include "sandbox/texts.h"

#include <QCryptographicHash>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

constexpr qint64 sessionLasts = 30 * 24 * 3600;
constexpr qint64 purgeAfter = 7 * 24 * 3600;

QString shortHash(const QString &text)
{
    return QString::fromLatin1(QCryptographicHash::hash(text.toUtf8(), QCryptographicHash::Sha256).toHex().left(24));
}

Player newGuest(Server &server, const QString &device)
{
    Player player;
    player.name = u"Guest %1"_s.arg(server.dice.between(10'000, 99'999));
    player.keys = {device};
    player.created = server.clock.now();
    player.level = 12;
    player.experience = 20'000;
    player.chips = 1'000'000;
    player.jokers = 20;
    return player;
}

Json sessionOf(Server &server, Player &player)
{
    const auto validUntil = server.clock.now() + sessionLasts;
    return Json::object(
        {{"session", Json::object({{"id", server.players.openSession(player)}, {"validUntil", validUntil}})}});
}

Player &addNewcomer(Server &server, const QString &key)
{
    auto &player = server.players.add(newGuest(server, key));
    if (server.options.lively) // tests and pictures want somebody who has collected for a while
        server.tell(player, "newcomer");
    return player;
}

/// The guest of this device, whom we meet again as long as he has no login of his own.
Player &guestOf(Server &server, const QString &device)
{
    auto *known = server.players.byKey(device);
    return known ? *known : addNewcomer(server, device);
}

/// Someone else with an account, for those who want to switch. She is there from the moment she is asked for.
constexpr auto miraMail = "mira@example.org";
constexpr auto miraPassword = "sunshine";
constexpr auto miraCode = "0123456789abcdef0123456789abcdef01234567";

Player &mira(Server &server)
{
    const auto mail = QString::fromLatin1(miraMail);
    if (auto *known = server.players.byEmail(mail))
        return *known;
    auto player = newGuest(server, mail);
    player.name = u"Mirabel"_s;
    player.email = mail;
    player.passwordHash = shortHash(QString::fromLatin1(miraPassword));
    return server.players.add(std::move(player));
}

Player *playerByEmail(Server &server, const QString &email)
{
    return email == QLatin1StringView(miraMail) ? &mira(server) : server.players.byEmail(email);
}

/// The player has a login of his own now: the next guest of this device is someone new.
void freeDevice(Player &player, const Json &request)
{
    player.keys.removeAll(request["deviceId"].toText());
}

Json signUp(Server &server, Player &player, const Json &request)
{
    const auto email = request["email"].toText();
    if (!email.contains(u'@') || !email.contains(u'.'))
        throw Refusal{201, u"This is no e-mail address"_s};
    if (const auto *other = playerByEmail(server, email); other && other != &player)
        throw Refusal{221, u"This e-mail address is registered already"_s};
    const auto name = request["username"].toText();
    if (name == u"Mirabel")
        mira(server);
    for (const auto &other : server.players.all()) {
        if (&other != &player && other.name.compare(name, Qt::CaseInsensitive) == 0)
            throw Refusal{212, u"This name is taken"_s};
    }
    player.email = email;
    player.passwordHash = shortHash(request["password"].toText());
    player.name = name.isEmpty() ? player.name : name;
    player.newsletter = request["newsletter"].toBool();
    freeDevice(player, request);
    return {};
}

void speak(Player &player, const QString &locale)
{
    player.locale = locale;
    // A guest has his name from us.
    const Title guest{"Guest", "Gast", "Gość"};
    const auto word = player.name.section(u' ', 0, 0);
    if (QStringList{guest.english, guest.german, guest.polish}.contains(word))
        player.name.replace(0, word.size(), guest.in(locale));
}

/// Signs in with a provider's token. Any token will do, and the same one means the same player, whatever follows a
/// point in it. An unknown one is linked to a guest who is playing, and is someone new where the player has a login.
Json signInWithToken(Server &server, const QString &path, const Json &request)
{
    QString token;
    for (const auto *member : {"authenticationToken", "accessToken", "idToken"})
        token = request[member].isEmpty() ? token : request[member].toText().section(u'.', 0, 0);
    if (token.isEmpty())
        throw Refusal{422, u"The token is missing"_s};
    if (server.switches.is("account.provider", "fails"))
        throw Refusal{7, u"The provider doesn't know this token"_s};
    if (server.switches.is("account.provider", "linked"))
        throw Refusal{111, u"This account is linked already"_s};
    const QString key = (path.startsWith(u"facebook"_s) ? u"facebook"_s : path) + u'-' + shortHash(token);
    auto *current = server.players.bySession(request["sessionId"].toText());
    if (auto *known = server.players.byKey(key)) {
        if (path == u"facebookConnect" && current != known)
            throw Refusal{111, u"This account is linked already"_s};
        return sessionOf(server, *known);
    }
    const bool isGuest = current && current->email.isEmpty() && current->keys.contains(request["deviceId"].toText());
    if (!current || (!isGuest && path != u"facebookConnect")) {
        const auto *before = current ? current : server.players.latest(); // on this device
        auto &newcomer = addNewcomer(server, key);
        if (before)
            speak(newcomer, before->locale);
        return sessionOf(server, newcomer);
    }
    current->keys += key;
    freeDevice(*current, request);
    server.tell(*current, "account linked");
    return sessionOf(server, *current);
}

void addLogins(Server &server)
{
    server.answerAnyone(u"quickSignup"_s, [&server](const Json &request) {
        return sessionOf(server, guestOf(server, request["deviceId"].toText()));
    });
    server.answerAnyone(u"login"_s, [&server](const Json &request) {
        auto *player = playerByEmail(server, request["email"].toText());
        if (!player || player->passwordHash != shortHash(request["password"].toText()))
            throw Refusal{100, u"Wrong login"_s};
        return sessionOf(server, *player);
    });
    // a link signs in whom it names, as does the token of the app's previous generation
    server.answerAnyone(u"userLogin"_s, [&server](const Json &request) {
        const auto code = request["dl"].toText();
        auto *player = code == QLatin1StringView(miraCode) ? &mira(server) : server.players.byId(code);
        if (!player)
            throw Refusal{100, u"Unknown code"_s};
        return sessionOf(server, *player);
    });
    server.answerAnyone(u"loginByMigrationToken"_s, [&server](const Json &request) {
        auto *player = server.players.byId(request["token"].toText());
        return sessionOf(server, player ? *player : guestOf(server, request["deviceId"].toText()));
    });
    server.switches.choice("account.provider", "Accounts of other companies", {"works", "fails", "linked"});
    server.switches.button("account.other",
                           u"Another account: %1 with \"%2\", or the code %3"_s.arg(QLatin1StringView(miraMail),
                                                                                    QLatin1StringView(miraPassword),
                                                                                    QLatin1StringView(miraCode)),
                           [&server] { mira(server); });
    for (const auto *path : {"facebookLogin", "facebookConnect", "sso/google", "sso/apple", "sso/pavex"}) {
        server.answerAnyone(path, [&server, path](const Json &request) {
            return signInWithToken(server, QString::fromLatin1(path), request);
        });
    }
}

Json userOf(const Server &server, Player &player)
{
    return Json::object({{"user", server.heartbeat(player)["user"]}});
}

void addSettings(Server &server)
{
    server.answer(u"signup"_s,
                  [&server](Player &player, const Json &request) { return signUp(server, player, request); });
    server.answerAnyone(u"forgotPassword"_s, [&server](const Json &request) {
        const auto email = request["email"].toText();
        if (!email.isEmpty() && !playerByEmail(server, email))
            throw Refusal{102, u"Nobody has this e-mail address"_s};
        return Json();
    });
    server.answer(u"user/setLocale"_s, [](Player &player, const Json &request) {
        speak(player, request["locale"].toText());
        return Json();
    });
    server.answer(u"user/setNewsletter"_s, [&server](Player &player, const Json &request) {
        player.newsletter = request["newsletter"].toBool();
        return userOf(server, player);
    });
    server.answer(u"user/deleteAccount"_s, [&server](Player &player, const Json &) {
        player.purgeDate = server.clock.now() + purgeAfter;
        return userOf(server, player);
    });
    server.answer(u"user/cancelDeleteAccount"_s, [&server](Player &player, const Json &) {
        player.purgeDate = 0;
        return userOf(server, player);
    });
}

} // namespace

void Core::account(Server &server)
{
    addLogins(server);
    addSettings(server);
    server.provide("password hash", [](Player &, const Json &password) { return shortHash(password.toText()); });
    server
        .choice("account.status", "The player's account", {"active", "pending", "banned", "deleted"},
                [](Player &player, const QString &status) { player.status = status; })
        .disruptive
        = true;
    server.button("account.session", "End all sessions", [&server](Player &) { server.players.endSessions(); })
        .disruptive
        = true;
}

} // namespace Backend

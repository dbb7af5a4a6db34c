#include "sandbox/server.h"
#include "sandbox/texts.h"

#include <QCryptographicHash>
#include <QFile>
#include <QUrl>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

constexpr auto iniType = "text/plain; charset=utf-8";
constexpr auto jsonType = "application/json; charset=utf-8";

QByteArray resource(const QString &path)
{
    QFile file(path);
    return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
}

/// The server's name for a device is the same at every start.
QString deviceIdOf(const QString &uniqueId)
{
    const auto hash = QCryptographicHash::hash(uniqueId.toUtf8(), QCryptographicHash::Sha256).toHex();
    return u"d-"_s + QString::fromLatin1(hash.left(32));
}

/// Which pictures an app is made for.
QString editionOf(const QString &bundleId)
{
    const bool sunny = bundleId.contains(u"tovrin"_s) || bundleId.contains(u"riviera"_s);
    return sunny ? u"tovrin"_s : u"dravo"_s;
}

Json initFor(Server &server, const Json &request)
{
    const auto device = deviceIdOf(request["uniqueId"].toText());
    const auto edition = editionOf(request["bundleId"].toText());
    server.editions.insert(device, edition);
    const auto cv
        = Json::object({{"cdn", QUrl(server.url()).authority()}, {"checksum", server.contents.checksum(edition)}});
    const auto config = Json::object(
        {{"revision", int(server.contents.revision)}, {"unityRemoteSettings", server.contents.settings()}});
    return Json::object(
        {{"countryCode", "DE"}, {"deviceId", device}, {"time", server.clock.now()}, {"cv", cv}, {"config", config}});
}

/// A backend's texts aren't the client's: its mapping lacks keys, and its translators use tags.
QByteArray asABackendHasThem(const QByteArray &file)
{
    auto lines = file.split('\n');
    lines.removeIf([](const QByteArray &line) { return line.startsWith("home=") || line.startsWith("sign_in="); });
    for (auto &line : lines) {
        if (line.startsWith("msgstr"))
            line.replace("{minBet}", "<b>{minBet}</b>");
    }
    return lines.join('\n');
}

void addTexts(Server &server)
{
    server.page(u"localization/"_s, [&server](const Request &request) -> Reply {
        if (server.switches.isOn(u"network.hotel"_s))
            return {"<html><body><h1>Welcome to our hotel</h1><p>Please log in to use the network.</p></body></html>"};
        auto name = request.path.section(u'/', 1);
        if (name == u"en_GB/default.po"_s)
            return {asABackendHasThem(englishTranslation()), iniType};
        name = name == u"textmapping2.ini"_s ? u"textmapping.ini"_s
                                             : u"translations/"_s + name.section(u'/', 0, 0) + u".po"_s;
        const auto text = resource(u":/texts/"_s + name);
        return text.isEmpty() ? Reply::missing() : Reply{asABackendHasThem(text), iniType};
    });
}

} // namespace

void Core::contents(Server &server)
{
    auto &contents = server.contents;
    contents.revision = int(server.players.common["revision"].toInteger(1));
    for (const auto &[name, value] : Json::parse(resource(u":/sandbox/settings.json"_s)).members())
        contents.set(name, value);

    server.answerAnyone(u"init"_s, [&server](const Json &request) {
        server.prepare(u"app_production/cv.json"_s); // the games, too, are there when the client asks for them
        return initFor(server, request);
    });
    server.slowPage(u"app_production/cv.json"_s, [&server](const Request &request) -> Reply {
        const auto edition = request.query.queryItemValue(u"__cv"_s).section(u'-', 0, 0);
        return {server.contents.files(edition).toJson(), jsonType};
    });
    addTexts(server);

    server.switches.toggle(u"network.hotel"_s, u"Translations are a hotel's log-in page"_s, false).disruptive = true;
    server.switches.button(u"network.publish"_s, u"Publish new contents"_s, [&server] {
        server.players.common = server.players.common.with("revision", int(++server.contents.revision));
        server.players.save();
    });
}

} // namespace Backend

#include "config.h"

#include "foundation/enums.h"
#include "foundation/log.h"
#include "foundation/records.h"

#include <QCoreApplication>
#include <QFile>
#include <QHostAddress>
#include <QUrl>

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

Json clientSettings()
{
    QFile file(u":/config/client.json"_s);
    if (!file.open(QIODevice::ReadOnly))
        qFatal("The client was built without its settings");
    return Json::parse(file.readAll());
}

} // namespace

Config::Config(App &, const ConfigOptions &options)
    : m_options(options), m_settings(clientSettings()), m_server(findServer(options.server)),
      m_edition(findEdition(options.edition))
{
    detectPlatform();
    printAppInformation();
}

QStringList Config::namesOf(const char *list)
{
    QStringList names;
    for (const auto &entry : clientSettings()[list])
        names += entry["name"].toText();
    return names;
}

Server Config::findServer(const QString &nameOrAddress) const
{
    auto address = nameOrAddress;
    while (address.endsWith(u'/'))
        address.chop(1);
    if (address.contains(u"://"_s))
        return {u"Local"_s, address, address, address, address, address};

    const auto servers = Records::readList<Server>(m_settings["servers"]);
    const auto find = [&](const QString &name) {
        return std::ranges::find_if(
            servers, [&](const auto &server) { return !server.name.compare(name, Qt::CaseInsensitive); });
    };
    auto found = find(nameOrAddress);
    if (found == servers.end()) {
        if (!nameOrAddress.isEmpty())
            Log::error(u"There is no server of the name '%1'"_s.arg(nameOrAddress), "config");
        found = find(m_settings["server"].toText());
    }
    auto server = found == servers.end() ? Server() : *found;
    if (server.fallback.isEmpty())
        server.fallback = server.api;
    if (server.cdn.isEmpty())
        server.cdn = m_settings["cdn"].toText();
    if (server.storage.isEmpty())
        server.storage = m_settings["storage"].toText();
    return server;
}

Edition Config::findEdition(const QString &nameOrBundleId) const
{
    const auto editions = Records::readList<Edition>(m_settings["editions"]);
    // Some editions share an identifier: the first one counts.
    for (const auto &edition : editions) {
        if (!nameOrBundleId.isEmpty()
            && (edition.bundleId == nameOrBundleId || !edition.name.compare(nameOrBundleId, Qt::CaseInsensitive)))
            return edition;
    }
    if (!nameOrBundleId.isEmpty())
        Log::error(u"App Bundle'%1' is not valid"_s.arg(nameOrBundleId), "config");
    const auto built = m_settings["edition"].toText();
    const auto found = std::ranges::find(editions, built, &Edition::name);
    return found == editions.end() ? Edition() : *found;
}

void Config::detectPlatform()
{
#if defined(Q_OS_ANDROID)
    m_platform = Platform::Android;
#elif defined(Q_OS_IOS)
    m_platform = Platform::IOS;
#elif defined(Q_OS_WIN)
    m_platform = Platform::Windows;
#else
    const auto wanted = m_options.platform.isEmpty() ? m_settings["platform"].toText() : m_options.platform;
    for (const auto platform : Enums::values<Platform>()) {
        if (wanted.toLower() == Enums::toLowerString(platform))
            m_platform = platform;
    }
#endif
    if (m_platform == Platform::Android && m_options.store == u"amazon"_s)
        m_platform = Platform::Amazon;
    static constexpr Store stores[] = {Store::Google, Store::Apple, Store::Windows, Store::Huawei, Store::Amazon};
    m_store = stores[int(m_platform)];
}

bool Config::isLive() const
{
    return m_server.name == u"LIVE"_s;
}

QString Config::storageSuffix() const
{
    if (isLive() && m_edition.name == m_settings["edition"].toText())
        return {};
    // The sandbox has another port at every start.
    const QUrl address(m_server.api);
    const bool isHere = address.host() == u"localhost" || QHostAddress(address.host()).isLoopback();
    return u"-%1-%2"_s.arg(m_edition.name, isHere ? u"Local"_s : m_server.api);
}

void Config::setCdn(const QString &host)
{
    if (host.isEmpty())
        return;
    const auto scheme = m_server.api.left(m_server.api.indexOf(u"://"_s));
    m_server.cdn = secured(host.contains(u"://"_s) ? host : scheme + u"://"_s + host);
    while (m_server.cdn.endsWith(u'/'))
        m_server.cdn.chop(1);
}

QString Config::secured(const QString &address) const
{
    if (!isLive())
        return address;
    for (const auto &[open, safe] : {std::pair(u"http://"_s, u"https://"_s), std::pair(u"ws://"_s, u"wss://"_s)}) {
        if (address.startsWith(open, Qt::CaseInsensitive))
            return safe + address.mid(open.size());
    }
    return address;
}

QString Config::platformWord() const
{
    return Enums::toLowerString(m_platform);
}

bool Config::isDravoApp() const
{
    return m_edition.name.startsWith(u"Dravo"_s);
}

bool Config::isTovrinApp() const
{
    return m_edition.name == u"Tovrin"_s;
}

QVersionNumber Config::appVersion() const
{
    return QVersionNumber::fromString(QCoreApplication::applicationVersion());
}

QString Config::buildNumber() const
{
#if defined(Q_OS_ANDROID) || defined(Q_OS_IOS) || defined(Q_OS_WIN64)
    return m_settings["buildNumber"].toText();
#else
    return u"Editor"_s;
#endif
}

QString Config::guestPassword() const
{
    return m_settings["guestPassword"].toText();
}

QString Config::placeholderMailDomain() const
{
    return m_settings["placeholderMailDomain"].toText();
}

QString Config::websiteUrl() const
{
    return m_settings["website"].toText();
}

QString Config::serverSiteUrl() const
{
    const auto listed = listedServer();
    return listed ? listed["site"].toText(websiteUrl()) : m_server.web;
}

QString Config::videoSiteUrl() const
{
    return listedServer() ? m_settings["videoSite"].toText() : m_server.web;
}

Json Config::listedServer() const
{
    for (const auto &server : m_settings["servers"]) {
        if (server["name"].toText() == m_server.name)
            return server;
    }
    return {};
}

void Config::printAppInformation() const
{
    const QStringList lines{{},
                            u"App information:"_s,
                            QString(42, u'-'),
                            u"Bundle Id: "_s + appBundleId(),
                            u"Version  : "_s + appVersionText(),
                            u"Platform : "_s + Enums::name(m_platform),
                            u"Store    : "_s + Enums::name(m_store),
                            {}};
    Log::print(lines.join(u'\n'), "startup");
}

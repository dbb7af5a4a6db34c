#include "dlcmanager.h"

#include "foundation/log.h"

#include <QCryptographicHash>

using namespace Qt::StringLiterals;

static constexpr char dlcTag[] = "dlc-manager";

/// A build without a sum is known by its address, version and revision.
static QString nameOfBuild(const QString &address, const DlcManager::Build &build)
{
    if (!build.sha256.isEmpty())
        return build.sha256;
    const auto name = u"%1 %2 %3"_s.arg(address, build.version.toString(), QString::number(build.revision));
    return QString::fromLatin1(QCryptographicHash::hash(name.toUtf8(), QCryptographicHash::Sha256).toHex());
}

static DlcManager::Build readBuild(const Json &build)
{
    return {QVersionNumber::fromString(build["version"].toText()), build["revision"].toInteger(),
            build["sha256"].toText()};
}

QString DlcManager::folderOf(const QString &platform)
{
    static const QHash<QString, QString> folders{{u"ios"_s, u"iOS"_s}, {u"windows"_s, u"WSAPlayer"_s}};
    return folders.value(platform, u"Android"_s);
}

DlcManager::DlcManager(Scope &scope, Downloads &downloads, Device device)
    : m_device(std::move(device)), m_packs(scope, downloads, u"Bundles"_s)
{
}

QCoro::Task<> DlcManager::checkForUpdates(ContentVersions versions)
{
    m_versions = std::move(versions);
    const auto address = u"dlc/Catalog.json"_s;
    const auto catalog = co_await m_packs.catalog(m_versions, address, "bundles");
    if (!catalog)
        throw std::runtime_error("Couldn't download Catalog.json from "
                                 + m_versions.resolved(address).toString().toStdString());
    if (!catalog["bundles"].isArray()) {
        Log::error(u"DLC remote Catalog couldn't be parsed!\nIt has no list of bundles"_s, dlcTag);
        co_return;
    }
    m_catalog = catalog;
    QSet<QString> known;
    for (const auto &bundle : m_catalog["bundles"]) {
        for (const auto &build : bundle["versions"])
            known += nameOfBuild(bundle["address"].toText(), readBuild(build));
    }
    m_packs.keepOnly(known);
}

std::optional<DlcManager::Build> DlcManager::newestCompatibleBuild(const QString &address) const
{
    Json bundle;
    for (const auto &one : m_catalog["bundles"]) {
        if (!bundle && one["address"].toText() == address)
            bundle = one;
    }
    if (!bundle) {
        Log::error(u"The bundle '%1' was not found inside the Catalog!"_s.arg(address), dlcTag);
        return {};
    }
    std::optional<Build> newest;
    QStringList available;
    for (const auto &build : bundle["versions"]) {
        const auto text = build["version"].toText();
        qsizetype end = 0;
        const auto version = QVersionNumber::fromString(text, &end);
        if (version.segmentCount() < 2 || version.segmentCount() > 4 || end != text.size()) {
            Log::warning(u"'%1' of the bundle '%2' is no version"_s.arg(text, address), dlcTag);
            continue;
        }
        available += text;
        if (version <= m_device.appVersion && (!newest || version > newest->version))
            newest = readBuild(build);
    }
    if (!newest)
        Log::warning(u"The remote Catalog doesn't contain any compatible version for the bundle '%1'! Versions "
                     "available: [%2] Player Version: %3"_s.arg(address, available.join(u", "_s),
                                                                m_device.appVersion.toString()),
                     dlcTag);
    return newest;
}

QCoro::Task<BundleLease> DlcManager::load(QString address)
{
    Log::breadcrumb(u"Requested DLC Bundle: "_s + address);
    const auto build = newestCompatibleBuild(address);
    if (!build)
        co_return {};
    const auto version = build->version.toString().replace(u'.', u'-');
    const auto url = m_versions.resolved(u"dlc/%1/%2/%3"_s.arg(version, m_device.folder, address));
    const auto name = nameOfBuild(address, *build);
    if (!m_packs.holds(name))
        Log::breadcrumb(u"Download Asset Bundle"_s, Json::object({{"uri :", url.toString()}}));
    const auto bundle
        = co_await m_packs.get({.url = m_versions.versioned(url), .sha256 = name, .checked = !build->sha256.isEmpty()});
    if (bundle)
        Log::print(u"Loaded Bundle '%1' (v%2, revision %3)."_s.arg(address, version).arg(build->revision), dlcTag);
    else
        Log::error(u"The bundle '%1' for version %2 couldn't be downloaded!"_s.arg(address, version), dlcTag);
    co_return bundle;
}

QCoro::Task<bool> DlcManager::preload(QString address)
{
    const auto bundle = co_await load(address);
    co_return bundle != nullptr;
}

#include "packagestore.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

static constexpr char packageTag[] = "asset-manager";
static constexpr int retries = 3;

static std::optional<Asset::Type> typeOfWord(const QString &word)
{
    using Type = Asset::Type;
    static const QHash<QString, Type> types{
        {u"image"_s, Type::Picture}, {u"sound"_s, Type::Sound}, {u"font"_s, Type::Font}, {u"data"_s, Type::Data}};
    const auto type = types.find(word);
    return type == types.end() ? std::nullopt : std::optional(*type);
}

PackageStore::PackageStore(Scope &scope, Downloads &downloads, AssetManager &assets)
    : m_assets(assets), m_builtIn(*assets.catalog()), m_packs(scope, downloads, u"Packages"_s)
{
    connect(&m_assets, &AssetManager::packageWanted, this,
            [this](const QString &package) { start(show(package), packageTag); });
    connect(&m_job, &DownloadJob::progressed, this,
            [this] { m_assets.setDownloaded(m_job.isDone() ? 0 : m_job.receivedBytes(), m_job.totalBytes()); });
}

QCoro::Task<> PackageStore::initialize(ContentVersions versions)
{
    m_versions = std::move(versions);
    const auto catalog = co_await m_packs.catalog(m_versions, u"assets/catalog.json"_s, "packages");
    if (!catalog["packages"].isArray()) {
        if (catalog) // a server may have none
            Log::error(u"Catalog update loading failed."_s, packageTag);
        co_return;
    }
    read(catalog);
    publish();
    QSet<QString> base;
    for (const auto &asset : m_packaged) {
        if (asset.isBase && asset.skin == SkinManager::activeSkin())
            base += asset.package;
    }
    co_await provide(base, false);
}

void PackageStore::read(const Json &catalog)
{
    QSet<QString> known;
    for (const auto &package : catalog["packages"]) {
        const auto sha256 = package["sha256"].toText();
        m_packages[package["name"].toText()] = {package["file"].toText(), sha256, package["bytes"].toInteger()};
        known += sha256;
    }
    m_packs.keepOnly(known);
    for (const auto &asset : catalog["assets"]) {
        const auto type = typeOfWord(asset["type"].toText());
        const auto package = asset["package"].toText();
        if (type && m_packages.contains(package))
            m_packaged.append({.skin = asset["skin"].toText().toLower(),
                               .address = asset["address"].toText().toLower(),
                               .package = package,
                               .path = asset["path"].toText(),
                               .type = *type,
                               .isBase = asset["labels"].toTexts().contains(u"base"_s)});
    }
}

/// New art replaces what is compiled in, which stands in until the new one is here.
void PackageStore::publish()
{
    auto catalog = m_builtIn;
    for (const auto &asset : m_packaged) {
        const auto pack = m_here.value(asset.package);
        if (!pack)
            catalog.add(asset.skin, asset.address, {.type = asset.type, .package = asset.package});
        else if (const auto file = pack->file(asset.path); !file.isEmpty())
            catalog.replace(asset.skin, asset.address, {.type = asset.type, .file = file});
    }
    m_assets.setCatalog(std::move(catalog));
}

QCoro::Task<bool> PackageStore::preload(QStringList addresses, bool announced)
{
    QSet<QString> wanted;
    for (const auto &address : addresses)
        wanted += address.toLower();
    QSet<QString> packages;
    for (const auto &asset : m_packaged) {
        const bool shown = asset.skin == SkinManager::activeSkin() || asset.skin == SkinManager::fallbackSkin();
        if (shown && wanted.contains(asset.address))
            packages += asset.package;
    }
    co_return co_await provide(packages, announced);
}

QCoro::Task<> PackageStore::show(QString package)
{
    co_await provide({package}, true);
}

QCoro::Task<bool> PackageStore::provide(QSet<QString> packages, bool announced)
{
    packages.removeIf([this](const QString &name) { return m_here.contains(name); });
    qint64 largest = 0; // of those that are missing
    for (const auto &name : std::as_const(packages)) {
        const auto package = m_packages.value(name);
        largest = std::max(largest, m_packs.holds(package.sha256) ? 0 : package.bytes);
    }
    std::vector<QCoro::Task<>> parts;
    for (const auto &name : packages)
        parts.push_back(fetch(name));
    if (announced && !m_job.isDone())
        Q_EMIT downloadAnnounced(largest);
    co_await whenAll(std::move(parts));
    co_return std::ranges::all_of(packages, [this](const QString &name) { return m_here.contains(name); });
}

QCoro::Task<> PackageStore::fetch(QString name)
{
    const auto package = m_packages.value(name);
    const bool missing = !m_packs.holds(package.sha256);
    if (missing && m_job.begin(name, package.bytes)) {
        const auto size = u"%1Mb"_s.arg(double(package.bytes) / 1'000'000, 0, 'f', 2);
        Log::print(u"Downloading %1: %2"_s.arg(name, size), packageTag);
        Log::breadcrumb(u"Download Resources"_s, Json::object({{"BundleData: ", name}, {"downloadSize: ", size}}));
    }
    const auto url = m_versions.versioned(m_versions.resolved(u"assets/"_s + package.file));
    const auto progress = [this, name](qint64 received, qint64) { m_job.receive(name, received); };
    const auto pack = co_await m_packs.get({.url = url, .sha256 = package.sha256, .retries = retries},
                                           missing ? Downloads::Progress(progress) : nullptr);
    if (missing)
        m_job.end(name, pack != nullptr);
    if (pack && !m_here.contains(name)) {
        m_here.insert(name, pack);
        publish();
    }
}

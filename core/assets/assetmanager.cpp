#include "assetmanager.h"

#include "foundation/log.h"
#include "paint/fonts.h"
#include "paint/lagoon.h"

using namespace Qt::StringLiterals;

AssetManager::AssetManager(App &) : m_catalog(std::make_shared<AssetCatalog>(AssetCatalog::builtIn())) { }

std::shared_ptr<const AssetCatalog> AssetManager::catalog() const
{
    const QMutexLocker lock(&m_lock);
    return m_catalog;
}

ArtPainter AssetManager::painter() const
{
    return {catalog(), SkinManager::skin()};
}

const Asset *AssetManager::find(const QString &address, std::optional<Asset::Type> type) const
{
    return m_catalog->find(address, type, SkinManager::activeSkin(), SkinManager::fallbackSkin());
}

bool AssetManager::doesAddressableExist(const QString &address) const
{
    return find(address, {}) != nullptr;
}

bool AssetManager::doesAddressableExist(const QString &address, Asset::Type type) const
{
    return find(address, type) != nullptr;
}

QString AssetManager::standIn(const QString &folder, const QString &name) const
{
    const auto own = folder + u'/' + name;
    if (doesAddressableExist(own))
        return own;
    static QHash<QString, QStringList> drawn; // of what is compiled in, so that a download changes nobody's picture
    auto &names = drawn[folder];
    if (names.isEmpty()) {
        for (const auto &address : AssetCatalog::builtIn().addresses(SkinManager::fallbackSkin())) {
            if (address.startsWith(folder + u'/') && address[folder.size() + 1] != u'_')
                names += address.mid(folder.size() + 1).section(u'/', 0, 0);
        }
        names.sort();
        names.removeDuplicates();
    }
    uint sum = 0;
    for (const auto letter : name)
        sum = sum * 31 + letter.unicode();
    return names.isEmpty() ? own : folder + u'/' + names[sum % names.size()];
}

static QUrl urlOfAsset(const QString &address, const Asset &asset)
{
    if (asset.type == Asset::Type::Picture)
        return QUrl(u"image://art/"_s + QString::fromLatin1(QUrl::toPercentEncoding(address.toLower(), "/")));
    return asset.file.startsWith(u':') ? QUrl(u"qrc"_s + asset.file) : QUrl::fromLocalFile(asset.file);
}

QUrl AssetManager::url(const QString &address) const
{
    if (comesLater(address))
        return {};
    if (const auto *asset = find(address, {}))
        return urlOfAsset(address, *asset);
    complain(address);
    return {};
}

QUrl AssetManager::url(const QString &address, Asset::Type type) const
{
    if (comesLater(address))
        return {};
    if (const auto *asset = find(address, type))
        return urlOfAsset(address, *asset);
    complain(address);
    return {};
}

QColor AssetManager::color(const QString &address) const
{
    return QColor(colors(address).value(0, u"white"_s));
}

/// Colours by name, colours in a list, or one.
static QVariant inLagoon(const QVariant &colors)
{
    if (colors.typeId() == QMetaType::QVariantMap) {
        auto map = colors.toMap();
        for (auto &entry : map)
            entry = inLagoon(entry);
        return map;
    }
    if (colors.canConvert<QVariantList>() && colors.typeId() != QMetaType::QString) {
        auto list = colors.toList();
        for (auto &entry : list)
            entry = inLagoon(entry);
        return list;
    }
    const QColor color(colors.toString());
    return color.isValid() ? Paint::Lagoon::turned(color).name(QColor::HexArgb) : colors;
}

bool AssetManager::isBorrowed(const Asset &asset, const QString &address) const
{
    const auto &skin = SkinManager::skin();
    return skin.isByTheSea() && m_catalog->find(address, asset.type, skin.name(), skin.name()) != &asset;
}

QStringList AssetManager::colors(const QString &address) const
{
    if (const auto *asset = find(address, Asset::Type::Color)) {
        const auto colors = asset->recipe.isArray() ? asset->recipe.toTexts() : QStringList(asset->recipe.toText());
        return isBorrowed(*asset, address) ? inLagoon(colors).toStringList() : colors;
    }
    complain(address);
    return {};
}

QVariantMap AssetManager::palette(const QString &feature) const
{
    const auto address = feature + u"/palette"_s;
    QVariantMap palette;
    for (const auto &skin : {SkinManager::fallbackSkin(), SkinManager::activeSkin()}) {
        const auto *asset = m_catalog->find(address, Asset::Type::Data, skin, skin);
        if (!asset)
            continue;
        const auto colors = asset->recipe.toVariant();
        palette.insert((isBorrowed(*asset, address) ? inLagoon(colors) : colors).toMap());
    }
    if (palette.isEmpty())
        complain(address);
    return palette;
}

QString AssetManager::font(const QString &address) const
{
    if (comesLater(address))
        return {};
    const auto *asset = find(address, Asset::Type::Font);
    if (!asset) {
        complain(address);
        return {};
    }
    if (!asset->file.isEmpty())
        return Fonts::familyIn(asset->file);
    // One of the theme's, such as "display", or a family.
    const auto name = asset->recipe["font"].toText();
    return SkinManager::skin().value("font", name.toUtf8()).toText(name);
}

void AssetManager::complain(const QString &address) const
{
    if (doesAddressableExist(address))
        Log::error(u"Address \"%1\" is Type mismatch."_s.arg(address), "asset-manager");
    else
        Log::error(u"Addressable does not exist in ResourceLocationDatabase: "_s + address, "asset-manager");
}

QString AssetManager::localized(const QString &address) const
{
    const auto stem = address.left(address.lastIndexOf(u'_') < 0 ? address.size() : address.lastIndexOf(u'_'));
    const auto name = m_locale.bcp47Name();
    const auto language = name.compare("pt-br"_L1, Qt::CaseInsensitive) == 0 || m_locale.name() == "pt_BR"_L1
        ? u"pt-br"_s
        : m_locale.name().left(2);
    const auto own = stem + u'_' + language;
    return doesAddressableExist(own) ? own : stem + u"_en"_s;
}

void AssetManager::setLocale(const QLocale &locale)
{
    if (m_locale == locale)
        return;
    m_locale = locale;
    Q_EMIT localeChanged();
}

qreal AssetManager::downloadProgress() const
{
    constexpr qint64 worthShowing = 500'000;
    return m_receivedBytes > worthShowing ? qreal(m_receivedBytes) / qreal(qMax(m_receivedBytes, m_totalBytes)) : -1;
}

void AssetManager::setDownloaded(qint64 received, qint64 total)
{
    m_receivedBytes = received;
    m_totalBytes = total;
    Q_EMIT downloadProgressed();
}

bool AssetManager::comesLater(const QString &address) const
{
    const auto package = m_catalog->awaitedPackage(address, SkinManager::activeSkin(), SkinManager::fallbackSkin());
    if (package.isEmpty())
        return false;
    const bool isMissing = !find(address, {})->package.isEmpty();
    Q_EMIT packageWanted(package);
    return isMissing;
}

void AssetManager::setCatalog(AssetCatalog catalog)
{
    // Painters on other threads go on reading the catalogue they began with.
    auto next = std::make_shared<const AssetCatalog>(std::move(catalog));
    {
        const QMutexLocker lock(&m_lock);
        m_catalog = std::move(next);
    }
    Q_EMIT catalogChanged();
}

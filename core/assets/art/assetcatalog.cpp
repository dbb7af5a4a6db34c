#include "assetcatalog.h"

#include "assets/skin/skin.h"
#include "foundation/log.h"

#include <QDir>
#include <QDirIterator>
#include <QFile>
#include <QResource>

using namespace Qt::StringLiterals;

namespace {

std::optional<Asset::Type> typeOfEnding(const QString &ending)
{
    using Type = Asset::Type;
    static const QHash<QString, Type> types{
        {u"png"_s, Type::Picture}, {u"webp"_s, Type::Picture}, {u"svg"_s, Type::Picture}, {u"wav"_s, Type::Sound},
        {u"ogg"_s, Type::Sound},   {u"ttf"_s, Type::Font},     {u"woff"_s, Type::Font},   {u"json"_s, Type::Data}};
    const auto type = types.find(ending.toLower());
    return type == types.end() ? std::nullopt : std::optional(*type);
}

Asset::Type typeOfEntry(const QString &address, const Json &entry)
{
    if (address.endsWith("/palette"_L1))
        return Asset::Type::Data;
    if (entry["font"])
        return Asset::Type::Font;
    const auto first = entry.isArray() ? entry.toTexts().value(0) : entry.toText();
    return first.startsWith(u'#') ? Asset::Type::Color : Asset::Type::Picture;
}

/// A folder of compiled-in files. QDir would look into each of them, which brings tens of megabytes into memory.
struct Folder : QResource {
    using QResource::children;
    using QResource::QResource;
};

} // namespace

const AssetCatalog &AssetCatalog::builtIn()
{
    static const AssetCatalog catalog = read();
    return catalog;
}

AssetCatalog AssetCatalog::read()
{
    AssetCatalog catalog;
    for (const auto &skin : QDir(u":/art"_s).entryList(QDir::Dirs)) {
        for (QDirIterator tables(u":/art/"_s + skin, QDir::Files); tables.hasNext();) {
            QFile file(tables.next());
            if (file.open(QIODevice::ReadOnly))
                catalog.addTable(skin, Json::parse(file.readAll()));
        }
    }
    for (const auto &skin : QDir(u":/assets"_s).entryList(QDir::Dirs))
        catalog.addFolder(skin, u":/assets/"_s + skin);
    catalog.addDrawings(SkinManager::fallbackSkin());
    return catalog;
}

void AssetCatalog::addDrawings(const QString &skin)
{
    QFile file(u":/drawings/index.json"_s);
    if (!file.open(QIODevice::ReadOnly))
        return;
    const auto index = Json::parse(file.readAll());
    for (const auto &[address, size] : index.members()) {
        Asset drawing{.file = u":/drawings/%1.webp"_s.arg(address),
                      .size = {size["width"].toReal(), size["height"].toReal()}};
        // "tovrin/derby/backdrop" is derby/backdrop for that skin alone.
        const auto owner = address.section(u'/', 0, 0);
        drawing.isOwn = owner != skin && m_skins.contains(owner);
        if (drawing.isOwn)
            add(owner, address.section(u'/', 1), drawing);
        else
            add(skin, address, drawing);
    }
}

void AssetCatalog::add(const QString &skin, const QString &address, const Asset &asset)
{
    m_skins[skin][address.toLower()].append(asset);
}

void AssetCatalog::replace(const QString &skin, const QString &address, const Asset &asset)
{
    m_skins[skin][address.toLower()].removeIf([&](const Asset &old) { return old.type == asset.type; });
    add(skin, address, asset);
}

void AssetCatalog::addTable(const QString &skin, const Json &table)
{
    if (!table.isObject())
        Log::error(u"A table of pictures can't be read"_s, "asset-manager");
    for (const auto &[address, recipe] : table.members()) {
        const auto type = typeOfEntry(address, recipe);
        add(skin, address, {.type = type, .recipe = recipe});
        if (type != Asset::Type::Data)
            continue;
        for (const auto &[name, color] : recipe.members())
            add(skin, address + u'/' + name, {.type = Asset::Type::Color, .recipe = color});
    }
}

void AssetCatalog::addFolder(const QString &skin, const QString &folder, const QString &path)
{
    for (const auto &name : Folder(folder + path).children()) {
        const auto file = path + u'/' + name;
        const auto dot = file.lastIndexOf(u'.');
        if (const auto type = typeOfEnding(file.mid(dot + 1)))
            add(skin, file.mid(1, dot - 1), {.type = *type, .file = folder + file});
        else
            addFolder(skin, folder, file);
    }
}

const Asset *AssetCatalog::find(const QString &address, std::optional<Asset::Type> type, const QString &skin,
                                const QString &fallback) const
{
    const auto key = address.toLower();
    for (const auto &name : {skin, fallback}) {
        const auto assets = m_skins.find(name);
        if (assets == m_skins.end())
            continue;
        const auto entry = assets->find(key);
        if (entry == assets->end())
            continue;
        const auto found = std::ranges::find_if(*entry, [&](const Asset &a) { return !type || a.type == *type; });
        return found == entry->end() ? nullptr : &*found;
    }
    return nullptr;
}

QString AssetCatalog::awaitedPackage(const QString &address, const QString &skin, const QString &fallback) const
{
    const auto key = address.toLower();
    const auto own = m_skins.value(skin).value(key);
    for (const auto &asset : own.isEmpty() ? m_skins.value(fallback).value(key) : own) {
        if (!asset.package.isEmpty())
            return asset.package;
    }
    return {};
}

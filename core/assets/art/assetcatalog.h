#pragma once

#include "foundation/json.h"

#include <QHash>
#include <QSizeF>

/// What an address stands for in one skin.
struct Asset {
    enum class Type { Picture, Sound, Font, Data, Color };
    Type type = Type::Picture;
    QString file; // empty for pictures that are painted
    Json recipe; // what a picture is painted from, or a colour
    QString package; // has to be downloaded first
    QSizeF size; // of a drawing, in units
    bool isOwn = false; // drawn for one skin alone: it has that skin's light already
};

/// All that can be named by an address, such as "icons/joker", for each skin. Addresses differ in more than case.
class AssetCatalog
{
public:
    /// What is compiled in: tables of pictures, drawings, and files that lie at their address. Read once, so that
    /// another thread may do it ahead.
    static const AssetCatalog &builtIn();

    void add(const QString &skin, const QString &address, const Asset &asset);
    /// The same in the place of what was there.
    void replace(const QString &skin, const QString &address, const Asset &asset);
    /// Addresses with the code of a picture of the kit, a recipe, a colour such as "#FFDD62", a gradient as a list of
    /// colours, {"font": family}, or, where the address ends in "/palette", colours by name.
    void addTable(const QString &skin, const Json &table);

    /// The skin's own asset. The other skin stands in only for addresses that the first lacks altogether.
    const Asset *find(const QString &address, std::optional<Asset::Type> type, const QString &skin,
                      const QString &fallback) const;
    /// The package that brings newer art for the address, although something stands in for it. Empty when none does.
    QString awaitedPackage(const QString &address, const QString &skin, const QString &fallback) const;
    QStringList addresses(const QString &skin) const { return m_skins.value(skin).keys(); }

private:
    static AssetCatalog read();
    /// Every compiled-in file below the folder, at its path without the ending.
    void addFolder(const QString &skin, const QString &folder, const QString &path = {});
    void addDrawings(const QString &skin);

    QHash<QString, QHash<QString, QList<Asset>>> m_skins;
};

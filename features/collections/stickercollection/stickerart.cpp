#include "stickerart.h"

#include <QStringList>

using namespace Qt::StringLiterals;

QString StickerArt::known(const QString &address, const Exists &exists, const StandIn &standIn)
{
    // Behind each stands a name that the backend chooses.
    static const QStringList folders{styleLocation, setLocation, symbolLocation};
    static const QStringList kinds{contentBaseAddress + u"/collections/"_s,
                                   u"stickercollection/graphics/booster/pack-"_s,
                                   u"stickercollection/graphics/common/sidelash-icon-sticker-pack-"_s};
    if (exists(address))
        return address;
    for (const auto &folder : folders) {
        if (!address.startsWith(folder + u'/'))
            continue;
        const auto name = address.mid(folder.size() + 1).section(u'/', 0, 0);
        return standIn(folder, name) + address.mid(folder.size() + 1 + name.size());
    }
    for (const auto &kind : kinds) {
        if (!address.startsWith(kind))
            continue;
        const auto rest = address.indexOf(u'/', kind.size());
        return kind + u"_fallback"_s + (rest < 0 ? QString() : address.mid(rest));
    }
    return address;
}

QString StickerArt::seasonOf(const QString &theme, const Exists &exists)
{
    const bool hasArt = !theme.isEmpty() && exists(contentBaseAddress + u"/collections/"_s + theme + u"/backdrop"_s);
    return hasArt ? theme : u"autumn-season"_s;
}

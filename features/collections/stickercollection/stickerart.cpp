#include "stickerart.h"

#include <QStringList>

using namespace Qt::StringLiterals;

QString StickerArt::known(const QString &address, const Exists &exists)
{
    // Behind each stands a name that the backend chooses.
    static const QStringList kinds{styleLocation + u'/',
                                   setLocation + u'/',
                                   symbolLocation + u'/',
                                   contentBaseAddress + u"/collections/"_s,
                                   u"stickercollection/graphics/booster/pack-"_s,
                                   u"stickercollection/graphics/common/sidelash-icon-sticker-pack-"_s};
    if (exists(address))
        return address;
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

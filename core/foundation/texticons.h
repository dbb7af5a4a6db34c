#pragma once

#include "log.h"
#include "richtext.h"

#include <array>

/// Icons for use inside texts; RichText draws them.
namespace TextIcons {

inline QString icon(const QString &name, const QString &atlas = QStringLiteral("common"))
{
    return RichText::trusted(QStringLiteral("<sprite=\"%1\" name=\"%2\">").arg(atlas, name));
}

/// The chip of a skin.
inline QString chip(const QString &skin)
{
    return icon(skin, QStringLiteral("bigchips"));
}

/// The gem of a loyalty level, 1 to 8.
inline QString loyaltySymbol(int level)
{
    static constexpr std::array<const char *, 8> gems{"quartz",   "amber", "opal",    "jade",
                                                      "sapphire", "ruby",  "emerald", "diamond"};
    if (level >= 1 && level <= int(gems.size()))
        return icon(QLatin1StringView(gems[size_t(level) - 1]));
    Log::error(QStringLiteral("Loyality Level %1 does not exist.").arg(level));
    return {};
}

inline const QString goldenTicket = icon(QStringLiteral("goldenTicket"));
inline const QString joker = icon(QStringLiteral("joker"));
inline const QString jokerBig = RichText::trusted(QStringLiteral("<size=150%><voffset=-0.13em>")) + joker
    + RichText::trusted(QStringLiteral("</voffset><size=100%>"));
inline const QString league = icon(QStringLiteral("league"));
inline const QString leagueDown = icon(QStringLiteral("league_down"));
inline const QString leaguePoints = icon(QStringLiteral("league_points"));
inline const QString leagueUp = icon(QStringLiteral("league_up"));
inline const QString loyaltyBadge = icon(QStringLiteral("loyalty"));
inline const QString no = icon(QStringLiteral("no"));
inline const QString padlock = icon(QStringLiteral("padlock"));
inline const QString premiumBadge = icon(QStringLiteral("premium"));
inline const QString star = icon(QStringLiteral("star"));
inline const QString sticker = icon(QStringLiteral("sticker"));
inline const QString trophy = icon(QStringLiteral("trophy"));
inline const QString trophyPremiumShopUnavailable
    = RichText::trusted(QStringLiteral("<sprite=\"common\" name=\"trophy\" color=\"#999999\">"));
inline const QString upgrade = icon(QStringLiteral("upgrade"));
inline const QString yes = icon(QStringLiteral("yes"));

} // namespace TextIcons

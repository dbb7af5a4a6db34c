#include "bonustheme.h"

using namespace Qt::StringLiterals;

static QStringList tracks(const QString &folder, const QStringList &names)
{
    QStringList addresses;
    for (const auto &name : names)
        addresses += folder + name;
    return addresses;
}

static BonusCues streetCues(const QString &season)
{
    const auto own = u"dailybonuscalendar%1/sounds/"_s.arg(season);
    const auto shared = u"dailybonuscalendardefault/sounds/"_s;
    return {.intro = tracks(own, {u"intro01"_s, u"intro02"_s, u"intro03"_s}),
            .ambient = tracks(own, {u"ambientfx01"_s, u"ambientfx02"_s}),
            .dayClick = tracks(shared,
                               {u"dayclick01"_s, u"dayclick02"_s, u"dayclick03"_s, u"dayclick04"_s, u"dayclick05"_s,
                                u"dayclick06"_s, u"dayclick07"_s}),
            .showReward = {own + u"showdayreward"_s},
            .openDay = tracks(own, {u"openday01"_s, u"openday02"_s})};
}

static BonusCues carnivalCues()
{
    const auto own = u"dailybonuscalendarcarnival/sounds/"_s;
    return {.intro = {own + u"intro_1"_s},
            .ambient = {own + u"ambient"_s},
            .ambientLoops = true,
            .ambientPause = 5,
            .dayClick = tracks(own, {u"popup_1"_s, u"popup_2"_s}),
            .tap = {own + u"click"_s},
            .showReward = tracks(own, {u"showReward_1"_s, u"showReward_2"_s}),
            .openDay = {own + u"collect"_s},
            .newDoor = {own + u"new_door"_s}};
}

static BonusCues egyptCues()
{
    const auto own = u"dailybonuscalendaregypt/sounds/dbcEgyptSfx/"_s;
    return {.intro = tracks(own, {u"intro_1"_s, u"intro_2"_s, u"intro_3"_s, u"intro_4"_s}),
            .ambient = {own + u"ambient"_s},
            .ambientLoops = true,
            .ambientAfter = 2. / 3,
            .dayClick = tracks(own, {u"popup_1"_s, u"popup_2"_s}),
            .tap = {own + u"click"_s},
            .showReward = tracks(own, {u"showReward_1"_s, u"showReward_2"_s}),
            .newDoor = {own + u"new_door"_s},
            .zoom = {own + u"zoom_short"_s},
            .collect = {own + u"collect"_s}};
}

static const QList<BonusTheme> &themes()
{
    static const QList<BonusTheme> all{
        {.name = u"default"_s, .cues = streetCues(u"default"_s)},
        {.name = u"xmas2022"_s, .cues = streetCues(u"xmas2022"_s)},
        {.name = u"halloween"_s, .jitter = 24, .cues = streetCues(u"halloween"_s)},
        {.name = u"carnival"_s, .cues = carnivalCues()},
        {.name = u"egypt"_s, .rooms = true, .cues = egyptCues()},
    };
    return all;
}

bool BonusTheme::exists(const QString &variant)
{
    return std::ranges::find(themes(), variant, &BonusTheme::name) != themes().end();
}

const BonusTheme &BonusTheme::of(const QString &variant)
{
    const auto found = std::ranges::find(themes(), variant, &BonusTheme::name);
    return found == themes().end() ? themes().first() : *found;
}

QString BonusTheme::getAssetAddressVariant(const QString &address) const
{
    return u"dailybonuscalendar%1/%2"_s.arg(name, address);
}

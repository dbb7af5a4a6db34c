#include "season.h"

namespace Backend::BonusCalendarPart {

const QList<Upgrade> &upgrades()
{
    static const QList<Upgrade> all{
        {"production-expansion-1", "production", 3, "dbc-currency", 60, 1.25},
        {"engine-1", "production", 2, "joker", 5, 1.5},
        {"night-shift-1", "production", 1, "dbc-currency", 150, 2, 0, 0, true},
        {"storage-expansion-1", "storage", 3, "dbccurrency", 90, 1, 5},
        {"storage-expansion-2", "storage", 2, "joker", 8, 1, 5, 12},
        {"storekeeper-1", "storage", 1, "joker", 12, 1, 10},
        {"collection-expansion-1", "collection", 3, "dbc-currency", 70, 1.2},
        {"marketing-1", "collection", 2, "joker", 6, 1.5},
        {"croupier-1", "collection", 1, "dbc-currency", 40, 1.1},
    };
    return all;
}

const Upgrade &upgradeNamed(const QString &name)
{
    for (const auto &upgrade : upgrades()) {
        if (name == QLatin1StringView(upgrade.name))
            return upgrade;
    }
    throw Refusal{40, "There is no such talent"};
}

static Json levelOf(const Upgrade &upgrade, int level)
{
    Members requirement{{"days", upgrade.days}, {"talent", ""}, {"gold-member", false}};
    if (upgrade.plus)
        requirement.emplaceBack("plus-member", true);
    return Json::object({{"requirement", Json::object(requirement)},
                         {"effect",
                          Json::object({{"type", "factor"},
                                        {"amount", upgrade.amount},
                                        {"multiplier", 1 + (upgrade.multiplier - 1) * level},
                                        {"requirement", QString::number(1000 * level)}})},
                         {"price", Json::object({{"type", upgrade.currency}, {"amount", upgrade.price * level}})}});
}

Json talentState(const Season &season, const Upgrade &upgrade)
{
    const int level = season.talents.value(Name(upgrade.name));
    return levelOf(upgrade, std::max(1, level)).with("currentLevel", level).with("maxLevel", upgrade.levels);
}

Json talentsOf(const Season &season, bool broken)
{
    static constexpr std::array names{"3", "1", "2"}; // their order counts, not their names
    Members conf;
    QMap<QString, Members> groups;
    for (const auto &upgrade : upgrades()) {
        Members levels;
        for (int level = 1; level <= upgrade.levels; ++level)
            levels.emplaceBack(names[size_t(level - 1)], broken ? Json("?") : levelOf(upgrade, level));
        conf.emplaceBack(upgrade.name, Json::object(levels));
        groups[Name(upgrade.group)].emplaceBack(upgrade.name, talentState(season, upgrade));
    }
    const auto expansion
        = [&](const char *name) { return Json::object({{"current", season.talents.value(Name(name))}, {"max", 3}}); };
    return Json::object({{"conf", Json::object(conf)},
                         {"talents",
                          Json::object({{"production", Json::object(groups[Name("production")])},
                                        {"storage", Json::object(groups[Name("storage")])},
                                        {"collection", Json::object(groups[Name("collection")])}})},
                         {"data",
                          Json::object({{"productionExpansion", expansion("production-expansion-1")},
                                        {"storageExpansion", expansion("storage-expansion-1")},
                                        {"collectionExpansion", expansion("collection-expansion-1")}})}});
}

Factory factoryOf(Season &season, qint64 now)
{
    Factory factory;
    for (const auto &upgrade : upgrades()) {
        const int level = season.talents.value(Name(upgrade.name));
        if (level > 0 && upgrade.group == std::string_view("production"))
            factory.rate *= 1 + (upgrade.multiplier - 1) * level;
        if (std::string_view(upgrade.name).starts_with("storage-expansion"))
            factory.capacity += level * upgrade.amount;
    }
    if (season.collectionBaseAt == 0)
        season.collectionBaseAt = now - qint64(factory.capacity / 2 / factory.rate) - 40;
    factory.stored
        = std::clamp<qint64>(qint64(double(now - season.collectionBaseAt) * factory.rate), 0, factory.capacity);
    factory.fullAt = season.collectionBaseAt + qint64(std::ceil(factory.capacity / factory.rate));
    return factory;
}

} // namespace Backend::BonusCalendarPart

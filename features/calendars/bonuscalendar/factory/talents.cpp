#include "talents.h"

using namespace Qt::StringLiterals;
using BonusCalendar::TalentType;

TalentConfig TalentConfig::from(const Json &json)
{
    const auto effect = json["effect"], requirement = json["requirement"], price = json["price"];
    return {.amount = effect["amount"].toInteger(),
            .multiplier = effect["multiplier"].toReal(),
            .requirement = effect["requirement"].toText(),
            .days = int(requirement["days"].toInteger()),
            .plusMember = requirement["plus-member"].toBool(),
            .priceType = price["type"].toText(),
            .price = price["amount"].toInteger()};
}

void Talent::read(const Json &json)
{
    currentLevel = int(json["currentLevel"].toInteger());
    maxLevel = int(json["maxLevel"].toInteger());
    const auto effect = json["effect"]["amount"];
    amount = effect ? std::optional(effect.toInteger()) : std::nullopt;
}

const TalentConfig *Talent::next() const
{
    const auto index = isAtTop() ? currentLevel - 1 : currentLevel;
    return index >= 0 && index < levels.size() ? &levels[index] : nullptr;
}

static QMap<QString, QList<TalentConfig>> levelsIn(const Json &conf, QString &problem)
{
    if (!conf)
        problem = u"there is no configuration of talents"_s;
    QMap<QString, QList<TalentConfig>> all;
    for (const auto &[name, levels] : conf.members()) {
        if (!levels.isObject() && !levels.isEmpty())
            problem = u"the levels of %1 can't be read"_s.arg(name);
        auto &list = all[name];
        for (const auto &[number, level] : levels.members()) {
            if (!level.isObject())
                problem = u"level %1 of %2 can't be read"_s.arg(number, name);
            list += TalentConfig::from(level);
        }
    }
    return problem.isEmpty() ? all : QMap<QString, QList<TalentConfig>>();
}

static ExpansionLevel expansion(const Json &json)
{
    return {int(json["current"].toInteger()), int(json["max"].toInteger())};
}

Talents Talents::from(const Json &json, QString *problem)
{
    QString trouble;
    const auto levels = levelsIn(json["conf"], trouble);
    if (problem)
        *problem = trouble;
    Talents talents{.production = expansion(json["data"]["productionExpansion"]),
                    .storage = expansion(json["data"]["storageExpansion"]),
                    .collection = expansion(json["data"]["collectionExpansion"])};
    // A name in several groups belongs to the first of them.
    static const std::pair<const char *, TalentType> groups[]{{"production", TalentType::Production},
                                                              {"collection", TalentType::Collection},
                                                              {"storage", TalentType::Storage}};
    for (const auto &[group, type] : groups) {
        for (const auto &[name, state] : json["talents"][group].members()) {
            if (talents.find(name))
                continue;
            Talent talent{.name = name, .type = type, .levels = levels.value(name)};
            talent.read(state);
            talents.all += talent;
        }
    }
    return talents;
}

const Talent *Talents::find(const QString &name) const
{
    const auto found = std::ranges::find(all, name, &Talent::name);
    return found == all.end() ? nullptr : &*found;
}

void Talents::update(const QString &name, const Json &state)
{
    for (auto &talent : all) {
        if (talent.name == name)
            talent.read(state);
    }
}

int Talents::getStorageExpansionLevel() const
{
    int sum = 0;
    for (const auto &talent : all) {
        if (talent.type == TalentType::Storage && talent.name.contains(u"storage-expansion"))
            sum += talent.currentLevel;
    }
    return sum;
}

qint64 Talents::getStorageAmount(const QString &name) const
{
    const auto *talent = find(name);
    return (talent ? talent->amount.value_or(1) : 1) * (getStorageExpansionLevel() + 1);
}

TalentLocks talentLocks(const TalentConfig &next, int lastOpenDayIndex, bool plusBought)
{
    return {.plus = next.plusMember && !plusBought,
            .days = next.days >= 1 && lastOpenDayIndex + 1 < next.days ? next.days : 0};
}

TalentPrice talentPrice(const TalentConfig &next, qint64 currency, qint64 jokers)
{
    if (next.costsCurrency())
        return currency < next.price ? TalentPrice{u"not_enough_gifts"_s, false}
                                     : TalentPrice{u"unlock_for_dbc_currency"_s, true};
    if (next.costsJokers())
        return jokers < next.price ? TalentPrice{u"not_enough_jokers"_s, false}
                                   : TalentPrice{u"unlock_for_joker"_s, true};
    return {};
}

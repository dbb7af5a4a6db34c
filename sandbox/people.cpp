#include "people.h"

#include "server.h"

#include <cmath>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

constexpr int crowdSize = 300;

/// The first forty go by their first names; who came later had to think of something.
QString nickname(const QString &name, qsizetype round, Dice &dice)
{
    static const Names before{"Lucky", "Golden", "Captain", "Wild", "Sunny", "Magic", "Happy", "Royal"};
    static const Names behind{"Spins", "Wins", "777", "TheBold", "Deluxe", "OnFire", "Star", "Seven"};
    switch (round) {
    case 0:
        return seedOf(name) % 3 == 0 ? name + QString::number(70 + seedOf(name) % 30) : name;
    case 1:
        return dice.pick(before) + name;
    case 2:
        return u"%1 %2."_s.arg(name).arg(QChar(int(dice.between('A', 'W'))));
    case 3:
        return name + dice.pick(behind);
    case 4:
        return name.toLower() + u'_' + QString::number(dice.between(1955, 2003));
    case 5:
        return dice.pick(before) + u' ' + name;
    case 6:
        return name + QString::number(dice.between(2, 69));
    default:
        return u"%1 (%2)"_s.arg(name, dice.pick(Names{"Rome", "Oslo", "Lodz", "Bonn", "York", "Graz"}));
    }
}

Json someCosmetics(Dice &dice)
{
    static const std::pair<int, Names> groups[]{{2, {"hat-crown", "hat-top", "hat-summer", "hat-cap"}},
                                                {4, {"frame-flowers", "frame-stars", "frame-hearts"}},
                                                {8, {"effect-fire", "effect-snow", "effect-sparks"}}};
    QList<Json> worn;
    for (const auto &[group, slugs] : groups) {
        if (dice.oneIn(2 * group))
            worn += Json::object({{"itemSlug", dice.pick(slugs)}, {"group", group}, {"status", "active"}});
    }
    return Json::array(worn);
}

} // namespace

const QList<Person> &people()
{
    static const auto all = [] {
        const auto names = u"Ann Mira Tom Jonas Ola Piotr Lena Max Ewa Sam Nora Felix Zosia Karl Ida Bruno Hania Leo "
                           "Marta Finn Julia Emil Kasia Noah Clara Oskar Maja Theo Ines Wiktor Frida Adam Luisa Jan "
                           "Greta Filip Rosa Hugo Alma Igor"_s.split(u' ');
        QList<Person> people;
        Dice dice(crowdSize);
        for (int i = 0; i < crowdSize; ++i)
            people.append({.id = u"p-%1"_s.arg(i + 1),
                           .name = nickname(names[i % names.size()], i / names.size(), dice),
                           .avatar = u"/dist/avatars/%1.png"_s.arg(i + 1),
                           .level = 5 + int(dice.between(0, dice.between(20, 190))),
                           .division = int(dice.between(1, 10)),
                           .cosmetics = someCosmetics(dice)});
        return people;
    }();
    return all;
}

QList<Person> crowd(const Name &seed, int count)
{
    return Dice(seed).shuffled(people()).mid(0, count);
}

Person Server::personOf(Player &player) const
{
    return {.id = player.id,
            .name = player.name,
            .avatar = player.avatar,
            .level = player.level,
            .division = int(ask(player, "division").toInteger()),
            .cosmetics = ask(player, "worn cosmetics")};
}

QList<Rank> Server::ranking(Player &player, qint64 score, const Rivals &rivals) const
{
    QList<Rank> ranks{{.score = score, .own = true, .person = personOf(player)}};
    Dice form(rivals.seed, 1);
    for (const auto &person : crowd(rivals.seed, rivals.count)) {
        const auto behind = (double(ranks.size() - 1) + form.real() / 2) / rivals.count;
        const auto pace = std::pow(std::clamp(rivals.progress, 0.0, 1.0), .6 + form.real());
        ranks.append({.score = qint64(double(rivals.best) * std::exp(-4 * behind) * pace), .person = person});
    }
    std::ranges::stable_sort(ranks, std::greater(), &Rank::score);
    int place = 0;
    for (auto &rank : ranks)
        rank.place = ++place;
    return ranks;
}

const Person *personById(const QString &id)
{
    const auto found = std::ranges::find(people(), id, &Person::id);
    return found == people().end() ? nullptr : &*found;
}

Json avatarDataOf(const Person &person)
{
    return Json::object({{"_id", person.id},
                         {"name", person.name},
                         {"status", "active"},
                         {"avatarUrl", person.avatar},
                         {"level", person.level},
                         {"league", Json::object({{"division", person.division}})},
                         {"cosmetics", person.cosmetics}});
}

} // namespace Backend

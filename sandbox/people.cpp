#include "people.h"

#include "games/jackpots.h"

using namespace Qt::StringLiterals;

namespace Backend {

const QList<Person> &people()
{
    static const auto all = [] {
        const auto names = u"Ann Mira Tom Jonas Ola Piotr Lena Max Ewa Sam Nora Felix Zosia Karl Ida Bruno Hania Leo "
                           "Marta Finn Julia Emil Kasia Noah Clara Oskar Maja Theo Ines Wiktor Frida Adam Luisa Jan "
                           "Greta Filip Rosa Hugo Alma Igor"_s.split(u' ');
        QList<Person> people;
        for (const auto &name : names) {
            const auto seed = seedOf(name);
            people.append({.id = u"p-%1"_s.arg(people.size() + 1),
                           .name = seed % 3 == 0 ? name + QString::number(70 + seed % 30) : name,
                           .avatar = u"/dist/avatars/%1.png"_s.arg(people.size() + 1),
                           .level = 5 + int(seed / 7 % 120),
                           .division = 1 + int(seed / 5 % 8)});
        }
        return people;
    }();
    return all;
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
                         {"cosmetics", Json::array({})}});
}

} // namespace Backend

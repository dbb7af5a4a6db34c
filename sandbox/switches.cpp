#include "switches.h"

using namespace Qt::StringLiterals;

namespace Backend {

Switches::Switch &Switches::choice(const Name &name, const Name &title, const Names &choices, Changed changed)
{
    m_places.insert(name, m_switches.size());
    const auto part = m_part.isEmpty() ? name.section(u'.', 0, 0) : m_part;
    return m_switches.emplaceBack(Switch{name, title, part, choices, choices.value(0), std::move(changed)});
}

Switches::Switch &Switches::field(const Name &name, const Name &title, const Names &examples, Changed changed)
{
    auto &added = choice(name, title, examples, std::move(changed));
    added.free = true;
    return added;
}

Switches::Switch &Switches::toggle(const Name &name, const Name &title, bool on, std::function<void(bool)> changed)
{
    auto &added = choice(name, title, {"off", "on"}, [changed = std::move(changed)](const QString &value) {
        if (changed)
            changed(value == u"on"_s);
    });
    added.value = on ? u"on"_s : u"off"_s;
    return added;
}

Switches::Switch &Switches::button(const Name &name, const Name &title, std::function<void()> pressed)
{
    return choice(name, title, {}, [pressed = std::move(pressed)](const QString &) { pressed(); });
}

const Switches::Switch *Switches::find(const Name &name) const
{
    const auto place = m_places.value(name, -1);
    return place < 0 ? nullptr : &m_switches[place];
}

QString Switches::value(const Name &name) const
{
    const auto *found = find(name);
    return found ? found->value : QString();
}

bool Switches::accepts(const Name &name, const Name &value) const
{
    const auto *found = find(name);
    return found && (found->free || found->choices.isEmpty() || found->choices.contains(value));
}

bool Switches::turn(const Name &name, const Name &value)
{
    if (!accepts(name, value))
        return false;
    auto &one = m_switches[m_places[name]];
    if (one.free || !one.choices.isEmpty())
        one.value = value;
    try {
        if (const auto changed = one.changed)
            changed(value);
    } catch (const Refusal &refusal) {
        qInfo("The switch %s did nothing: %s", qPrintable(name), qPrintable(refusal.message));
    }
    return true;
}

Json Switches::toJson() const
{
    return arrayOf(m_switches, [](const Switch &one) {
        return Json::object({{"name", one.name},
                             {"title", one.title},
                             {"part", one.part},
                             {"choices", one.choices},
                             {"free", one.free},
                             {"value", one.value}});
    });
}

} // namespace Backend

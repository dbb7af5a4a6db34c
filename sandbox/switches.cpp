#include "switches.h"

using namespace Qt::StringLiterals;

namespace Backend {

void Switches::choice(const QString &name, const QString &title, const QStringList &choices, Changed changed)
{
    m_switches.append({name, title, choices, choices.value(0), std::move(changed)});
}

void Switches::toggle(const QString &name, const QString &title, bool on, std::function<void(bool)> changed)
{
    choice(name, title, {u"off"_s, u"on"_s}, [changed](const QString &value) {
        if (changed)
            changed(value == u"on"_s);
    });
    m_switches.last().value = on ? u"on"_s : u"off"_s;
}

void Switches::button(const QString &name, const QString &title, std::function<void()> pressed)
{
    choice(name, title, {}, [pressed](const QString &) { pressed(); });
}

QString Switches::value(const QString &name) const
{
    for (const auto &one : m_switches) {
        if (one.name == name)
            return one.value;
    }
    return {};
}

bool Switches::turn(const QString &name, const QString &value)
{
    for (auto &one : m_switches) {
        if (one.name != name)
            continue;
        if (!one.choices.isEmpty() && !one.choices.contains(value))
            return false;
        if (!one.choices.isEmpty())
            one.value = value;
        if (one.changed)
            one.changed(value);
        return true;
    }
    return false;
}

Json Switches::toJson() const
{
    QList<Json> all;
    for (const auto &one : m_switches)
        all += Json::object({{"name", one.name}, {"title", one.title}, {"choices", one.choices}, {"value", one.value}});
    return Json::array(all);
}

} // namespace Backend

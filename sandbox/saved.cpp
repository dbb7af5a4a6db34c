#include "saved.h"

namespace Backend {

QList<QByteArray> Saved::namesIn(const char *list)
{
    return QByteArray(list).replace(' ', "").split(',');
}

void Shelf::load(const Json &stored)
{
    m_entries.clear();
    for (const auto &[name, state] : stored.members())
        m_entries[name.toUtf8()].stored = state;
}

QByteArray Shelf::toText(bool all) const
{
    QByteArray text = "{";
    for (auto &[name, entry] : m_entries) {
        if (entry.text.isEmpty() || (all && entry.state))
            entry.text = '"' + name + "\":" + (entry.state ? entry.write(entry.state.get()) : entry.stored).toJson();
        text += entry.text + ',';
    }
    if (text.size() > 1)
        text.chop(1);
    return text + '}';
}

} // namespace Backend

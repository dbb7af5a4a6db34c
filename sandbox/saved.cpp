#include "saved.h"

namespace Backend {

QList<QByteArray> Saved::namesIn(const char *list)
{
    return QByteArray(list).replace(' ', "").split(',');
}

Json Shelf::toJson() const
{
    Members members;
    for (const auto &[name, state] : m_stored.members()) {
        if (!m_entries.contains(name.toUtf8()))
            members.emplaceBack(name.toUtf8(), state);
    }
    for (const auto &[name, entry] : m_entries)
        members.emplaceBack(name, entry.write(entry.state.get()));
    return Json::object(members);
}

} // namespace Backend

#include "places.h"

void Places::set(const QString &owner, const QList<PlacedView> &views)
{
    if (std::exchange(m_views[owner], views) != views)
        Q_EMIT changed();
}

QList<PlacedView> Places::at(const QString &place) const
{
    QList<PlacedView> found;
    for (const auto &views : m_views)
        std::ranges::copy_if(views, std::back_inserter(found), [&](const auto &view) { return view.place == place; });
    std::stable_sort(found.begin(), found.end(), [](const auto &a, const auto &b) { return a.order < b.order; });
    return found;
}

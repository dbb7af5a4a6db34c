#pragma once

#include "achievementsapi.h"

#include <QCollator>

/// The rules of the lists, the same ones for achievements and for categories.
namespace AchievementLists {

template <class Entry>
bool matches(const Entry &entry, AchievementFilter filter)
{
    switch (filter) {
    case AchievementFilter::NotStarted:
        return entry.isNotStarted();
    case AchievementFilter::InProgress:
        return entry.isInProgress();
    case AchievementFilter::AvailableRewards:
        return entry.hasRewards();
    case AchievementFilter::Unlocked:
        return entry.isUnlocked();
    }
    return false;
}

/// How many there are for each filter; one entry may count for several.
template <class Entry>
QList<int> counts(const QList<Entry> &entries)
{
    QList<int> counts(4);
    for (const auto &entry : entries) {
        for (int filter = 0; filter < counts.size(); ++filter)
            counts[filter] += matches(entry, AchievementFilter(filter));
    }
    return counts;
}

/// The entries that match one of the filters; all without any.
template <class Entry>
QList<Entry> filtered(QList<Entry> entries, const QList<int> &filters)
{
    if (!filters.isEmpty()) {
        entries.removeIf([&](const Entry &entry) {
            return std::ranges::none_of(filters, [&](int filter) { return matches(entry, AchievementFilter(filter)); });
        });
    }
    return entries;
}

/// Equal ones keep their order.
template <class Entry, class NameOf>
QList<Entry> sorted(QList<Entry> entries, AchievementSort sort, const QCollator &collator, const NameOf &nameOf)
{
    if (sort == AchievementSort::Default) {
        std::ranges::stable_sort(entries, {},
                                 [](const Entry &entry) { return std::pair(!entry.hasRewards(), entry.sortDefault); });
    } else if (sort == AchievementSort::Progress) {
        std::ranges::stable_sort(entries, std::greater(), &Entry::progressPercent);
    } else if (sort == AchievementSort::New) {
        std::ranges::stable_sort(entries, std::greater(), &Entry::created);
    } else {
        std::vector<std::pair<QCollatorSortKey, Entry>> named;
        for (const auto &entry : entries)
            named.emplace_back(collator.sortKey(nameOf(entry)), entry);
        std::stable_sort(named.begin(), named.end(), [](const auto &a, const auto &b) { return a.first < b.first; });
        std::ranges::transform(named, entries.begin(), [](const auto &pair) { return pair.second; });
    }
    return entries;
}

} // namespace AchievementLists

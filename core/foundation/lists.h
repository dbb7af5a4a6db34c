#pragma once

#include <QList>

#include <algorithm>

/// What several features ask of their lists and Qt doesn't answer.
namespace Lists {

template <class Value>
QList<qsizetype> allIndexesOf(const QList<Value> &list, const Value &value)
{
    QList<qsizetype> indexes;
    for (auto index = list.indexOf(value); index >= 0; index = list.indexOf(value, index + 1))
        indexes += index;
    return indexes;
}

/// As many elements, and none that the other lacks. How often each is there doesn't count.
template <class Value>
bool isSameContent(const QList<Value> &one, const QList<Value> &other)
{
    return one.size() == other.size()
        && std::ranges::all_of(one, [&](const auto &value) { return other.contains(value); });
}

/// The most frequent element, the earliest of several; the list mustn't be empty.
template <class Value>
Value mostContained(const QList<Value> &list)
{
    return *std::ranges::max_element(list, {}, [&](const auto &value) { return list.count(value); });
}

/// Cut into that many rows of the same length.
template <class Value>
QList<QList<Value>> toMatrix(const QList<Value> &list, qsizetype rows)
{
    const auto columns = rows > 0 ? list.size() / rows : 0;
    QList<QList<Value>> matrix;
    for (qsizetype row = 0; row < rows; ++row)
        matrix += list.mid(row * columns, columns);
    return matrix;
}

} // namespace Lists

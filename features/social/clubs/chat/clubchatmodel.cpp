#include "clubchatmodel.h"

#include <QSet>

bool ClubChatModel::setRows(const QList<ClubChatRow> &rows)
{
    bool isChanged = m_rows.size() != rows.size();
    const auto sameKey = [](const ClubChatRow &a, const ClubChatRow &b) { return a.key == b.key; };
    // The old ones, at the end, hardly ever change.
    const auto old = std::mismatch(m_rows.rbegin(), m_rows.rend(), rows.rbegin(), rows.rend(), sameKey).first;
    QSet<QString> known;
    for (auto row = old; row != m_rows.rend(); ++row)
        known += row->key;
    for (qsizetype row = 0; row < rows.size();) {
        const bool isLeft = row < m_rows.size();
        if (isLeft && m_rows.at(row).key == rows[row].key) {
            if (!known.isEmpty())
                known -= rows[row].key;
            if (m_rows.at(row) != rows[row]) {
                isChanged = true;
                m_rows[row] = rows[row];
                Q_EMIT dataChanged(index(int(row)), index(int(row)));
            }
            ++row;
        } else if (known.contains(rows[row].key)) {
            known -= removeUntil(row, rows[row].key); // the same message may come again further on
        } else {
            const auto stays = [&](qsizetype next) {
                return known.contains(rows[next].key) || (row < m_rows.size() && m_rows.at(row).key == rows[next].key);
            };
            isChanged = true;
            auto end = row + 1;
            while (end < rows.size() && !stays(end))
                ++end;
            beginInsertRows({}, int(row), int(end) - 1);
            m_rows = m_rows.first(row) + rows.sliced(row, end - row) + m_rows.sliced(row);
            endInsertRows();
            row = end;
        }
    }
    removeUntil(rows.size(), {});
    if (isChanged)
        Q_EMIT countChanged();
    return isChanged;
}

QSet<QString> ClubChatModel::removeUntil(qsizetype row, const QString &key)
{
    QSet<QString> removed;
    auto end = row;
    for (; end < m_rows.size() && m_rows.at(end).key != key; ++end)
        removed += m_rows.at(end).key;
    if (end == row)
        return {};
    beginRemoveRows({}, int(row), int(end) - 1);
    m_rows.remove(row, end - row);
    endRemoveRows();
    return removed;
}

QVariant ClubChatModel::data(const QModelIndex &index, int role) const
{
    return role == Qt::UserRole ? QVariant::fromValue(m_rows.value(index.row())) : QVariant();
}

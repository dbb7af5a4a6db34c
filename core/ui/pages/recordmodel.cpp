#include "recordmodel.h"

#include <QJSValue>
#include <QMetaProperty>
#include <QSet>

static QVariant memberOf(const QVariant &record, const QString &name)
{
    if (!(record.metaType().flags() & QMetaType::IsGadget))
        return record.typeId() == QMetaType::QVariantMap ? record.toMap().value(name) : record;
    const auto *type = record.metaType().metaObject();
    return type->property(type->indexOfProperty(name.toLatin1())).readOnGadget(record.constData());
}

void RecordModel::setKey(const QString &key)
{
    if (std::exchange(m_key, key) == key)
        return;
    m_keys = keysOf(m_records);
    Q_EMIT keyChanged();
}

QStringList RecordModel::keysOf(const QVariantList &records) const
{
    QStringList keys;
    QHash<QString, int> seen;
    for (const auto &record : records) {
        const auto key = m_key.isEmpty() ? QString() : memberOf(record, m_key).toString();
        const int twins = seen[key]++;
        keys += twins == 0 ? key : key + u'\n' + QString::number(twins);
    }
    return keys;
}

void RecordModel::setRecords(const QVariant &list)
{
    const bool fromScript = list.metaType() == QMetaType::fromType<QJSValue>();
    const auto records = (fromScript ? list.value<QJSValue>().toVariant() : list).value<QVariantList>();
    const auto keys = keysOf(records);
    keepOnly({keys.begin(), keys.end()});
    const QSet<QString> known(m_keys.cbegin(), m_keys.cend());
    for (int row = 0; row < keys.size();) {
        int end = row;
        while (end < keys.size() && !known.contains(keys[end]))
            ++end;
        if (end > row) {
            beginInsertRows({}, row, end - 1);
            for (; row < end; ++row) {
                m_keys.insert(row, keys[row]);
                m_records.insert(row, records[row]);
            }
            endInsertRows();
            continue;
        }
        if (const int from = int(m_keys.indexOf(keys[row], row)); from != row) {
            beginMoveRows({}, from, from, {}, row);
            m_keys.move(from, row);
            m_records.move(from, row);
            endMoveRows();
        }
        if (std::exchange(m_records[row], records[row]) != records[row])
            Q_EMIT dataChanged(index(row), index(row));
        ++row;
    }
    Q_EMIT recordsChanged();
}

void RecordModel::keepOnly(const QSet<QString> &keys)
{
    for (int last = rowCount() - 1; last >= 0; --last) {
        if (keys.contains(m_keys[last]))
            continue;
        int first = last;
        while (first > 0 && !keys.contains(m_keys[first - 1]))
            --first;
        beginRemoveRows({}, first, last);
        m_keys.remove(first, last - first + 1);
        m_records.remove(first, last - first + 1);
        endRemoveRows();
        last = first;
    }
}

QVariant RecordModel::data(const QModelIndex &index, int role) const
{
    return role == Qt::UserRole ? m_records.value(index.row()) : QVariant();
}

#include "seacreature.h"

void SeaCreatures::add(SeaCreature *creature)
{
    const int row = int(m_all.size());
    beginInsertRows({}, row, row);
    m_all += creature;
    endInsertRows();
}

SeaCreature *SeaCreatures::take(SeaCreature *creature)
{
    const int row = int(m_all.indexOf(creature));
    beginRemoveRows({}, row, row);
    m_all.removeAt(row);
    endRemoveRows();
    return creature;
}

void SeaCreatures::clear()
{
    beginResetModel();
    for (auto *creature : std::exchange(m_all, {}))
        creature->deleteLater();
    endResetModel();
}

QVariant SeaCreatures::data(const QModelIndex &index, int role) const
{
    return role == Qt::UserRole && checkIndex(index, CheckIndexOption::IndexIsValid)
        ? QVariant::fromValue(m_all[index.row()])
        : QVariant();
}

#include "mailboxstore.h"

int MailboxStore::rowOf(int id) const
{
    const auto message = std::ranges::find(m_messages, id, &MailboxMessage::id);
    return message == m_messages.end() ? -1 : int(message - m_messages.begin());
}

std::optional<MailboxMessage> MailboxStore::find(int id) const
{
    const int row = rowOf(id);
    return row < 0 ? std::nullopt : std::optional(m_messages[row]);
}

int MailboxStore::idOf(int number, const QString &internalType) const
{
    const auto message = std::ranges::find_if(m_messages, [&](const MailboxMessage &one) {
        const bool isTold = !internalType.isEmpty() && !one.internalType.isEmpty();
        return one.number == number && (!isTold || one.internalType == internalType);
    });
    return message == m_messages.end() ? 0 : message->id;
}

void MailboxStore::add(MailboxMessage message)
{
    if (idOf(message.number, message.internalType) != 0)
        return;
    message.id = message.number;
    while (message.id == 0 || rowOf(message.id) >= 0) // one of another kind has the same number
        message.id = qMin(message.id, 0) - 1;
    beginInsertRows({}, rowCount(), rowCount());
    m_messages += message;
    endInsertRows();
    Q_EMIT changed();
}

void MailboxStore::change(int id, const std::function<void(MailboxMessage &)> &edit)
{
    const int row = rowOf(id);
    if (row < 0)
        return;
    edit(m_messages[row]);
    Q_EMIT dataChanged(index(row), index(row));
    Q_EMIT changed();
}

void MailboxStore::remove(int id)
{
    const int row = rowOf(id);
    if (row < 0)
        return;
    beginRemoveRows({}, row, row);
    m_messages.removeAt(row);
    endRemoveRows();
    Q_EMIT changed();
}

QVariant MailboxStore::data(const QModelIndex &index, int role) const
{
    return index.isValid() && role == Qt::UserRole ? QVariant::fromValue(m_messages[index.row()]) : QVariant();
}

void MailboxCards::setStore(MailboxStore *store)
{
    m_store = store;
    setSourceModel(store);
    sort(0);
    Q_EMIT storeChanged();
}

void MailboxCards::setFilter(Filter filter)
{
    if (std::exchange(m_filter, filter) == filter)
        return;
    invalidateRowsFilter();
    Q_EMIT filterChanged();
}

bool MailboxCards::filterAcceptsRow(int row, const QModelIndex &) const
{
    const auto &message = m_store->messages()[row];
    if (message.deleting)
        return false;
    return m_filter == Gift ? !message.rewards.isEmpty() : m_filter == All || message.type == MessageType::System;
}

bool MailboxCards::lessThan(const QModelIndex &left, const QModelIndex &right) const
{
    const auto placeOf = [this](const QModelIndex &index) {
        const auto &message = m_store->messages()[index.row()];
        return std::tuple(!message.pinned, message.sentAt.isValid() ? -message.sentAt.toSecsSinceEpoch() : 0,
                          index.row());
    };
    return placeOf(left) < placeOf(right);
}

#pragma once

#include "mailboxmessage.h"

#include <QSortFilterProxyModel>

/// The player's messages in the order in which they came, each once.
class MailboxStore : public QAbstractListModel
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    using QAbstractListModel::QAbstractListModel;

    const QList<MailboxMessage> &messages() const { return m_messages; }
    std::optional<MailboxMessage> find(int id) const;

    /// Of the message that the backend calls so, whether it tells the kind or not; 0 when there is none.
    int idOf(int number, const QString &internalType) const;

    /// One that is there already is passed over. The others get an id.
    void add(MailboxMessage message);
    /// These do nothing for an id that isn't there.
    void change(int id, const std::function<void(MailboxMessage &)> &edit);
    void remove(int id);

    int rowCount(const QModelIndex &parent = {}) const override
    {
        return parent.isValid() ? 0 : int(m_messages.size());
    }
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override { return {{Qt::UserRole, "message"}}; }

Q_SIGNALS:
    void changed();

private:
    int rowOf(int id) const;

    QList<MailboxMessage> m_messages;
};

/// The cards of the mailbox: the pinned ones first, then the newest.
class MailboxCards : public QSortFilterProxyModel
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(MailboxStore *store MEMBER m_store WRITE setStore NOTIFY storeChanged)
    Q_PROPERTY(Filter filter MEMBER m_filter WRITE setFilter NOTIFY filterChanged)

public:
    enum Filter { All, Gift, Info };
    Q_ENUM(Filter)

    using QSortFilterProxyModel::QSortFilterProxyModel;

    void setStore(MailboxStore *store);
    void setFilter(Filter filter);

Q_SIGNALS:
    void storeChanged();
    void filterChanged();

protected:
    bool filterAcceptsRow(int row, const QModelIndex &parent) const override;
    bool lessThan(const QModelIndex &left, const QModelIndex &right) const override;

private:
    MailboxStore *m_store = nullptr;
    Filter m_filter = All;
};

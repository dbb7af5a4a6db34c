#pragma once

#include "features/social/clubs/chat/clubchatrows.h"

#include <QAbstractListModel>

/// The rows of the chat for its view. There are thousands, and several more a second: only what has changed is told.
class ClubChatModel : public QAbstractListModel
{
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(int count READ rowCount NOTIFY countChanged)

public:
    using QAbstractListModel::QAbstractListModel;

    /// Whether any of them has changed.
    bool setRows(const QList<ClubChatRow> &rows);
    const QList<ClubChatRow> &rows() const { return m_rows; }

    int rowCount(const QModelIndex &parent = {}) const override { return parent.isValid() ? 0 : int(m_rows.size()); }
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override { return {{Qt::UserRole, "record"}}; }

Q_SIGNALS:
    void countChanged();

private:
    QSet<QString> removeUntil(qsizetype row, const QString &key);

    QList<ClubChatRow> m_rows;
};

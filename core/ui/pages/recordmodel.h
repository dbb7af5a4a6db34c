#pragma once

#include <QAbstractListModel>
#include <QtQml/qqmlregistration.h>

/// A list of records for a view, whose delegates stay: rows change in place, come, go and move, and nothing is rebuilt.
///
///     ListView {
///         model: RecordModel { records: Derby.state.riders; key: "userId" }
///         delegate: ListRow { required property derbyRider record }
///     }
class RecordModel : public QAbstractListModel
{
    Q_OBJECT
    QML_ELEMENT
    /// Any list: of records, maps or plain values.
    Q_PROPERTY(QVariant records READ records WRITE setRecords NOTIFY recordsChanged)
    /// The member by which a record is known again. Without one it is known by its place in the list.
    Q_PROPERTY(QString key READ key WRITE setKey NOTIFY keyChanged)
    Q_PROPERTY(int count READ rowCount NOTIFY recordsChanged)

public:
    explicit RecordModel(QObject *parent = nullptr) : QAbstractListModel(parent) { }

    QVariant records() const { return m_records; }
    void setRecords(const QVariant &records);
    QString key() const { return m_key; }
    void setKey(const QString &key);
    /// The row of the record with that key; -1 when there is none.
    Q_INVOKABLE int rowOf(const QString &key) const { return int(m_keys.indexOf(key)); }

    int rowCount(const QModelIndex &parent = {}) const override { return parent.isValid() ? 0 : int(m_records.size()); }
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override { return {{Qt::UserRole, "record"}}; }

Q_SIGNALS:
    void recordsChanged();
    void keyChanged();

private:
    QStringList keysOf(const QVariantList &records) const;
    void keepOnly(const QSet<QString> &keys);

    QString m_key;
    QVariantList m_records;
    QStringList m_keys; // one a record, no two alike
};

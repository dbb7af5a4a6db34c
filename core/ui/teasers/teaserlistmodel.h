#pragma once

#include "framework/features/teasers.h"

#include <QAbstractListModel>

/// The teasers of one type in their order, as they come and go. A tile stays the same one while its teaser does.
class TeaserListModel : public QAbstractListModel, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    Q_PROPERTY(TeaserType::Type type MEMBER m_type WRITE setType NOTIFY typeChanged)
    /// Tiles of features that ask for attention stand before the others.
    Q_PROPERTY(bool newsFirst MEMBER m_newsFirst WRITE setNewsFirst NOTIFY newsFirstChanged)
    /// It changes before the rows do: whatever makes room for them has done so when they come.
    Q_PROPERTY(int count MEMBER m_count NOTIFY countChanged)

public:
    enum Role { TeaserRole = Qt::UserRole, TileRole };

    explicit TeaserListModel(QObject *parent = nullptr) : QAbstractListModel(parent) { }

    void setType(Teaser::Type type);
    void setNewsFirst(bool newsFirst);

    /// Its tile can't be loaded: it gives its place to the others.
    Q_INVOKABLE void drop(int row);

    int rowCount(const QModelIndex &parent = {}) const override;
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override;

Q_SIGNALS:
    void typeChanged();
    void newsFirstChanged();
    void countChanged();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    void update();
    void show(const QList<Teaser> &teasers);
    void remove(int row);
    void report(const Teaser &teaser);

    const TeaserManager *m_manager = nullptr;
    Teaser::Type m_type = Teaser::Type::Feature;
    bool m_newsFirst = false;
    int m_count = 0;
    QList<Teaser> m_teasers;
    QStringList m_broken; // addresses of tiles
};

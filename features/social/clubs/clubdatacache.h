#pragma once

#include "app/app.h"
#include "clubsapi.h"

#include <QTimer>

/// Names and crests of other clubs, for whom rankings bring only ids. It works like AvatarCache.
class ClubDataCache : public QObject
{
    Q_OBJECT
public:
    using ClubMap = QHash<QString, PublicClubData>;

    explicit ClubDataCache(App &app);

    /// Those whose request failed are missing. A club that the backend doesn't know has nothing but its id.
    QCoro::Task<ClubMap> load(QStringList ids);
    /// The same, but asks again for those that are known.
    QCoro::Task<ClubMap> update(QStringList ids);
    /// Null when nobody has asked for this club yet.
    const PublicClubData *find(const QString &id) const;
    void addOrReplace(const PublicClubData &club);
    /// For a view, which follows changed(): those of a moment are asked for together, after a failure a while later.
    void want(const QString &id);

Q_SIGNALS:
    void changed(const QStringList &ids);

private:
    QCoro::Task<> request(QStringList ids, Later<> done);

    App &m_app;
    ClubMap m_known;
    QSet<QString> m_wanted;
    QTimer m_asking; // for those that are wanted
    QHash<QString, Later<>> m_loading; // set when the request with this id has ended
};

/// One of them, for a view.
class KnownClub : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    Q_PROPERTY(QString clubId MEMBER m_id WRITE setClubId NOTIFY changed)
    /// Without a name until it is known.
    Q_PROPERTY(PublicClubData club MEMBER m_club NOTIFY changed)

public:
    using QObject::QObject;
    void setClubId(const QString &id);

Q_SIGNALS:
    void changed();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    void update();

    ClubDataCache *m_cache = nullptr;
    QString m_id;
    PublicClubData m_club;
};

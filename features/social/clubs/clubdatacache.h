#pragma once

#include "clubsapi.h"
#include "framework/content/recordcache.h"

/// Names and crests of other clubs, for whom rankings bring only ids.
class ClubDataCache : public RecordCache<PublicClubData>
{
public:
    using RecordCache::RecordCache;

protected:
    QCoro::Task<Map> fetch(QStringList ids) override;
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
    void look();

    ClubDataCache *m_cache = nullptr;
    QString m_id;
    PublicClubData m_club;
};

#pragma once

#include "records/avatardata.h"

#include <QQmlParserStatus>
#include <QVariant>
#include <QtQml/qqmlregistration.h>

class AvatarCache;

/// Another player of whom a list or a chat brings only the id.
///
///     KnownPlayer { id: author; userId: record.userId }
///     AvatarDisc { player: author.player }
///     NameLabel { text: author.name }
class KnownPlayer : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    QML_ELEMENT
    Q_INTERFACES(QQmlParserStatus)
    Q_PROPERTY(QString userId READ userId WRITE setUserId NOTIFY changed)
    /// AvatarData; null until it is known.
    Q_PROPERTY(QVariant player READ player NOTIFY changed)
    Q_PROPERTY(QString name READ name NOTIFY changed)

public:
    using QObject::QObject;

    QString userId() const { return m_id; }
    void setUserId(const QString &id);
    QVariant player() const;
    QString name() const { return m_known.name; }

Q_SIGNALS:
    void changed();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    void look();

    AvatarCache *m_cache = nullptr;
    QString m_id;
    AvatarData m_known;
};

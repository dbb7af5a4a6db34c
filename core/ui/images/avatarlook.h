#pragma once

#include "records/avatardata.h"

#include <QQmlParserStatus>
#include <QVariant>
#include <QtQml/qqmlregistration.h>

class App;

/// What an avatar shows: the signed-in player as they are at any moment, or somebody else.
class AvatarLook : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    QML_ELEMENT
    Q_INTERFACES(QQmlParserStatus)
    /// AvatarData, or an object with the same members.
    Q_PROPERTY(QVariant player READ player WRITE setPlayer NOTIFY changed)
    /// Without a player it follows the signed-in one; else it shows nobody then.
    Q_PROPERTY(bool own READ isOwn WRITE setOwn NOTIFY changed)
    Q_PROPERTY(bool nobody READ isNobody NOTIFY changed)
    /// A full address; empty when there is no picture.
    Q_PROPERTY(QString picture READ picture NOTIFY changed)
    /// Addresses of bundles; empty for what isn't worn.
    Q_PROPERTY(QString hat READ hat NOTIFY changed)
    Q_PROPERTY(QString frame READ frame NOTIFY changed)
    Q_PROPERTY(QString effect READ effect NOTIFY changed)
    /// The division whose ring is seen; 0 for none. A worn frame hides it.
    Q_PROPERTY(int division READ division NOTIFY changed)

public:
    using QObject::QObject;

    QVariant player() const { return m_player; }
    void setPlayer(const QVariant &player);
    bool isOwn() const { return m_own; }
    void setOwn(bool own);
    bool isNobody() const { return m_nobody; }
    QString picture() const;
    QString hat() const { return worn(AvatarCosmeticData::GroupType::Hat); }
    QString frame() const { return worn(AvatarCosmeticData::GroupType::Frame); }
    QString effect() const { return worn(AvatarCosmeticData::GroupType::Effect); }
    int division() const;

Q_SIGNALS:
    void changed();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    QString worn(AvatarCosmeticData::GroupType group) const;
    void update();

    App *m_app = nullptr;
    QVariant m_player;
    AvatarData m_data;
    int m_division = 0;
    bool m_own = false;
    bool m_nobody = true;
};

#pragma once

#include "features/social/clubs/clubs.h"

#include <QQmlParserStatus>

/// A club while it is founded or changed.
class ClubForm : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    /// Else it begins with the player's club.
    Q_PROPERTY(bool isNew MEMBER m_isNew NOTIFY changed)
    Q_PROPERTY(QString name READ name WRITE setName NOTIFY changed)
    Q_PROPERTY(QString description READ description WRITE setDescription NOTIFY changed)
    Q_PROPERTY(QString logo READ logo WRITE setLogo NOTIFY changed)
    Q_PROPERTY(QString locale READ locale WRITE setLocale NOTIFY changed)
    Q_PROPERTY(bool isPrivate READ isPrivate WRITE setPrivate NOTIFY changed)
    Q_PROPERTY(int levelMin READ levelMin WRITE setLevelMin NOTIFY changed)
    Q_PROPERTY(Club club MEMBER m_club NOTIFY changed)
    Q_PROPERTY(QStringList logos READ logos NOTIFY changed)
    /// Key of a text, and the number in it. Empty when the club can be saved.
    Q_PROPERTY(QString fault READ fault NOTIFY changed)
    Q_PROPERTY(int faultAmount READ faultAmount NOTIFY changed)

public:
    using QObject::QObject;

    QString name() const { return m_club.name; }
    void setName(const QString &name) { change(m_club.name, name); }
    QString description() const { return m_club.description; }
    void setDescription(const QString &description) { change(m_club.description, description); }
    QString logo() const { return m_club.logo; }
    void setLogo(const QString &logo);
    QString locale() const { return m_club.locale; }
    void setLocale(const QString &locale) { change(m_club.locale, locale); }
    bool isPrivate() const { return m_club.isPrivate(); }
    void setPrivate(bool isPrivate) { change(m_club.accessRule, Club::ClubAccessRule(isPrivate)); }
    int levelMin() const { return m_club.levelMin; }
    /// Never up to above the player's own, who may join any club of his.
    void setLevelMin(int level);
    QStringList logos() const;
    QString fault() const { return check().textKey; }
    int faultAmount() const { return check().amount; }

    Q_INVOKABLE void save();

Q_SIGNALS:
    void changed();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    template <class Value>
    void change(Value &member, const std::type_identity_t<Value> &value)
    {
        if (std::exchange(member, value) != value)
            Q_EMIT changed();
    }
    void clear();
    ClubRules::Fault check() const;

    App *m_app = nullptr;
    bool m_isNew = true;
    Club m_club;
};

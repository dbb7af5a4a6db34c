#pragma once

#include "app/app.h"

class Config;

/// What the client runs on: its language, its id and the shape of its screen.
class Device : public QObject
{
    Q_OBJECT
    APP_SINGLETON(Device)
    Q_PROPERTY(QString locale READ locale CONSTANT)
    Q_PROPERTY(QString localeLong READ localeLong CONSTANT)
    Q_PROPERTY(QString regionLong READ regionLong CONSTANT)

public:
    explicit Device(App &app);

    /// "de_DE", one of the languages that the client speaks.
    QString localeLong() const { return m_localeLong; }
    /// "de"
    QString locale() const { return m_localeLong.left(2); }
    /// As localeLong(), but "en_US" for players there.
    QString regionLong() const { return m_regionLong; }
    /// Two regions see the product under their own name and pictures.
    bool isDravoUs() const;
    bool isDravoPl() const;
    /// Leads to the app's name in the player's language.
    QString appNameKey() const;

    /// Stored data of the backend is keyed by it. It signs a guest in, so only its tail may be shown.
    QString nativeId() const { return m_nativeId; }

    /// The language of a system locale such as "pt-BR"; English for those that the client doesn't speak.
    static QString localeLongOf(const QString &systemLocale);

private:
    QString uniqueId() const;

    const Config &m_config;
    QString m_localeLong;
    QString m_regionLong;
    QString m_nativeId;
};

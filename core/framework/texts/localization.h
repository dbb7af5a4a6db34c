#pragma once

#include "app/app.h"
#include "translations.h"

/// The texts of the client in the player's language: a key leads to its source text, and that to its translation.
/// QML reads them through Tr.
class LocalizationManager : public QObject
{
    Q_OBJECT
    APP_SINGLETON(LocalizationManager)
    Q_PROPERTY(QString locale READ locale NOTIFY changed)
    Q_PROPERTY(QString appName READ appName NOTIFY changed)

public:
    explicit LocalizationManager(App &app);

    /// Loads the texts of a language such as "de_DE", from the storage server or from the last good copy. Where there
    /// is neither, they are those that the client is built with.
    QCoro::Task<> load(QString storageUrl, QString localeLong);
    /// Once the first language is there: changes to another, and tries again what failed before.
    void follow(const QString &localeLong);

    /// The tags of the translation are trusted ones, those of the replacements aren't: see RichText.
    Q_INVOKABLE QString translated(const QString &key, const QVariantMap &replacements = {}) const;
    /// For a key that ends in a word of the backend: one that has no text yet is shown as it is, "sea-games" as "Sea
    /// games".
    Q_INVOKABLE QString named(const QString &key, const QString &word) const;
    QString appName() const;
    bool keyExists(const QString &key) const { return m_keys.contains(key); }
    QString localeLong() const { return m_localeLong; }
    QString locale() const { return toIso2(m_localeLong); }
    /// How amounts and times are written: in the language of the texts, for Americans in their own way. They take 08/01
    /// for August.
    QLocale culture() const;

Q_SIGNALS:
    void changed();

private:
    void speak();
    void setLanguage(const QString &localeLong);
    QString translationOf(const QString &key, const QString &source) const;
    QCoro::Task<> loadKeys();
    QCoro::Task<> loadTranslations(QString localeLong);

    App &m_app;
    QString m_storageUrl;
    QString m_owner; // the server and edition that the last good copies belong to
    QHash<QString, QString> m_keys;
    Translations m_translations;
    QSet<QString> m_ownKeys; // which the server doesn't know, nor their translations
    Translations m_ownTranslations;
    bool m_isOurs = true; // the client is built with texts in the player's language
    QString m_localeLong; // of the player, whether its translations have come or not
    QString m_installed; // the language of the translations
    QString m_wanted; // the language last asked for
    bool m_hasKeys = false; // newer ones than it is built with
};

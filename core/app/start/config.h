#pragma once

#include "app/app.h"
#include "foundation/json.h"

#include <QVersionNumber>

/// What the command line chose, and what outlives a single run.
struct ConfigOptions {
    QString server; // the name of an entry in config/client.json, or an address such as http://127.0.0.1:8080
    QString platform;
    QString edition;
    QString locale;
    QString store; // as the Android part of the app names it
    bool useFallback = false;
};

/// A backend environment: where its requests, files and pages are.
struct Server {
    Q_GADGET
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(QString api MEMBER api)
    Q_PROPERTY(QString fallback MEMBER fallback)
    Q_PROPERTY(QString web MEMBER web)
    Q_PROPERTY(QString cdn MEMBER cdn)
    Q_PROPERTY(QString storage MEMBER storage)
public:
    QString name;
    QString api;
    QString fallback;
    QString web;
    QString cdn;
    QString storage;
    bool operator==(const Server &) const = default;
};

/// One of the products that are made from this client.
struct Edition {
    Q_GADGET
    Q_PROPERTY(int number MEMBER number)
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(QString bundleId MEMBER bundleId)
    Q_PROPERTY(QString skin MEMBER skin)
    Q_PROPERTY(QString storeWord MEMBER storeWord)
    Q_PROPERTY(QStringList traits MEMBER traits)
public:
    int number = 0;
    QString name;
    QString bundleId;
    QString skin;
    QStringList traits; // rules that hold for some editions only, such as "strong-password"
    QString storeWord; // ends its products' names on iPhones, in place of the third part of the bundle id
    bool operator==(const Edition &) const = default;
};

/// Which backend, edition, platform and store this run is for. Addresses end without a slash.
class Config : public QObject
{
    Q_OBJECT
    APP_SINGLETON(Config)
    Q_PROPERTY(bool live READ isLive CONSTANT)
    Q_PROPERTY(QString appVersion READ appVersionText CONSTANT)
    Q_PROPERTY(QString buildNumber READ buildNumber CONSTANT)

public:
    enum class Platform { Android, IOS, Windows, Huawei, Amazon };
    Q_ENUM(Platform)
    enum class Store { Google, Apple, Amazon, Huawei, Windows };
    Q_ENUM(Store)

    explicit Config(App &app, const ConfigOptions &options = {});
    /// Of the "servers" or "editions" that options may ask for.
    static QStringList namesOf(const char *list);

    QString apiServer() const { return m_server.name; }
    bool isLive() const;
    QString apiUrl() const { return m_options.useFallback ? m_server.fallback : m_server.api; }
    QString webCdn() const { return m_server.web; }
    QString storageUrl() const { return m_server.storage; }
    QString cdnUrl() const { return m_server.cdn; }
    /// A host, or an address with its scheme. An empty one changes nothing.
    void setCdn(const QString &host);
    /// Tells this server and edition from all others in the names of what is stored. Empty for the live server of the
    /// edition that the client was built as.
    QString storageSuffix() const;
    bool usesFallback() const { return m_options.useFallback; }

    /// The same address over TLS when the server is live, whatever an answer says.
    QString secured(const QString &address) const;

    Platform platform() const { return m_platform; }
    /// The platform as the backend knows it, such as "android".
    QString platformWord() const;
    Store store() const { return m_store; }
    const Edition &edition() const { return m_edition; }
    QString appBundleId() const { return m_edition.bundleId; }
    bool isDravoApp() const;
    bool isTovrinApp() const;
    bool hasTrait(const QString &trait) const { return m_edition.traits.contains(trait); }

    QVersionNumber appVersion() const;
    QString appVersionText() const { return appVersion().toString(); }
    QString buildNumber() const;
    /// Empty unless the command line asked for one.
    QString wantedLocale() const { return m_options.locale; }

    /// Sent by every guest login; given by those who run the backend.
    QString guestPassword() const;
    /// Accounts without a mail address have one of this domain.
    QString placeholderMailDomain() const;
    QString websiteUrl() const;
    /// The website that belongs to this server: a staging server has its own.
    QString serverSiteUrl() const;
    /// Where films are played from; the sandbox has its own.
    QString videoSiteUrl() const;

    void printAppInformation() const;

private:
    /// As the configuration lists it; missing for the sandbox and for an address.
    Json listedServer() const;
    Server findServer(const QString &nameOrAddress) const;
    Edition findEdition(const QString &nameOrBundleId) const;
    void detectPlatform();

    const ConfigOptions m_options;
    const Json m_settings;
    Server m_server;
    Edition m_edition;
    Platform m_platform = Platform::Android;
    Store m_store = Store::Google;
};

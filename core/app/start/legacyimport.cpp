#include "legacyimport.h"

#include "foundation/log.h"
#include "foundation/preferences.h"
#include "foundation/secretstore.h"
#include "services/kpimanager.h"

#include <QFile>

using namespace Qt::StringLiterals;

using LoginType = LastSession::LoginType;

struct LegacySubSession {
    Q_GADGET
    Q_PROPERTY(QString id MEMBER id)
    Q_PROPERTY(qint64 validUntil MEMBER validUntil)
public:
    QString id;
    qint64 validUntil = 0;
    bool operator==(const LegacySubSession &) const = default;
};

struct LegacyUser {
    Q_GADGET
    Q_PROPERTY(QString id MEMBER id)
public:
    QString id;
    bool operator==(const LegacyUser &) const = default;
};

struct LegacySession {
    Q_GADGET
    Q_PROPERTY(LegacySubSession session MEMBER session)
    Q_PROPERTY(LegacyUser user MEMBER user)
public:
    LegacySubSession session;
    LegacyUser user;
};

struct LegacyAutoLogin {
    Q_GADGET
    Q_PROPERTY(QString lastLoginType MEMBER lastLoginType)
    Q_PROPERTY(QString pass MEMBER pass)
    Q_PROPERTY(QString email MEMBER email)
    Q_PROPERTY(QString token MEMBER token)
    Q_PROPERTY(QString appleIdToken MEMBER appleIdToken)
public:
    QString lastLoginType;
    QString pass;
    QString email;
    QString token; // of Facebook
    QString appleIdToken;
};

struct LegacyConfig {
    Q_GADGET
    Q_PROPERTY(QString googleSigninToken MEMBER googleSigninToken)
    Q_PROPERTY(QString nativeDeviceId MEMBER nativeDeviceId)
    Q_PROPERTY(QStringList favoriteGames MEMBER favoriteGames)
    Q_PROPERTY(QString unityMigrationToken MEMBER unityMigrationToken)
public:
    QString googleSigninToken;
    QString nativeDeviceId;
    QStringList favoriteGames;
    QString unityMigrationToken;
};

namespace {

constexpr char sessionTag[] = "session";

/// A file that can't be read harms the others no more than one that is missing.
Json readLegacy(const QString &folder, const QString &name)
{
    const auto path = folder + u'/' + name;
    QFile file(path);
    if (!file.open(QFile::ReadOnly)) {
        Log::print(path + u" not found"_s, sessionTag);
        return {};
    }
    const auto json = Json::parse(file.readAll());
    if (!json.isObject()) {
        Log::error(u"[Solar2d] Failed to load and parse resources"_s, sessionTag);
        Log::trace(u"LegacyUserImporter"_s, name + u" is no JSON object"_s);
        return {};
    }
    return json;
}

void takeSettings(const Json &json, const LegacyConfig &config)
{
    // What was reported once is never reported again.
    for (const auto *flag : {"tessunEventLevelGreater5", "tessunEventLevel6in48Hours", "tessunEventLevelGreater10",
                             "tessunEventLevelGreater20", "tessunEventLevelGreater30", "tessunEventLevelGreater40",
                             "tessunEventLevelGreater50", "tessunEventLevelGreater100", "tessunEventLevelGreater150",
                             "tessunEventLevelGreater200", "tessunEventLevelGreater250"}) {
        if (json[flag].toBool())
            Preferences::set(QString::fromLatin1(flag), true);
    }
    if (!config.nativeDeviceId.isEmpty())
        Preferences::set(u"solar2DSavedDeviceId"_s, config.nativeDeviceId);
    if (!config.unityMigrationToken.isEmpty())
        SecretStore::write(u"unityMigrationToken"_s, config.unityMigrationToken);
}

void takeLogin(const LegacyAutoLogin &login, const LegacyConfig &config, LastSession &session)
{
    struct Way {
        const char *name;
        LoginType type;
        QString LoginSecrets::*secret;
        QString value;
    };
    const Way ways[] = {{"email", LoginType::Email, &LoginSecrets::password, login.pass},
                        {"quick", LoginType::Device, &LoginSecrets::password, login.pass},
                        {"google", LoginType::Google, &LoginSecrets::googleSsoToken, config.googleSigninToken},
                        {"facebook", LoginType::Facebook, &LoginSecrets::facebookSsoToken, login.token},
                        {"apple", LoginType::Apple, &LoginSecrets::appleSsoToken, login.appleIdToken}};
    for (const auto &[name, type, secret, value] : ways) {
        if (login.lastLoginType != QLatin1StringView(name))
            continue;
        Log::print(u"[Solar2d] AutoLogin "_s + login.lastLoginType, sessionTag);
        session.lastLoginType = type;
        session.secrets.*secret = value;
        if (secret == &LoginSecrets::password)
            session.email = login.email;
        else if (value.isEmpty())
            Log::error(
                u"[Solar2d] AutoLogin %1 without valid Token (too old Solar Version?)"_s.arg(login.lastLoginType));
    }
}

} // namespace

LastSession importLegacyLogin(const QString &folder, KpiManager &kpi)
{
    LastSession session;
    if (folder.isEmpty())
        return session;
    Log::print(u"[Solar2d] Legacy user importer uses as root path: "_s + folder, sessionTag);
    const auto settings = readLegacy(folder, u"localConfig.json"_s);
    const auto config = Records::read<LegacyConfig>(settings);
    takeSettings(settings, config);

    const auto old = Records::read<LegacySession>(readLegacy(folder, u"session.cfg"_s));
    if (old.session.id.isEmpty()) {
        kpi.track(KpiManager::NoSolar2dSessionFound);
        return session;
    }
    Log::breadcrumb(u"[Solar2d] Creating new session object from legacy data"_s);
    session.secrets.sessionId = old.session.id;
    session.validUntil = old.session.validUntil;
    Preferences::set(u"solar2d_userid"_s, old.user.id);
    Preferences::set(u"solar2d_session_restored"_s, true);
    kpi.track(KpiManager::Solar2dSessionRestored);

    const auto login = readLegacy(folder, u"autologin.cfg"_s);
    if (login)
        takeLogin(Records::read<LegacyAutoLogin>(login), config, session);
    kpi.track(login ? KpiManager::Solar2dLoginDataRestored : KpiManager::NoSolar2dLoginDataFound);
    return session;
}

QString legacyDeviceId(const QString &folder)
{
    return folder.isEmpty() ? QString() : readLegacy(folder, u"______deviceId.cfg"_s)["uUId"].toText();
}

void importLegacyFavorites(const QString &folder)
{
    if (folder.isEmpty())
        return;
    auto games = Records::read<LegacyConfig>(readLegacy(folder, u"localConfig.json"_s)).favoriteGames;
    games.removeDuplicates();
    if (!games.isEmpty())
        Preferences::set(u"played_games_favorites"_s, games);
}

#include "legacyimport.moc"

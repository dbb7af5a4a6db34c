#include "playerprofile.h"

#include "app/player/datamanager.h"
#include "app/start/apptracking.h"
#include "app/start/config.h"
#include "foundation/text.h"
#include "framework/texts/localization.h"
#include "services/frameworkmanager.h"

#include <QMetaEnum>

using namespace Qt::StringLiterals;

static SupportChatUserData chatProfile(const App &app)
{
    const auto &user = app.get<UserData>();
    const auto &record = user.record();
    const auto locale = app.get<LocalizationManager>().localeLong();
    const auto *status = QMetaEnum::fromType<UserData::UserStatus>().valueToKey(int(user.status()));
    return {.userId = user.id(),
            .username = user.userName(),
            .email = user.email(),
            .scoreId = Text::toStringInvariant(record.paymentsSum),
            .created = QLocale(locale).toString(user.created(), QLocale::ShortFormat),
            .languageCode = locale,
            .appBundleId = app.get<Config>().appBundleId(),
            .kavuBackendRestoreId = record.freshDeskRecoveryId,
            .gender = record.gender,
            .level = QString::number(user.level()),
            .casino = record.casino,
            .registered = user.isRegistered() ? u"true"_s : u"false"_s,
            .walletSize = QString::number(user.walletChips()),
            .averagePayment = Text::toStringInvariant(record.payments > 0 ? record.paymentsSum / record.payments : 0),
            .age = u"na"_s,
            .status = QString::fromLatin1(status).toLower(),
            .jackpotJoker = QString::number(user.walletJoker())};
}

/// Always with its offset in figures, where Qt would write "Z".
static QString withOffset(const QDateTime &time)
{
    return time.toOffsetFromUtc(time.offsetFromUtc()).toString(Qt::ISODate).replace(u'Z', u"+00:00"_s);
}

static Json engagementProfile(const App &app)
{
    const auto &user = app.get<UserData>();
    const auto &record = user.record();
    const auto &settings = app.get<FrameworkManager>().settings();
    QList<Json::Member> profile{{"aid", record.affiliate},
                                {"cbid", record.coBrand},
                                {"casino", record.casino.isEmpty() ? u"dravo"_s : record.casino},
                                {"last_active", withOffset(QDateTime::currentDateTime())},
                                {"level", user.level()},
                                {"wallet_chips", user.walletChips()},
                                {"payments", record.payments},
                                {"paymentSum", Text::toStringInvariant(record.paymentsSum)},
                                {"registered", withOffset(user.created().toUTC())},
                                {"newsletter", user.newsletterOptIn()},
                                {"locale", user.localeLong()}};
    if (user.hasRealEmail())
        profile.append({"email", user.email()});
    if (!settings.androidDeeplinkScheme.isEmpty())
        profile.append({"deeplinkscheme_android", settings.androidDeeplinkScheme});
    if (!settings.iosDeeplinkScheme.isEmpty())
        profile.append({"deeplinkscheme_ios", settings.iosDeeplinkScheme});
    return Json::object(profile);
}

QCoro::Task<> introducePlayer(App &app)
{
    if (!app.get<UserData>().isSet())
        co_return;
    if (app.get<AppTracking>().isAllowed()) {
        auto &telemetry = app.get<ITelemetry>();
        telemetry.setUser(TelemetryRecord::Engagement, app.get<UserData>().id());
        telemetry.send({TelemetryRecord::Engagement, u"attributes"_s, u"player"_s, engagementProfile(app)});
    }

    const auto chat = co_await app.scope().wait(app.get<ISupportChat>().registerUser(chatProfile(app)));
    if (chat && chat->hasRegistrationDataChanged && !chat->restoreId.isEmpty())
        co_await app.get<ApiManager>().send({.path = "fresh-desk/setRecoveryId", .inBackground = true},
                                            {{"recoveryId", chat->restoreId}});
}

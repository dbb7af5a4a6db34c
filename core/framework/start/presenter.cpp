#include "presenter.h"

#include "app/session/accounts.h"
#include "app/start/config.h"
#include "app/start/device.h"
#include "app/start/remoteconfig.h"
#include "foundation/log.h"
#include "framework/games/gamelock.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/texts/localization.h"

#include <QDeadlineTimer>
#include <QScopeGuard>

using namespace Qt::StringLiterals;

/// Most messages are about the connection, so the others have their own pictures here.
static QString pictureOf(const QString &textKey)
{
    static const QHash<QString, QString> pictures{{u"login.maintenance_desc"_s, u"icons/settings"_s},
                                                  {u"purchase.refused"_s, u"purchase/receipt"_s},
                                                  {u"login.error_banned_title"_s, u"icons/lock"_s},
                                                  {u"login.error_session_desc"_s, u"icons/free spins"_s}};
    return pictures.value(textKey);
}

Presenter::Presenter(App &app) : m_app(app)
{
    auto &api = app.get<ApiManager>();
    auto &session = app.get<Session>();
    auto &data = app.get<DataManager>();
    auto &user = app.get<UserData>();

    const auto showAndProceed = [](Presenter &self, Message message, std::function<void()> proceed) -> QCoro::Task<> {
        co_await self.show(std::move(message));
        proceed();
    };
    connect(&app.get<Accounts>(), &Accounts::errorToShow, this, [=, this](auto &textKey, auto &details, auto &proceed) {
        const Message message{.textKeys = {textKey},
                              .picture = u"login/link"_s,
                              .details = details,
                              .replacements = {{u"casino"_s, QString()}}};
        start(showAndProceed(*this, message, proceed));
    });
    // A request fails only when its message has been read. A failure that is reported right then was told already.
    const auto justRead = std::make_shared<QDeadlineTimer>(0);
    connect(&api, &ApiManager::errorToShow, this, [=, this](auto &textKey, auto &code, auto &proceed) {
        start(showAndProceed(*this, {.textKeys = {textKey}, .code = code}, [justRead, proceed] {
            justRead->setRemainingTime(std::chrono::seconds(1));
            proceed();
        }));
    });
    connect(&session, &Session::ended, this,
            [this](auto &textKey, auto &reason) { start(show({.textKeys = {textKey}, .reloadReason = reason})); });
    const auto followLocale = [&app, &user] {
        app.get<LocalizationManager>().follow(chooseLocale(user.localeLong(), app.get<Device>().localeLong(),
                                                           app.get<RemoteConfig>().supportedLanguages()));
    };
    connect(&user, &UserData::localeChanged, this, followLocale);
    connect(&data, &DataManager::heartbeatReceived, this, followLocale); // also when it couldn't be had before
    connect(&app.get<GamesManager>(), &GamesManager::startFailed, this, [this, justRead](const QString &slug) {
        const auto *game = m_app.get<GamesManager>().game(slug);
        if (!(game && GameLock::explain(m_app, *game)) && justRead->hasExpired())
            start(show({.textKeys = {u"play.start_failed"_s}}));
    });
}

QCoro::Task<> Presenter::show(Message message)
{
    const auto isWanted = [&] { return !m_app.isReloading() && (!m_quiet || message.isLast); };
    if (!isWanted()) {
        Log::print(u"Not shown: %1 %2"_s.arg(message.textKeys.join(u' '), message.code), "startup");
        co_return;
    }
    m_quiet |= message.isLast;
    const Later<> read(m_app.scope());
    const auto done = qScopeGuard([read] { read.set(); });
    if (const auto before = std::exchange(m_lastRead, read))
        co_await *before;
    co_await loadTexts();
    auto &scenes = m_app.get<ScenesManager>();
    const auto popup = u"common/scenes/error"_s;
    while (scenes.isSceneOpen(popup)) // one message at a time
        co_await m_app.scope().signal(&scenes, &ScenesManager::coverageChanged);
    if (!isWanted())
        co_return;
    const auto picture = message.picture.isEmpty() ? pictureOf(message.textKeys.value(0)) : message.picture;
    const auto &texts = m_app.get<LocalizationManager>();
    for (auto &text : message.textKeys)
        text = texts.translated(text, message.replacements);
    if (!message.details.isEmpty())
        message.textKeys += message.details;
    co_await scenes.ask(popup,
                        {{u"ErrorMessage"_s, message.textKeys.join(u'\n')},
                         {u"ErrorMessageCode"_s, message.code},
                         {u"Picture"_s, picture}});
    if (!message.reloadReason.isEmpty())
        m_app.reload(message.reloadReason);
}

QCoro::Task<> Presenter::askToSignIn()
{
    m_quiet = true;
    co_await loadTexts();
    m_app.get<ScenesManager>().showPopupScene(u"login/loginscene"_s,
                                              {{u"ReloadOnClose"_s, true}, {u"ShowGuestButton"_s, true}});
}

/// The texts of the device's language, when the start-up hasn't come to the player's.
QCoro::Task<> Presenter::loadTexts()
{
    auto &texts = m_app.get<LocalizationManager>();
    if (texts.localeLong().isEmpty())
        co_await texts.load(m_app.get<Config>().storageUrl(), m_app.get<Device>().localeLong());
}

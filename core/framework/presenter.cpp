#include "presenter.h"

#include "app/coreparsers.h"
#include "app/device.h"
#include "app/remoteconfig.h"
#include "games/gamesmanager.h"
#include "localization.h"
#include "scenesmanager.h"

using namespace Qt::StringLiterals;

Presenter::Presenter(App &app) : m_app(app)
{
    auto &api = app.get<ApiManager>();
    auto &session = app.get<Session>();
    auto &data = app.get<DataManager>();
    auto &user = app.get<UserData>();
    auto &scenes = app.get<ScenesManager>();

    connect(&api, &ApiManager::errorToShow, this,
            [this](auto &textKey, auto &code, auto &proceed) { start(showError(textKey, code, {}, proceed)); });
    connect(&session, &Session::ended, this,
            [this](auto &textKey, auto &reason) { start(showError(textKey, {}, reason)); });
    connect(&data, &DataManager::signUpReminder, this, [&scenes](qint64 extraChips) {
        scenes.showOverlayScene(u"singlesignonlayer/SSOLayer"_s, {{u"ExtraChips"_s, extraChips}});
    });
    connect(&data, &DataManager::updateReminder, this, &Presenter::showUpdateReminder);
    connect(&user, &UserData::deletionPending, this, [&scenes] {
        if (!scenes.isSceneOpen(u"support/scenes/DeleteAccount"_s))
            scenes.showPopupScene(u"support/scenes/DeleteAccount"_s, {{u"revisit"_s, true}});
    });
    connect(&user, &UserData::updated, this, [&app, &user] {
        app.get<LocalizationManager>().follow(chooseLocale(user.localeLong(), app.get<Device>().localeLong(),
                                                           app.get<RemoteConfig>().supportedLanguages()));
    });
    connect(&app.get<CoreParsers>(), &CoreParsers::levelUp, this, [&scenes, &user](int level, const auto &rewards) {
        scenes.showPopupScene(user.isMaxLevel() ? u"levelup/scenes/MaxLevel"_s : u"levelup/scenes/LevelUp"_s,
                              {{u"level"_s, level}, {u"rewardParams"_s, QVariant::fromValue(rewards)}});
    });
    connect(&app.get<GamesManager>(), &GamesManager::startFailed, this,
            [this] { start(showError(u"play.start_failed"_s, {}, {})); });
    connect(&user, &UserData::jokersMissing, this, [this](const std::function<void()> &whenGoing) {
        const auto offer = [](App &app, std::function<void()> whenGoing) -> QCoro::Task<> {
            const auto goes = co_await app.get<ScenesManager>().ask(u"jokerbailout/scenes/JokerBailout"_s);
            if (goes.toBool() && whenGoing)
                whenGoing();
        };
        start(offer(m_app, whenGoing));
    });
}

QCoro::Task<> Presenter::showError(QString textKey, QString code, QString reloadReason, std::function<void()> proceed)
{
    const auto text = m_app.get<LocalizationManager>().translated(textKey);
    co_await m_app.get<ScenesManager>().ask(u"common/scenes/Error"_s,
                                            {{u"ErrorMessage"_s, text}, {u"ErrorMessageCode"_s, code}});
    if (proceed)
        proceed();
    if (!reloadReason.isEmpty())
        m_app.reload(reloadReason);
}

void Presenter::showUpdateReminder(qint64 reward, bool closeable)
{
    const auto address = u"update-reminder/scenes/UpdateReminder"_s;
    auto &scenes = m_app.get<ScenesManager>();
    if (scenes.isSceneOpen(address))
        return;
    scenes.showPopupScene(address, {{u"reward"_s, reward}, {u"closeable"_s, closeable}});
    if (closeable)
        scenes.blockSceneForSeconds(address, 1800);
    else
        scenes.preventSceneLoading();
}

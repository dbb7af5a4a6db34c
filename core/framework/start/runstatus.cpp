#include "runstatus.h"

#include "app/player/format.h"
#include "app/session/session.h"
#include "app/start/config.h"
#include "framework/payment/paymentmanager.h"
#include "framework/scenes/scenesmanager.h"
#include "services/crashreporter.h"

#include <QMetaEnum>

using namespace Qt::StringLiterals;

static Json statusOfRun(const App &app)
{
    const auto &scenes = app.get<ScenesManager>();
    const auto &user = app.get<UserData>();
    QList<Json::Member> status;
    if (const auto *overlay = scenes.currentOverlay())
        status.emplaceBack("openOverlayScene", overlay->address());
    QStringList popups;
    for (const auto *scene : scenes.scenes()) {
        if (scene->kind() == Scene::Kind::Popup && !scene->isClosing())
            popups += scene->address();
    }
    if (!popups.isEmpty())
        status.emplaceBack("openPopupScenes", popups.join(u", "_s));
    const auto loginType = app.get<Session>().lastSession().lastLoginType;
    status += {{"loginType", QMetaEnum::fromType<LastSession::LoginType>().valueToKey(int(loginType))},
               {"casino", app.get<Config>().edition().name},
               {"level", QString::number(user.level())},
               {"chips", Format::toChipString(user.walletChips())},
               {"joker", Format::toChipString(user.walletJoker())},
               {"payment IsInitialized", app.get<PaymentManager>().catalogue().isInitialized()}};
    return Json::object(status);
}

RunStatus::RunStatus(App &app) : m_reporter(app.get<CrashReporter>())
{
    m_reporter.setStatus([&app] { return statusOfRun(app); });
}

RunStatus::~RunStatus()
{
    m_reporter.setStatus({});
}

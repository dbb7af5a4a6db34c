#include "pavexsignin.h"

#include "app/session/accounts.h"
#include "app/start/config.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/stage.h"
#include "services/frameworkmanager.h"

#include <QHostAddress>
#include <QQuickWindow>
#include <QUrlQuery>
#include <QUuid>

using namespace Qt::StringLiterals;

static const auto partnerScene = u"login/pavexloginbgscene"_s;

PavexSignIn::PavexSignIn(App &app) : m_app(app)
{
    app.get<Accounts>().setPartnerSignIn([this] { return signIn(); });
}

std::optional<SignInProvider::Result> PavexSignIn::answerIn(const QUrl &target, const QUrl &redirect,
                                                            const QString &state)
{
    if (target.adjusted(QUrl::RemoveQuery | QUrl::RemoveFragment) != redirect)
        return {};
    const QUrlQuery answer(target.hasFragment() ? target.fragment(QUrl::FullyEncoded)
                                                : target.query(QUrl::FullyEncoded));
    const auto value = [&](const QString &name) { return answer.queryItemValue(name, QUrl::FullyDecoded); };
    if (state.isEmpty() || value(u"state"_s) != state)
        return SignInProvider::Result{.error = u"The answer belongs to another attempt"_s};
    if (const auto error = value(u"error"_s); !error.isEmpty())
        return SignInProvider::Result{.error = error};
    if (const auto token = value(u"access_token"_s); !token.isEmpty())
        return SignInProvider::Result{.data = {{u"token"_s, token}}};
    return SignInProvider::Result{.error = u"The answer has no token"_s};
}

bool PavexSignIn::mayGoTo(const QUrl &target)
{
    const auto answer = answerIn(target, QUrl(m_app.get<FrameworkManager>().settings().pavexRedirectUrl), m_state);
    if (answer && !std::exchange(m_state, {}).isEmpty()) {
        m_result = *answer;
        m_app.get<ScenesManager>().closeScene(partnerScene);
    }
    return !answer;
}

QCoro::Task<SignInProvider::Result> PavexSignIn::signIn()
{
    m_state = QUuid::createUuid().toString(QUuid::Id128);
    // A start that leads right here may be quicker than its window, whose graphics the page shares.
    if (auto *window = m_app.get<Stage>().item()->window(); window && !window->isSceneGraphInitialized())
        co_await m_app.scope().signal(window, &QQuickWindow::sceneGraphInitialized);
    m_address = pageOfAttempt();
    Q_EMIT changed();
    co_await m_app.get<ScenesManager>().ask(partnerScene);
    m_state.clear();
    m_address.clear();
    Q_EMIT changed();
    co_return std::exchange(m_result, {});
}

QUrl PavexSignIn::pageOfAttempt() const
{
    const auto &settings = m_app.get<FrameworkManager>().settings();
    QUrl page(settings.pavexEndpointUrl);
    // A backend on this device plays the partner too.
    if (const QUrl backend(m_app.get<Config>().apiUrl()); QHostAddress(backend.host()).isLoopback())
        page = backend.resolved(QUrl(page.path()));
    page.setQuery({{u"response_type"_s, u"token"_s},
                   {u"client_id"_s, settings.pavexClientId},
                   {u"redirect_uri"_s, settings.pavexRedirectUrl},
                   {u"state"_s, m_state}});
    return page;
}

#include "gamepage.h"

#include "foundation/log.h"
#include "framework/scenes/stage.h"
#include "pagehouse.h"

#include <QQuickWindow>

using namespace Qt::StringLiterals;

Q_GLOBAL_STATIC(QUrl, pageStandIn)

GamePage::GamePage(App &app) : m_app(app), m_possible(!standIn().isEmpty() || canHousePages()) { }

void GamePage::setStandIn(const QUrl &view)
{
    *pageStandIn = view;
}

QUrl GamePage::standIn()
{
    return *pageStandIn;
}

bool GamePage::admitView()
{
    return m_possible && standIn().isEmpty() && shareGraphics(*m_app.get<Stage>().item()->window());
}

void GamePage::prepare()
{
    m_possible = m_possible && (!standIn().isEmpty() || admitView());
    if (!m_possible || std::exchange(m_wanted, true))
        return;
    ++m_number;
    Q_EMIT changed();
}

QCoro::Task<bool> GamePage::open(Scope &scope, QUrl address)
{
    // A start that leads right into a game may be quicker than its window, whose graphics the page shares.
    if (auto *window = m_possible ? m_app.get<Stage>().item()->window() : nullptr;
        window && !window->isSceneGraphInitialized())
        co_await scope.signal(window, &QQuickWindow::sceneGraphInitialized);
    if (!m_address.isEmpty())
        close();
    prepare();
    if (!m_wanted)
        co_return false;
    const Later<bool> loaded(scope);
    m_loaded = loaded;
    m_lost = false;
    m_address = std::move(address);
    Q_EMIT changed();
    co_return co_await loaded;
}

void GamePage::close()
{
    m_loaded.reset();
    m_address.clear();
    if (std::exchange(m_wanted, false))
        Q_EMIT changed();
}

void GamePage::finishLoading(int number, bool succeeded)
{
    if (number != m_number || !m_loaded || m_loaded->isSet())
        return;
    if (!succeeded)
        Log::error(u"The page '%1' can't be shown"_s.arg(m_address.toString(QUrl::RemoveQuery)), "webview");
    m_loaded->set(succeeded);
}

void GamePage::giveUp()
{
    Log::error(u"The web engine can't be loaded"_s, "webview");
    m_possible = false;
    finishLoading(m_number, false);
}

void GamePage::lose(int number)
{
    if (number != m_number || !m_wanted)
        return;
    Log::error(u"The process of '%1' has ended"_s.arg(m_address.toString(QUrl::RemoveQuery)), "webview");
    m_lost = true;
    if (m_address.isEmpty())
        close();
    finishLoading(number, false);
    Q_EMIT lost();
}

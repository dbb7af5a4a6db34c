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
    if (!prepareGraphics())
        return false;
    registerWebEngine();
    return true;
}

bool GamePage::prepareGraphics()
{
    if (!m_possible || !standIn().isEmpty())
        return false;
    auto *window = m_app.get<Stage>().item()->window();
    window->installEventFilter(this); // does nothing when it is installed already
    return shareGraphics(*window);
}

bool GamePage::eventFilter(QObject *window, QEvent *event)
{
    const auto *key = event->type() == QEvent::KeyPress ? static_cast<QKeyEvent *>(event) : nullptr;
    if (!key || (key->key() != Qt::Key_Back && key->key() != Qt::Key_Escape))
        return false;
    for (auto *item = static_cast<QQuickWindow *>(window)->activeFocusItem(); item; item = item->parentItem()) {
        if (item->inherits("QQuickWebEngineView"))
            item->setFocus(false); // gives the keys back to its screen, beginning with this one
    }
    return false;
}

void GamePage::prepare()
{
    m_possible = m_possible && (!standIn().isEmpty() || admitView());
    if (!m_possible || std::exchange(m_wanted, true))
        return;
    ++m_number;
    Q_EMIT changed();
}

QCoro::Task<bool> GamePage::admitEngine(Scope &scope)
{
    // When the client starts right into a game, the window may not be ready to draw yet.
    if (auto *window = m_possible ? m_app.get<Stage>().item()->window() : nullptr;
        window && !window->isSceneGraphInitialized())
        co_await scope.signal(window, &QQuickWindow::sceneGraphInitialized);
    co_return prepareGraphics();
}

QCoro::Task<bool> GamePage::open(Scope &scope, QUrl address)
{
    co_await admitEngine(scope);
    if (!m_address.isEmpty())
        close();
    prepare();
    if (!m_wanted)
        co_return false;
    const Later<bool> loaded(scope);
    m_loaded = loaded;
    m_lost = m_broken = false;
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
    if (number != m_number || !m_loaded || m_lost)
        return;
    if (!succeeded)
        Log::error(u"The page '%1' can't be shown"_s.arg(m_address.toString(QUrl::RemoveQuery)), "webview");
    if (!m_loaded->isSet())
        return m_loaded->set(succeeded);
    if (succeeded)
        return;
    m_lost = m_broken = true;
    Q_EMIT lost();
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
    if (m_loaded && !m_loaded->isSet())
        finishLoading(number, false);
    m_lost = true;
    if (m_address.isEmpty())
        close();
    Q_EMIT lost();
}

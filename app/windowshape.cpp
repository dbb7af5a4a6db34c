#include "windowshape.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr double narrowest = 1.5;
static constexpr double widest = 7.0 / 3;

WindowShape::WindowShape(QWindow &window) : m_window(window)
{
    m_rest.setSingleShot(true);
    m_rest.setInterval(500ms);
    connect(&m_rest, &QTimer::timeout, this, &WindowShape::correct);
    connect(&window, &QWindow::widthChanged, &m_rest, qOverload<>(&QTimer::start));
    connect(&window, &QWindow::heightChanged, &m_rest, qOverload<>(&QTimer::start));
    correct();
}

QSize WindowShape::nearestValid(QSize size, QSize before)
{
    const auto aspect = double(size.width()) / qMax(size.height(), 1);
    const auto valid = qBound(narrowest, aspect, widest);
    if (valid == aspect)
        return size;
    return size.width() != before.width() ? QSize(size.width(), int(size.width() / valid))
                                          : QSize(int(size.height() * valid), size.height());
}

void WindowShape::correct()
{
    const auto size = m_window.size();
    if (size == m_accepted)
        return;
    m_accepted = nearestValid(size, m_accepted);
    if (m_accepted == size || m_window.windowStates() & (Qt::WindowFullScreen | Qt::WindowMaximized))
        return;
    Log::print(u"Invalid device resolution detected. Setting to nearest valid resolution.."_s);
    m_window.resize(m_accepted);
}

#include "loadgate.h"

#include "ui/motion/spritesheet.h"
#include "ui/painted/skinableimage.h"

using namespace std::chrono_literals;

static bool showsAllPictures(const QQuickItem &item)
{
    if (!item.isVisible())
        return true;
    const auto *image = qobject_cast<const SkinableImage *>(&item);
    const auto *sheet = qobject_cast<const SpriteSheetAnimator *>(&item);
    if ((image && image->isLoading()) || (sheet && sheet->isLoading()))
        return false;
    return std::ranges::all_of(item.childItems(), [](const QQuickItem *child) { return showsAllPictures(*child); });
}

LoadGate::LoadGate(QObject *view) : QObject(view)
{
    m_waiting.start();
    connect(&m_clock, &QTimer::timeout, this, &LoadGate::check);
    m_clock.start(16ms);
}

/// Looks anew each time, for views come and go while others load.
void LoadGate::check()
{
    const auto *view = qobject_cast<const QQuickItem *>(parent());
    if (view && !showsAllPictures(*view) && !m_waiting.hasExpired(m_timeLimit))
        return;
    m_clock.stop();
    m_open = true;
    Q_EMIT opened();
}

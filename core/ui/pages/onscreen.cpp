#include "onscreen.h"

#include <QQuickWindow>

int OnScreen::countCornersVisible(const QQuickItem *item)
{
    if (!item || !item->window())
        return 0;
    // scaled stages miss whole pixels by a hair
    const auto screen = QRectF({}, item->window()->size()).adjusted(-.5, -.5, .5, .5);
    const QRectF area({}, item->size());
    const std::array corners{area.topLeft(), area.topRight(), area.bottomLeft(), area.bottomRight()};
    return int(
        std::ranges::count_if(corners, [&](QPointF corner) { return screen.contains(item->mapToScene(corner)); }));
}

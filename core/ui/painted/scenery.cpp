#include "scenery.h"

#include "assets/paint/scenery.h"
#include "assets/skin/skin.h"

using namespace Qt::StringLiterals;

void Scenery::paint()
{
    if (width() <= 0 || height() <= 0)
        return;
    static constexpr std::array painters
        = {Paint::room, Paint::outdoors, Paint::topBar, Paint::bottomBar, Paint::popupTop};
    const auto &skin = SkinManager::skin();
    const auto world = skin.value("world").toText() == "riviera"_L1 ? Paint::World::Riviera : Paint::World::Night;
    const auto paint = [painter = painters[m_view], world, size = size(), density = density()] {
        return painter(world, size, density);
    };
    const auto key = u"scenery|%1|%2|%3x%4|%5"_s.arg(skin.name()).arg(m_view).arg(width()).arg(height()).arg(density());
    request({.key = key, .paint = paint, .costly = m_view <= Outdoors}, [this](const QImage &image) { show(image); });
}

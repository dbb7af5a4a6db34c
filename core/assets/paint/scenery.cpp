/*
 * Hands each request to the painters of the chosen world. The tests ask only for Night, so another
 * value added to World would get the coast until it has a branch of its own.
 */
#include "scenery.h"

#include "night.h"
#include "riviera.h"

QImage Paint::room(World world, QSizeF size, qreal density)
{
    return world == World::Night ? Night::room(size, density) : Riviera::room(size, density);
}

QImage Paint::outdoors(World world, QSizeF size, qreal density)
{
    return world == World::Night ? Night::outdoors(size, density) : Riviera::outdoors(size, density);
}

QImage Paint::topBar(World world, QSizeF size, qreal density)
{
    return world == World::Night ? Night::topBar(size, density) : Riviera::topBar(size, density);
}

QImage Paint::bottomBar(World world, QSizeF size, qreal density)
{
    return world == World::Night ? Night::bottomBar(size, density) : Riviera::bottomBar(size, density);
}

// The night gives a null image, which has no size.
QImage Paint::popupTop(World world, QSizeF size, qreal density)
{
    return world == World::Night ? QImage() : Riviera::awning(size, density);
}

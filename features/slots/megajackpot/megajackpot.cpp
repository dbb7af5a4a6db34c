#include "megajackpot.h"

#include "framework/games/clusters.h"

void MegaJackpot::openMainScene(const QStringList &)
{
    app().get<Clusters>().showCategory(name());
}

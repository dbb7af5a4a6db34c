#include "linereturned.h"

#include "app/push/casinosocket.h"

void onLineReturned(App &app, BaseFeature *feature, std::function<void()> ask)
{
    QObject::connect(&app.get<CasinoSocket>(), &CasinoSocket::socketConnected, feature,
                     [feature, ask = std::move(ask), isFirst = true]() mutable {
                         if (!std::exchange(isFirst, false) && feature->isActive())
                             ask();
                     });
}

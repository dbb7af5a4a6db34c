#include "linereturned.h"

#include "app/push/casinosocket.h"

void onLineReturned(App &app, BaseFeature *feature, std::function<void()> ask)
{
    QObject::connect(&app.get<CasinoSocket>(), &CasinoSocket::returned, feature, [feature, ask = std::move(ask)] {
        if (feature->isActive())
            ask();
    });
}

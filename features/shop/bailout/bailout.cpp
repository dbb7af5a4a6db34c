#include "bailout.h"

#include "framework/scenes/shopscenes.h"

using namespace Qt::StringLiterals;

Bailout::Bailout(App &app) : BaseFeature(app, u"bailout"_s) { }

void Bailout::showJokers()
{
    app().get<ShopScenes>().showShop(u"joker"_s);
}

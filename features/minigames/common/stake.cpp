#include "stake.h"

#include "app/player/userdata.h"
#include "framework/scenes/confirmation.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/shopscenes.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;

QCoro::Task<bool> Stake::canPay(App &app, qint64 chips)
{
    if (app.get<UserData>().walletChips() >= chips)
        co_return true;
    const auto &texts = app.get<LocalizationManager>();
    const auto &shop = app.get<ShopScenes>();
    Confirmation::Layout layout{.icon = u"icons/chips"_s, .headline = texts.translated(u"minigames.few_chips"_s)};
    if (shop.isOpen()) {
        layout.description = texts.translated(u"minigames.need_chips"_s);
        layout.customButton = texts.translated(u"confirmation.to_shop"_s);
    }
    if (co_await Confirmation::ask(app, layout) == Confirmation::Button::Custom && shop.isOpen()) {
        shop.showShopInBetween(u"chips"_s);
        app.get<ScenesManager>().closeAllPopupScenes(); // they would hide the shop
    }
    co_return false;
}

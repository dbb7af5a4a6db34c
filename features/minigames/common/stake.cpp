#include "stake.h"

#include "app/player/userdata.h"
#include "framework/scenes/confirmation.h"
#include "framework/scenes/shopscenes.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;

const QString Stake::noAnswer = u"minigames.no_answer"_s;

bool Stake::isLost(const Reply &reply)
{
    const auto &error = reply.error;
    return error && (error.httpStatus < 200 || error.httpStatus > 299 || error.code == error.httpStatus);
}

Outcome Stake::outcomeOf(const Reply &reply)
{
    return isLost(reply) ? Outcome::failed(noAnswer) : Outcome(reply);
}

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
    if (co_await Confirmation::ask(app, layout) == Confirmation::Button::Custom)
        shop.showShop(u"chips"_s);
    co_return false;
}

#include "confirmation.h"

#include "app/player/userdata.h"
#include "framework/texts/localization.h"
#include "scenesmanager.h"
#include "shopscenes.h"

#include <QCoreApplication>

using namespace Qt::StringLiterals;

namespace Confirmation {

static const auto confirmationAddress = u"confirmation/confirmation"_s;

QCoro::Task<Button> ask(App &app, Layout layout)
{
    if (layout.confirmButton.isEmpty() && layout.cancelButton.isEmpty() && layout.customButton.isEmpty())
        layout.customButton = app.get<LocalizationManager>().translated(u"div.ok"_s);
    const QVariantMap texts{{u"icon"_s, layout.icon},
                            {u"headline"_s, layout.headline},
                            {u"description"_s, layout.description},
                            {u"confirm"_s, layout.confirmButton},
                            {u"cancel"_s, layout.cancelButton},
                            {u"custom"_s, layout.customButton},
                            {u"jokers"_s, layout.jokers},
                            {u"cancelLoses"_s, layout.cancelLoses}};
    const auto answer = co_await app.get<ScenesManager>().ask(confirmationAddress, {{u"layout"_s, texts}});
    co_return Button(answer.toInt());
}

QCoro::Task<bool> askToLeave(App &app)
{
    const auto &texts = app.get<LocalizationManager>();
    const auto answer = co_await ask(app,
                                     {.headline = texts.translated(u"confirmation.leave_question"_s),
                                      .confirmButton = texts.translated(u"confirmation.leave"_s),
                                      .cancelButton = texts.translated(u"confirmation.stay"_s)});
    if (answer == Button::Confirm)
        QCoreApplication::quit();
    co_return answer != Button::Confirm;
}

QCoro::Task<> offerJokers(App &app)
{
    const auto &texts = app.get<LocalizationManager>();
    const auto &shop = app.get<ShopScenes>();
    Layout layout{.icon = u"confirmation/joker-cards"_s, .headline = texts.translated(u"confirmation.out_jokers"_s)};
    if (shop.isOpen()) {
        layout.description = texts.translated(u"confirmation.need_jokers"_s);
        layout.customButton = texts.translated(u"confirmation.to_shop"_s);
    }
    if (co_await ask(app, layout) != Button::Custom || !shop.isOpen())
        co_return;
    shop.showShopInBetween(u"joker"_s);
    app.get<ScenesManager>().closeAllPopupScenes(); // they would hide the shop
}

QCoro::Task<bool> askForJokers(App &app, int cost)
{
    const auto &texts = app.get<LocalizationManager>();
    const auto answer = co_await ask(app,
                                     {.icon = u"confirmation/joker-upgrade"_s,
                                      .headline = texts.translated(u"confirmation.unlock"_s),
                                      .confirmButton = QString::number(cost),
                                      .cancelButton = texts.translated(u"div.no_button"_s),
                                      .jokers = cost});
    if (answer != Button::Confirm)
        co_return false;
    if (app.get<UserData>().walletJoker() >= cost)
        co_return true;
    co_await offerJokers(app);
    co_return false;
}

} // namespace Confirmation

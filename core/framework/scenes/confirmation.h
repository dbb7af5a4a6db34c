#pragma once

#include "app/app.h"

/// Asks the player to confirm something: a picture, a headline, a line of text and up to three buttons.
namespace Confirmation {

enum class Button { None, Confirm, Cancel, Custom };

/// Texts as the player reads them; what is empty isn't there.
struct Layout {
    QString icon; // address of a picture
    QString headline;
    QString description;
    QString confirmButton;
    QString cancelButton;
    QString customButton;
    qint64 jokers = 0; // what confirming costs
    bool cancelLoses = false; // something: that button is marked, and the back key leaves it alone
};

/// Without any button in the layout there is one that says OK. None: the popup was closed in another way.
QCoro::Task<Button> ask(App &app, Layout layout);

/// For the back key, where there is nothing to go back to: ends the client, or is true when the player stays.
QCoro::Task<bool> askToLeave(App &app);

/// Tells the player that there are too few jokers, and leads to the shop.
QCoro::Task<> offerJokers(App &app);

/// True when the player wants to pay that many jokers and has them. Who has too few is told so, and led to the shop.
QCoro::Task<bool> askForJokers(App &app, int cost);

} // namespace Confirmation

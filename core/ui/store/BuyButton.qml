import QtQuick
import Casino.Ui

/// Shows the store's price, and buys at a tap. See docs/selling.md.
DefaultButton {
    id: button

    property alias tier: checkout.tier
    /// A product of the store, in the place of the tier.
    property alias productId: checkout.productId
    property alias itemSlug: checkout.itemSlug
    property alias cartId: checkout.cartId
    /// The product that is bought; the tier then tells the price of a month.
    property alias subscriptionId: checkout.subscriptionId
    property alias showSummary: checkout.showSummary
    /// False for a feature that asks the backend for a cart first: the button only shows the price.
    property bool buysOnClick: true
    /// False: it is given a text of its own.
    property bool showsPrice: true
    /// Empty until the store has told it.
    readonly property string price: checkout.text
    /// What the button says unless it is given a text.
    readonly property string priceText: price === "" ? Tr.text("purchase.buy")
        : subscriptionId ? Tr.text("subscription.price_per_month", {amount: price})
        : price

    /// This button's goods are booked: `onBought: rewards => RewardFlights.send(rewards, this)`
    signal bought(var rewards)
    /// With a PurchaseOutcome.
    signal finished(int outcome)

    /// What a tap does, for a screen that has something to ask before.
    function purchase() {
        checkout.buy();
    }

    kind: DefaultButton.Price
    // So wide that a price changes nothing when it comes.
    width: Math.max(implicitWidth, height * (subscriptionId ? 4.6 : 3))
    text: priceText
    waiting: showsPrice && checkout.waiting
    busy: acting || checkout.busy
    // The button stays down from the tap to the end of the purchase.
    onBusyChanged: pressed = busy
    onPressedChanged: pressed = pressed || busy
    onClicked: {
        if (buysOnClick)
            checkout.buy();
    }

    Checkout {
        id: checkout
        showSummary: subscriptionId === ""
        onBought: rewards => button.bought(rewards)
        onFinished: outcome => button.finished(outcome)
    }
}

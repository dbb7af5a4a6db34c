import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// What is sold for jokers.
Card {
    id: card

    property string picture
    property string amount
    property string text
    property string price

    signal wanted

    width: 196
    height: 292

    Glow { anchors.horizontalCenter: parent.horizontalCenter; y: -8; width: 200; height: 170; color: Theme.color.art; opacity: 0.6 }
    SkinableImage { anchors.horizontalCenter: parent.horizontalCenter; y: 14; width: 116; height: 116; address: card.picture }
    Amount {
        x: 10
        y: 134
        width: parent.width - 20
        text: card.amount
        font.pixelSize: Theme.size.popup
        horizontalAlignment: Text.AlignHCenter
    }
    Label {
        x: 12
        y: 172
        width: parent.width - 24
        text: card.text
        color: Ink.soft
        font.pixelSize: Theme.size.small
        horizontalAlignment: Text.AlignHCenter
    }
    DefaultButton {
        x: 14
        y: parent.height - height - 14
        width: parent.width - 28
        height: Theme.measure.button
        kind: DefaultButton.Price
        icon: "icons/joker"
        text: card.price
        name: card.amount + " " + card.text + ", " + Tr.text("dbc_default.for_jokers", {amount: card.price})
        follows: DailyBonusCalendar.trading
        onClicked: card.wanted()
    }
}

import QtQuick
import Casino.FlashWin
import Casino.Ui

/// How long, and what it costs.
Plate {
    id: offer

    property int seconds
    property int jokers

    signal clicked

    look: "card"
    height: 126

    Headline {
        y: 10
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        text: Format.readable(offer.seconds, 1)
    }
    DefaultButton {
        x: 10
        y: parent.height - height - 10
        width: parent.width - 2 * x
        kind: DefaultButton.Price
        icon: "icons/joker"
        text: offer.jokers || ""
        waiting: offer.jokers === 0
        disabled: offer.jokers === 0
        follows: FlashWin.unlocking
        onClicked: offer.clicked()
    }
}

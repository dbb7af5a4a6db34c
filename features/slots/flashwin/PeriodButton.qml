import QtQuick
import Casino.FlashWin
import Casino.Ui

/// How long, and what it costs.
Plate {
    id: offer

    property int seconds
    property int jokers
    property string picture

    signal clicked

    look: "card"
    height: 196

    SkinableImage { x: (parent.width - width) / 2; y: 12; width: 76; height: 76; address: offer.picture }
    Headline {
        y: 92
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

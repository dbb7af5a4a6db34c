import QtQuick
import Casino.FlashWin
import Casino.Ui

/// How long, and what it costs.
Card {
    id: offer

    property int seconds
    property int jokers
    property string picture

    signal clicked

    Glow { anchors.centerIn: key; width: 190; height: width; color: Theme.color.art; opacity: 0.45 }
    SkinableImage {
        id: key
        x: (parent.width - width) / 2
        y: Math.max(2, (time.y - height) / 2)
        width: Math.min(96, time.y - 8)
        height: width
        address: offer.picture
    }
    Headline {
        id: time
        y: price.y - height - 6
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        text: Format.readable(offer.seconds, 2)
        color: Ink.value
        font.pixelSize: Theme.size.popup
    }
    DefaultButton {
        id: price
        x: 12
        y: parent.height - height - 12
        width: parent.width - 2 * x
        kind: DefaultButton.Price
        icon: "icons/joker"
        text: offer.jokers
        follows: FlashWin.unlocking
        onClicked: offer.clicked()
    }
}

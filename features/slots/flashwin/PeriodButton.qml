import QtQuick
import Casino.FlashWin
import Casino.Ui

/// How long, and what it costs.
Column {
    id: offer

    property int seconds
    property int jokers

    signal clicked

    spacing: Theme.space.line

    Headline {
        anchors.horizontalCenter: parent.horizontalCenter
        text: Format.readable(offer.seconds, 1)
    }
    DefaultButton {
        width: 190
        kind: DefaultButton.Price
        icon: "icons/joker"
        text: offer.jokers
        follows: FlashWin.unlocking
        onClicked: offer.clicked()
    }
}

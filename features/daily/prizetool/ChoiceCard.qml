import QtQuick
import Casino.Ui

/// One of the two things that a winner can choose.
Card {
    id: card

    property string picture
    property string title
    property string text
    default property alias button: place.data

    width: 500
    height: 520

    Glow { x: 20; y: -10; width: 460; height: 360; color: card.best ? Theme.color.glowValue : Theme.color.art; opacity: 0.8 }
    SkinableImage { x: 120; y: 34; width: 260; height: 260; address: card.picture }
    Headline {
        x: 24
        y: 306
        width: 452
        height: 76
        text: card.title
        color: Ink.value
        font.pixelSize: Theme.size.big
        fontSizeMode: Text.Fit
        minimumPixelSize: Theme.size.title
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }
    Label {
        x: 24
        y: 382
        width: 452
        height: 40
        text: card.text
        color: Ink.soft
        horizontalAlignment: Text.AlignHCenter
    }
    Item { id: place; x: 60; y: 428; width: 380; height: 72 }
}

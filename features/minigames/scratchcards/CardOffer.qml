import QtQuick
import Casino.ScratchCards
import Casino.Ui

/// A card that is for sale, with what it can win.
Panel {
    id: offer

    required property scratchCardOption record
    property string kind: "chips"
    default property alias wins: wins.data
    property alias price: price

    width: 290
    height: 470

    Glow { x: -10; y: 0; width: 310; height: 270; opacity: 0.5 }
    SkinableImage { anchors.horizontalCenter: parent.horizontalCenter; y: 6; address: "threeluckysymbols/small " + offer.kind }
    Column {
        id: wins
        x: 16
        y: 270
        width: parent.width - 32
        spacing: 2
    }
    DefaultButton {
        id: price
        x: 16
        y: parent.height - height - 16
        width: parent.width - 32
        height: Theme.measure.big
        kind: DefaultButton.Price
        follows: ThreeLuckySymbols.buying
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.ScratchCards
import Casino.Ui

/// Cards for jokers.
FeatureScene {
    id: scene

    title: Tr.text("threeluckysymbols.shop")
    backdrop: "threeluckysymbols/meadow"
    Component.onCompleted: ThreeLuckySymbols.loadSale()

    Connections {
        target: ThreeLuckySymbols.buying

        function onSucceeded() { scene.closeScene(); }
    }
    LoadingView {
        anchors.fill: parent
        loading: ThreeLuckySymbols.sale
        overArt: true
        rows: false
        empty { icon: "threeluckysymbols/small chips"; title: Tr.text("threeluckysymbols.nothing") }

        ListView {
            id: list
            width: Math.min(parent.width, contentWidth)
            height: 470
            anchors.centerIn: parent
            orientation: ListView.Horizontal
            spacing: Theme.space.group
            interactive: contentWidth > width + 1
            model: RecordModel { records: ThreeLuckySymbols.saleOptions; key: "id" }
            delegate: CardOffer {
                id: card

                required property int index

                kind: ["chips", "joker", "deluxe"][index % 3]
                price.icon: "icons/joker"
                price.text: record.price
                price.onClicked: ThreeLuckySymbols.buy(record.id)

                Label { width: parent.width; text: Tr.text("threeluckysymbols.up_to"); color: Ink.soft; horizontalAlignment: Text.AlignHCenter }
                Amount { width: parent.width; text: card.record.maxChipsText; font.pixelSize: 46; horizontalAlignment: Text.AlignHCenter }
            }
        }
    }
}

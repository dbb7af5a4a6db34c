pragma ComponentBehavior: Bound

import QtQuick
import Casino.ScratchCards
import Casino.Ui

/// The black cards, for chips.
FeatureScene {
    id: scene

    title: Tr.text("threeluckysymbolsdeluxe.shop")
    backdrop: "threeluckysymbols/meadow"
    Component.onCompleted: ThreeLuckySymbols.loadDeluxe()

    Connections {
        target: ThreeLuckySymbols.buying

        function onSucceeded() { scene.closeScene(); }
    }
    LoadingView {
        anchors.fill: parent
        loading: ThreeLuckySymbols.deluxe
        overArt: true
        rows: false
        empty { icon: "threeluckysymbols/small deluxe"; title: Tr.text("threeluckysymbols.nothing") }

        ListView {
            width: Math.min(parent.width, contentWidth)
            height: 470
            anchors.centerIn: parent
            orientation: ListView.Horizontal
            spacing: Theme.space.group
            interactive: contentWidth > width + 1
            model: RecordModel { records: ThreeLuckySymbols.deluxeOptions; key: "id" }
            delegate: CardOffer {
                id: card

                width: 340
                kind: "deluxe"
                price.icon: "icons/chips"
                price.text: record.chipsPriceText
                price.onClicked: ThreeLuckySymbols.buyDeluxe(record.id)

                Amount { width: parent.width; text: Tr.text("threeluckysymbolsdeluxe.max_chips", {amount: card.record.maxChipsText}); font.pixelSize: 28; horizontalAlignment: Text.AlignHCenter }
                Amount { width: parent.width; visible: text !== ""; text: card.record.maxJokersText && Tr.text("threeluckysymbolsdeluxe.max_jokers", {amount: card.record.maxJokersText}); font.pixelSize: 28; horizontalAlignment: Text.AlignHCenter }
            }
        }
    }
}

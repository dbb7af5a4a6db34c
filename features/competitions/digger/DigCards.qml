pragma ComponentBehavior: Bound

import QtQuick
import Casino.Racing
import Casino.Ui

/// While no game runs, cards tell in turn what there is to do.
RacePage {
    id: page

    readonly property var cards: [
        {picture: "dinodigger/card spin", text: Tr.text("dinodigger.help_spin")},
        {picture: "dinodigger/card dig", text: Tr.text("dinodigger.help_dig")},
        {picture: "dinodigger/card scan", text: Tr.text("dinodigger.help_scan")},
        {picture: "dinodigger/card together", text: Tr.text("dinodigger.help_together")}
    ]
    property int current: 0

    title: Tr.text("dinodigger.inactive")

    Timer { interval: 5000; repeat: true; running: page.visible; onTriggered: page.current = (page.current + 1) % page.cards.length }
    Item {
        width: parent.width
        height: 290

        Repeater {
            model: page.cards

            Column {
                id: card

                required property var modelData
                required property int index

                width: parent?.width ?? 0
                spacing: Theme.space.tile
                opacity: index === page.current ? 1 : 0
                visible: opacity > 0

                Behavior on opacity { NumberAnimation { duration: 500 } }
                SkinableImage {
                    anchors.horizontalCenter: parent.horizontalCenter
                    width: 240
                    height: 176
                    address: card.modelData.picture
                }
                Paragraph { width: parent.width; text: card.modelData.text; horizontalAlignment: Text.AlignHCenter }
            }
        }
    }
    PageDots {
        anchors.horizontalCenter: parent.horizontalCenter
        count: page.cards.length
        current: page.current
        onChosen: wanted => page.current = wanted
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// What spins have found, in a row of wells. Extra ones wait behind their locks.
CardTable {
    id: scene

    readonly property cardStatus status: Symbols.status
    /// Five wells always stand there; further ones only once a card lands in them.
    readonly property int standard: Math.min(status.maxCollectableCards, Math.max(5, cards.length))
    readonly property int extra: 3
    readonly property bool unlocked: status.cardExtension.active
    /// More cards than there are wells join the row.
    readonly property int places: Math.max(standard + extra, cards.length)
    /// Found since the others were laid out: they join those once all lie open.
    readonly property int behind: shown && !offer.folded && !Symbols.collecting.busy ? status.foundCount - cards.length : 0

    /// While the extra wells are locked they stand small on a shelf below, and leave the table to the cards.
    readonly property bool roomy: !unlocked && standard === 5 && cards.length <= standard
    readonly property real room: Math.min(1208, row.parent.width)
    readonly property real step: Math.min(208, (room + 12) / standard)
    readonly property real shelf: (room - (status.cardExtension.exists ? 736 : 284)) / 2

    /// A tablet is too narrow for all of them side by side: there the extra ones have a row of their own.
    readonly property bool stacked: !roomy && places === standard + extra && standard * 148 - 8 <= room && places * 148 + 24 > room
    readonly property real second: (room - extra * 148 - (status.cardExtension.exists ? offer.width + 8 : -8)) / 2

    function placeOf(place: int): rect {
        if (stacked)
            return place < standard ? Qt.rect((room + 8) / 2 + (place - standard / 2) * 148, 0, 140, 191)
                : Qt.rect(second + (place - standard) * 148, 215, 140, 191);
        if (!roomy)
            return Qt.rect(place * 148 + (place >= standard ? 24 : 4), 56, 140, 191);
        return place < standard ? Qt.rect((room + 12) / 2 + (place - standard / 2) * step, 0, step - 12, (step - 12) * 1.362)
            : Qt.rect(shelf + (place - standard) * 98, 292, 88, 120);
    }

    title: Tr.text("symbols.found")
    cards: parameter.cards ? Symbols.cardsIn(parameter.cards) : []
    onCollectWanted: Symbols.collectCards()
    Component.onCompleted: start.start()

    Timer { id: start; interval: 200; onTriggered: scene.deal() }
    Timer { interval: 50; running: scene.behind > 0; onTriggered: scene.cards = Symbols.cardsOnTable(scene.cards) }
    onTaken: offer.folded = true

    Paragraph {
        visible: !scene.unlocked && scene.cards.length <= scene.status.maxCollectableCards // else there is room for more
        anchors.horizontalCenter: parent.horizontalCenter
        y: 16
        width: Math.min(implicitWidth, parent.width)
        text: Tr.text("symbols.tip", {amountMin: scene.status.maxCollectableCards, amountTotal: scene.status.maxCollectableCards})
        color: Theme.inkOn("on art").main
    }
    Flickable {
        id: row
        anchors.horizontalCenter: parent.horizontalCenter
        y: 62
        width: Math.min(parent.width, contentWidth)
        height: 416
        contentWidth: scene.roomy || scene.stacked ? scene.room : scene.places * 148 + 24
        flickableDirection: Flickable.HorizontalFlick
        boundsBehavior: Flickable.StopAtBounds

        Repeater {
            model: scene.places

            SkinableImage {
                id: well

                required property int index
                readonly property bool premium: index >= scene.standard && index < scene.standard + scene.extra
                readonly property rect place: scene.placeOf(index)

                x: place.x
                y: place.y
                width: place.width
                height: place.height
                address: premium ? "symbols/well extra" : "symbols/well"

                SequentialAnimation {
                    id: fold
                    PauseAnimation { duration: Math.max(0, well.index - scene.standard) * 150 }
                    NumberAnimation { target: well; property: "scale"; to: 0; duration: 350; easing.type: Easing.InBack }
                }
                Connections {
                    target: scene
                    enabled: well.premium
                    function onTaken() { fold.start(); }
                }

                SkinableImage {
                    visible: well.premium && !scene.unlocked && scene.cards.length <= well.index
                    anchors.centerIn: parent
                    width: well.width * 0.47
                    height: width
                    address: "icons/lock"
                }
            }
        }
        Rectangle {
            visible: !scene.roomy && !scene.stacked
            x: scene.standard * 148 + 7
            y: 58
            width: 2
            height: 187
            color: scene.colors.line
        }
        OfferSlotCard {
            id: offer
            visible: scene.status.cardExtension.exists
            x: scene.roomy ? scene.shelf + scene.extra * 98 + 6
                : scene.placeOf(scene.standard).x + (scene.stacked ? scene.extra * 148 + 8 : 0)
            y: scene.roomy ? 316 : scene.stacked ? 274 : 268
            width: Math.min(scene.extra * 148 - 8, scene.stacked ? scene.room - scene.extra * 148 - 8 : Infinity)
            hidden: folded

            property bool folded: false
        }
        Repeater {
            model: RecordModel { records: scene.cards }

            TableCard {
                readonly property rect place: scene.placeOf(index)

                table: scene
                x: place.x
                y: place.y
                width: place.width
                height: place.height
            }
        }
    }
}

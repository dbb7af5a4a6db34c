import QtQuick
import Casino.Cards
import Casino.Ui

/// The felt on which cards are turned over and taken into the album. Its heirs lay out their places.
FeatureScene {
    id: table

    property var cards: []
    /// All of them lie open.
    property bool shown: false
    property bool pileShown: true
    /// The backend didn't take them: they stay collectable, and the player can go on without them.
    property bool refused: false
    property bool collected: false
    readonly property var colors: AssetManager.palette("symbols")
    readonly property alias sounds: sounds

    /// The cards leave the pile.
    signal dealt
    /// The cards have been collected, and fly to where they are kept.
    signal taken
    signal collectWanted

    function keeperOf(card: collectionCard): Item {
        return card.goesToBook ? book : hat;
    }
    function deal() {
        sounds.playTrack("Cards Found");
        dealt();
        if (cards.length === 0)
            shown = true;
    }
    function cardShown(index: int) {
        if (index === cards.length - 1)
            shown = true;
    }

    backdrop: "symbols/felt"
    answer: button
    closable: refused || (shown && cards.length === 0)
    world: [
        // Spare cards feed the little slot.
        Item {
            id: hat
            x: 1130
            y: 566
            width: 110
            height: 110

            ProgressRing { anchors.fill: parent; progress: Symbols.status.quickWinProgress; thickness: 9 }
            SkinableImage { anchors.centerIn: parent; width: 74; height: 74; address: "symbols/hat" }
            Badge { x: 78; y: -2; text: Symbols.status.quickWinAmount + "x"; kind: Badge.Best }
        },
        SkinableImage {
            id: book

            property real open: 0

            x: 310
            y: 720 - 244 * open
            address: "symbols/open book"
            visible: open > 0
            transform: Scale { origin.x: 330; xScale: 0.35 + 0.65 * book.open }
        },
        DefaultButton {
            id: button
            x: 640 - width / 2
            y: 606
            width: Math.max(320, implicitWidth)
            hero: true
            hidden: !table.shown || table.collected || table.cards.length === 0
            text: Tr.text("symbols.collect")
            follows: Symbols.collecting
            onClicked: table.collectWanted()
        }
    ]

    Connections {
        target: Symbols.collecting
        enabled: table.shown

        function onSucceeded() {
            table.collected = true;
            sounds.playTrack("Card Fly");
            flight.start();
            table.taken();
        }
        function onFailed() { table.refused = true; }
    }
    SequentialAnimation {
        id: flight

        readonly property bool fillsBook: table.cards.some(card => card.goesToBook)

        NumberAnimation { target: book; property: "open"; to: flight.fillsBook ? 1 : 0; duration: 300; easing.type: Easing.OutBack }
        PauseAnimation { duration: 1000 }
        NumberAnimation { target: book; property: "open"; to: 0; duration: 350; easing.type: Easing.InQuad }
        PauseAnimation { duration: 200 }
        ScriptAction {
            script: {
                Symbols.explainBetterCards(table.cards);
                table.finishVisit();
            }
        }
    }
    Jukebox {
        id: sounds
        associatedFeature: Symbols.name

        Track { name: "Cards Found"; address: "symbols/sound/cards_found" }
        Track { name: "Card Reveal"; address: "symbols/sound/card_reveal" }
        Track { name: "Card Fly"; address: "symbols/sound/card_fly" }
    }
}

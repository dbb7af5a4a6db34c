import QtQuick
import Casino.Cards
import Casino.Ui

/// A card's place on the table. It comes from the pile with its back up, turns over, and flies to where it is kept.
Item {
    id: place

    required property collectionCard record
    required property int index
    property CardTable table

    /// From 1, on the pile, to 0, here.
    property real away: 1
    /// From 0, here, to 1, where it is kept.
    property real kept: 0
    // Points would leave garbage with each step of each card.
    property real pileX
    property real pileY
    property real homeX
    property real homeY
    property int turn: 0
    readonly property real pause: Math.min(0.2, 2 / table.cards.length) * 500
    /// Later ones don't wait for a whole row.
    readonly property bool late: table.shown

    function deal() {
        const pile = mapFromItem(table, table.width / 2 - width / 2, 360 - height / 2);
        pileX = pile.x;
        pileY = pile.y;
        turn = Math.round(Math.random() * 20 - 10);
        dealing.restart();
    }
    function collect() {
        const keeper = table.keeperOf(record);
        const home = mapFromItem(keeper, keeper.width / 2, keeper.height / 2);
        homeX = home.x;
        homeY = home.y;
        keeping.restart();
    }

    implicitWidth: 176 * 0.784
    implicitHeight: 240 * 0.784
    z: kept > 0 ? 2 : 1

    Connections {
        target: place.table
        function onDealt() { place.deal(); }
        function onTaken() { place.collect(); }
    }
    Component.onCompleted: if (table.shown) deal()

    SkinableImage {
        id: burst
        anchors.centerIn: card
        width: place.width * 1.7
        height: width
        address: "symbols/burst"
        scale: 0.3
        opacity: 0
    }
    CollectingCard {
        id: card
        record: place.record
        turned: 0
        width: place.width
        height: place.height
        x: place.pileX * place.away + (place.homeX - width / 2) * place.kept
        y: place.pileY * place.away + (place.homeY - height / 2) * place.kept
        rotation: place.turn * place.away
        visible: place.away < 1 || place.table.pileShown
    }

    SequentialAnimation {
        id: dealing

        PauseAnimation { duration: place.late ? 0 : Math.max(0, place.table.cards.length - 1 - place.index) * place.pause }
        NumberAnimation { target: place; property: "away"; to: 0; duration: 500; easing.type: Easing.InBack; easing.overshoot: 0.6 }
        PauseAnimation { duration: place.late ? 100 : 400 + 2 * Math.max(0, place.index) * place.pause }
        ScriptAction { script: place.table.sounds.playAsOneShot("Card Reveal") }
        ParallelAnimation {
            NumberAnimation { target: card; property: "turned"; to: 1; duration: 300; easing.type: Easing.InOutQuad }
            SequentialAnimation {
                NumberAnimation { target: card; property: "scale"; to: 1.14; duration: 150; easing.type: Easing.OutQuad }
                NumberAnimation { target: card; property: "scale"; to: 1; duration: 150; easing.type: Easing.InQuad }
            }
            NumberAnimation { target: burst; property: "scale"; from: 0.3; to: 1.15; duration: 420; easing.type: Easing.OutQuad }
            SequentialAnimation {
                NumberAnimation { target: burst; property: "opacity"; to: 1; duration: 120 }
                NumberAnimation { target: burst; property: "opacity"; to: 0; duration: 300 }
            }
        }
        ScriptAction { script: place.table.cardShown(place.index) }
    }
    SequentialAnimation {
        id: keeping

        PauseAnimation { duration: Math.max(0, Math.min(400, place.index * 40)) }
        ParallelAnimation {
            NumberAnimation { target: place; property: "kept"; to: 1; duration: 800; easing.type: Easing.InOutQuad }
            NumberAnimation {
                target: card
                property: "scale"
                to: place.record.goesToBook ? 0.3 : 0
                duration: 800
                easing.type: Easing.InQuad
            }
            NumberAnimation { target: card; property: "rotation"; to: place.record.goesToBook ? 0 : 90; duration: 800 }
        }
        PropertyAction { target: card; property: "opacity"; value: 0 }
    }
}

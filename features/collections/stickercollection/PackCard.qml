import QtQuick
import Casino.Stickers
import Casino.Ui

/// A sticker's place in the fan. It comes out of the pack with its back up, turns over, and bobs.
Item {
    id: place

    required property stickerObject record
    required property int index
    property var table
    property Item stage
    /// From 1, in the pack, to 0, here.
    property real away: 1
    /// From 0, here, to 1, below the screen.
    property real sunk: 0
    property real bob: 0
    property real swing: 0
    property point home
    property point below
    property int lean: Math.round(Math.random() * 9 - 5)
    readonly property bool legendary: record.isLegendary
    readonly property alias card: card

    function deal() {
        home = mapFromItem(stage, 640, 420);
        flight.restart();
    }
    function leave() {
        flight.stop();
        bobbing.stop();
        below = mapFromItem(stage, 640, 860);
        flyAway.start();
    }

    Connections {
        target: place.table

        function onCardDealt(which: int) { if (which === place.index) place.deal(); }
        function onCardSent(which: int) { if (which === place.index) place.leave(); }
        function onPlaceAsked(which: int) { if (which === place.index) place.table.starPlace = place.mapToItem(place.table, place.width / 2, 0); }
    }

    implicitWidth: Math.min(190, 1100 / Math.max(5, table.count))
    implicitHeight: implicitWidth * 262 / 190

    Glow {
        visible: place.legendary && card.faceUp && place.away === 0 && place.sunk === 0
        anchors.centerIn: card
        width: 420
        height: 460
        color: "#FFC24A"
    }
    Sticker {
        id: card
        width: place.width
        height: place.height
        record: place.record
        badges: true
        turn: 180 + place.flip + place.swing
        visible: place.away < 1 && place.sunk < 1
        x: (place.home.x - width / 2) * place.away + (place.below.x - width / 2) * place.sunk
        y: (place.home.y - height / 2) * place.away + (place.below.y - height / 2) * place.sunk - place.bob
        rotation: place.lean * place.away
        scale: (1 - 0.6 * place.away) * (1 - 0.9 * place.sunk) * (1 + bump)

        property real bump: 0
    }
    property real flip: 0

    SequentialAnimation {
        id: flight
        NumberAnimation { target: place; property: "away"; to: 0; duration: place.table.pace() / 2; easing.type: Easing.InOutQuad }
        ScriptAction {
            script: {
                place.table.sounds.playAsOneShot("Fly_" + (1 + Math.floor(Math.random() * 4)));
                if (place.legendary)
                    place.table.sounds.playTrack("Legendary");
            }
        }
        ParallelAnimation {
            NumberAnimation { target: place; property: "flip"; to: 180; duration: 300 }
            SequentialAnimation {
                NumberAnimation {
                    target: card
                    property: "bump"
                    to: place.legendary ? 0.5 : 0.1
                    duration: place.legendary ? 200 : 100
                    easing.type: Easing.OutCubic
                }
                NumberAnimation {
                    target: card
                    property: "bump"
                    to: 0
                    duration: place.legendary ? 200 : 100
                    easing.type: Easing.OutCubic
                }
            }
        }
        ScriptAction { script: if (!place.table.quick) bobbing.start() }
    }
    SequentialAnimation {
        id: bobbing
        loops: Animation.Infinite
        ParallelAnimation {
            SequentialAnimation {
                NumberAnimation { target: place; property: "bob"; to: 5; duration: 300; easing.type: Easing.InOutQuad }
                NumberAnimation { target: place; property: "bob"; to: 0; duration: 300; easing.type: Easing.InOutQuad }
            }
            NumberAnimation { target: place; property: "swing"; to: 5; duration: 600; easing.type: Easing.InOutQuad }
        }
        ParallelAnimation {
            SequentialAnimation {
                NumberAnimation { target: place; property: "bob"; to: 5; duration: 300; easing.type: Easing.InOutQuad }
                NumberAnimation { target: place; property: "bob"; to: 0; duration: 300; easing.type: Easing.InOutQuad }
            }
            NumberAnimation { target: place; property: "swing"; to: -5; duration: 600; easing.type: Easing.InOutQuad }
        }
    }
    SequentialAnimation {
        id: flyAway
        ScriptAction { script: place.table.sounds.playAsOneShot("Fly_" + (1 + Math.floor(Math.random() * 4))) }
        NumberAnimation { target: place; property: "sunk"; to: 1; duration: 200; easing.type: Easing.InBack }
    }
}

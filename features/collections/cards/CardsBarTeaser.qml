pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// The same in a bar, where small cards hop for each one that is found.
CardsTile {
    id: tile

    readonly property int found: Symbols.status.foundCount
    property int known: 0
    signal grown

    brief: Symbols.status.foundText
    picture: small ? "symbols/album" : "symbols/open album"
    onFoundChanged: {
        if (found > known)
            grown();
        known = found;
    }
    Component.onCompleted: known = found

    Row {
        visible: !tile.locked && !tile.small
        x: 12
        y: tile.height / 2 - 26
        spacing: -5

        Repeater {
            model: 3

            SkinableImage {
                id: card

                required property int index

                width: 17
                height: 24
                rotation: (index - 1) * 12
                address: "symbols/small card"

                SequentialAnimation {
                    id: hop
                    PauseAnimation { duration: card.index * 100 }
                    NumberAnimation { target: card; property: "y"; to: -5; duration: 200; easing.type: Easing.OutQuad }
                    NumberAnimation { target: card; property: "y"; to: 0; duration: 200; easing.type: Easing.InQuad }
                }
                Connections {
                    target: tile
                    function onGrown() { hop.restart(); }
                }
            }
        }
    }
}

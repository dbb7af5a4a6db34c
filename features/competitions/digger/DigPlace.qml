import QtQuick
import Casino.Digger
import Casino.Ui

/// One place of the field: a mound, or what lay below it.
TapPlate {
    id: place

    property digSpot tile
    property int stage: 1
    property bool chosen: false
    /// From 0 to 1, when its whole skeleton has been found.
    property real gleam: 0

    look: ""
    width: 78
    height: 67
    animate: tile.hidden
    clickSound: false

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text(
        tile.whole ? "dinodigger.whole_place" : tile.open ? "dinodigger.open_place" : "dinodigger.place",
        {column: tile.x, row: tile.y}
    )
    Accessible.onPressAction: place.click()

    Glow { visible: place.gleam > 0; anchors.centerIn: parent; width: 130; height: 116; color: Theme.color.glowValue; opacity: place.gleam }
    SkinableImage {
        visible: place.tile.open
        width: 78
        height: 67
        address: Digger.pictureOf(place.tile.bone) || "dinodigger/Images/empty"
    }
    SkinableImage {
        visible: !place.tile.open
        width: 78
        height: 67
        address: `dinodigger/mound ${place.stage} ${(place.tile.x * 5 + place.tile.y * 7) % 3}`
    }
    SkinableImage { visible: place.chosen; x: -2; y: -1; address: "dinodigger/chosen" }
    Tick { visible: place.tile.whole; x: 46; y: 35; width: 30; height: 30 }
}

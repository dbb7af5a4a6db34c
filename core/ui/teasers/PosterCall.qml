import QtQuick
import Casino.Ui

/// The right end of a poster: how long it lasts, and its button.
Column {
    id: call

    required property TeaserTile tile
    property bool offered: true
    readonly property real unit: tile.height / 184

    x: tile.width - width - 30 * unit
    y: (tile.height - height) / 2
    width: 236 * unit
    spacing: 14 * unit

    TimeLeft {
        // On a low poster nobody could read it.
        visible: call.tile.time !== "" && Theme.size.text * call.unit >= Theme.size.least
        width: parent.width
        height: 46 * call.unit
        size: Math.round(Theme.size.text * call.unit)
        text: Tr.text("div.ends_in", {time: call.tile.time})
    }
    // The whole poster takes the tap.
    DefaultButton {
        id: button
        visible: call.offered
        width: parent.width
        height: Theme.measure.big * call.unit
        kind: DefaultButton.Primary
        text: call.tile.callToAction
        interactable: false
        enabled: false
        pressed: call.tile.pressed
        Accessible.ignored: true

        PaintedLabel { button: button }
    }
}

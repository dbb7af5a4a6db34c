pragma ComponentBehavior: Bound

import QtQuick
import Casino.Achievements
import Casino.Ui

PopupScene {
    id: scene

    /// Their numbers, in the order of the taps.
    property var chosen: []

    title: Tr.text("achievements.filter")
    panelWidth: 480
    spacing: Theme.space.row
    Component.onCompleted: chosen = Achievements.hall.filters
    onClosing: Achievements.hall.filters = chosen

    Repeater {
        model: ["notstarted", "inprogress", "available", "unlocked"]

        SwapButton {
            id: button

            required property string modelData
            required property int index
            readonly property int count: Achievements.hall.counts[index]

            width: parent.width
            height: Theme.measure.row
            name: Tr.text("achievements.filter_" + modelData)
            active: scene.chosen.includes(index)
            activateOnClick: false
            disabled: count === 0 && !active
            onClicked: scene.chosen = active ? scene.chosen.filter(filter => filter !== index) : [...scene.chosen, index]

            Accessible.description: count

            Row {
                x: Theme.space.card
                height: parent.height
                spacing: Theme.space.tile
                opacity: button.disabled ? 0.5 : 1

                Headline { width: 56; anchors.verticalCenter: parent.verticalCenter; text: button.count; color: Ink.value }
                Label { width: 260; anchors.verticalCenter: parent.verticalCenter; text: button.name; font.pixelSize: Theme.size.tile }
            }
            Tick { visible: button.active; x: parent.width - 48; anchors.verticalCenter: parent.verticalCenter }
        }
    }
}

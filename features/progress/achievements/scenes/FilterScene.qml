pragma ComponentBehavior: Bound

import QtQuick
import Casino.Achievements
import Casino.Ui

PopupScene {
    id: scene

    /// Their numbers, in the order of the taps.
    property var chosen: []

    title: Tr.text("achievements.filter")
    panelWidth: 640
    Component.onCompleted: chosen = Achievements.hall.filters
    onClosing: Achievements.hall.filters = chosen

    Grid {
        columns: 2
        spacing: Theme.space.card

        Repeater {
            // Each shows a medal in its state.
            model: [{state: "notstarted", medal: "none 0", icon: "quiet/any"}, {state: "inprogress", medal: "bronze 1", icon: "images/icons/achievements/any"},
                {
                    state: "available",
                    medal: "silver 2",
                    icon: "images/icons/achievements/any"
                }, {state: "unlocked", medal: "gold 3", icon: "images/icons/achievements/any"}]

            SwapButton {
                id: button

                required property var modelData
                required property int index
                readonly property int count: Achievements.hall.counts[index]

                width: 288
                height: 212
                name: Tr.text("achievements.filter_" + modelData.state)
                active: scene.chosen.includes(index)
                activateOnClick: false
                disabled: count === 0 && !active
                onClicked: scene.chosen = active ? scene.chosen.filter(filter => filter !== index) : [...scene.chosen, index]

                Accessible.description: count

                Item {
                    anchors.fill: parent
                    opacity: button.disabled ? 0.72 : 1

                    SkinableImage {
                        id: medal
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: 10
                        width: 160
                        height: 144
                        address: "achievements/medal " + button.modelData.medal
                    }
                    SkinableImage { x: medal.x + 47; y: 46; width: 66; height: 66; address: "achievements/" + button.modelData.icon }
                    Badge {
                        x: medal.x + 108
                        y: 24
                        text: button.modelData.state === "available" && button.count > 0 ? "!" : ""
                        size: Theme.size.text
                    }
                    Row {
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: 162
                        spacing: Theme.space.row

                        Label {
                            width: Math.min(implicitWidth, 200)
                            anchors.verticalCenter: parent.verticalCenter
                            text: button.name
                            font.pixelSize: Theme.size.tile
                        }
                        Headline { anchors.verticalCenter: parent.verticalCenter; text: button.count; color: Ink.value }
                    }
                }
                Tick { visible: button.active; x: parent.width - width + 6; y: -6 }
            }
        }
    }
}

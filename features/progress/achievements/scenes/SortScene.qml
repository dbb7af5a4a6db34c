pragma ComponentBehavior: Bound

import QtQuick
import Casino.Achievements
import Casino.Ui

PopupScene {
    id: scene

    property int chosen: 0

    title: Tr.text("achievements.sort")
    panelWidth: 480
    spacing: Theme.space.row
    Component.onCompleted: chosen = Achievements.hall.sort
    onClosing: Achievements.hall.sort = chosen

    Repeater {
        model: ["default", "alphabet", "progress", "new"]

        SwapButton {
            id: button

            required property string modelData
            required property int index

            width: parent.width
            height: Theme.measure.row
            name: Tr.text("achievements.sort_" + modelData)
            active: scene.chosen === index
            activateOnClick: false
            onClicked: scene.chosen = index

            SkinableImage {
                x: Theme.space.card
                anchors.verticalCenter: parent.verticalCenter
                width: Theme.measure.rowPicture
                height: width
                address: "achievements/sort " + button.modelData
            }
            Label {
                x: 70
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width - x - 60
                text: button.name
                font.pixelSize: Theme.size.tile
            }
            Tick { visible: button.active; x: parent.width - 48; anchors.verticalCenter: parent.verticalCenter }
        }
    }
}

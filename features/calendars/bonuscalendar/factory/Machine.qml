pragma ComponentBehavior: Bound

import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// A machine of the factory, which grows with its level. Its upgrades are bought below it.
Item {
    id: machine

    /// "production", "storage" or "casino"
    required property string kind
    required property int type
    property int level: 0
    property string title
    property string line
    property real progress: -1
    default property alias works: works.data

    width: 360
    height: 500

    SkinableImage { y: 50; address: "dailybonuscalendar/factory/" + machine.kind }
    Item { id: works; y: 50; width: 360; height: 330 }
    Repeater {
        model: Math.min(3, machine.level)

        SkinableImage {
            id: part
            required property int index
            address: `dailybonuscalendar/factory/${machine.kind} ${part.index + 1}`

            ScaleAnimator on scale { from: 0.4; to: 1; duration: Theme.motion.popupIn; easing.type: Easing.OutBack }
        }
    }
    Plate {
        look: "pill plain"
        x: 10
        y: 384
        width: 340
        height: 58

        Label {
            x: 20
            width: parent.width - 40
            height: bar.visible ? 34 : parent.height
            text: machine.line
            font.pixelSize: Theme.size.tile
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
        ProgressBar {
            id: bar
            visible: machine.progress >= 0
            x: 24
            y: 36
            width: parent.width - 48
            height: 14
            moveSpeed: 0.3
            progress: machine.progress
        }
    }
    DefaultButton {
        x: 70
        y: 450
        width: 220
        height: Theme.measure.button
        text: Tr.text("dbc_default.upgrade")
        name: machine.title + ": " + text
        onClicked: DailyBonusCalendar.showTalentUpgrades(machine.type)
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// How full a bag is: four lights.
Rectangle {
    id: bar

    property int level: 0
    readonly property var colors: AssetManager.palette("zuduziraziv")

    implicitWidth: 46
    implicitHeight: 13
    radius: height / 2
    color: colors.night

    Row {
        anchors.centerIn: parent
        spacing: 2

        Repeater {
            model: 4

            Rectangle {
                required property int index
                width: (bar.width - 14) / 4
                height: bar.height - 6
                radius: 2.5
                color: index < bar.level ? Ink.value : bar.colors.off
            }
        }
    }
}

import QtQuick
import Casino.Ui

/// One of several things to choose from, with a tick on the chosen one.
TapPlate {
    id: row

    property string text
    property string picture
    property bool chosen
    property alias textSize: label.font.pixelSize

    look: chosen ? "own" : "row"
    holdThreshold: 0
    implicitWidth: 420
    implicitHeight: 72

    Accessible.role: Accessible.RadioButton
    Accessible.name: text
    Accessible.checked: chosen
    Accessible.onPressAction: row.click()

    SkinableImage {
        id: image
        address: row.picture
        x: Theme.space.inner
        anchors.verticalCenter: parent.verticalCenter
        width: row.height * 0.75
        height: width
    }
    Label {
        id: label
        x: image.x + image.width + Theme.space.inner
        width: tick.x - x - Theme.space.row
        anchors.verticalCenter: parent.verticalCenter
        text: row.text
        font.pixelSize: Theme.size.title
    }
    Tick {
        id: tick
        scale: row.chosen ? 1 : 0
        x: row.width - width - Theme.space.inner
        anchors.verticalCenter: parent.verticalCenter
        width: 36
        height: 36

        Behavior on scale { NumberAnimation { duration: Theme.motion.tab; easing.type: Easing.OutCubic } }
    }
}

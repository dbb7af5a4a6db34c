import QtQuick
import Casino.Profile
import Casino.Ui

/// The number beside that of a drum. A tap turns the drum to it, and on and on while it is held.
IconButton {
    id: button

    required property DateDrums drums
    required property int part
    required property string partName
    required property int by

    look: ""
    height: 70
    name: Tr.text(by > 0 ? "profile.step_up" : "profile.step_down", {part: partName})
    onTouched: forceActiveFocus() // what was being typed counts first
    onClicked: drums.step(part, by)
    onHoldDown: drums.hold(part, by)
    onReleased: drums.release()
    onCanceled: drums.release()

    Headline {
        width: button.width
        anchors.verticalCenter: parent.verticalCenter
        anchors.verticalCenterOffset: 9 * button.by
        text: button.drums.numbers[button.part][1 + button.by]
        color: Ink.quiet
        horizontalAlignment: Text.AlignHCenter
    }
    Glyph {
        name: "next"
        color: Ink.value
        anchors.horizontalCenter: parent.horizontalCenter
        y: button.by > 0 ? 6 : button.height - height - 6
        width: 20
        height: 20
        rotation: -90 * button.by
    }
}

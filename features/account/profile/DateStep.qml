import QtQuick
import Casino.Profile
import Casino.Ui

/// Turns a drum of the date picker by one, and on and on while it is held.
IconButton {
    id: button

    required property DateDrums drums
    required property int part
    required property string partName
    required property int by

    height: Theme.measure.button
    name: Tr.text(by > 0 ? "profile.step_up" : "profile.step_down", {part: partName})
    onTouched: forceActiveFocus() // what was being typed counts first
    onClicked: drums.step(part, by)
    onHoldDown: drums.hold(part, by)
    onReleased: drums.release()
    onCanceled: drums.release()

    Glyph { name: button.by > 0 ? "plus" : "minus"; color: Ink.main; anchors.centerIn: parent; width: 24; height: 24 }
}

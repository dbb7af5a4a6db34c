import QtQuick
import Casino.Profile
import Casino.Ui

/// A filter that is on or off.
TapPlate {
    id: toggle

    property string text
    property bool on

    holdThreshold: 0
    implicitWidth: label.x + label.implicitWidth + Theme.space.row
    implicitHeight: Theme.measure.touch

    Accessible.role: Accessible.CheckBox
    Accessible.name: text
    Accessible.checkable: true
    Accessible.checked: on
    Accessible.onPressAction: toggle.click()

    ChoiceMark { on: toggle.on; x: 4; anchors.verticalCenter: parent.verticalCenter }
    Label {
        id: label
        x: 44
        anchors.verticalCenter: parent.verticalCenter
        text: toggle.text
        color: toggle.on ? Ink.main : Ink.quiet
    }
}

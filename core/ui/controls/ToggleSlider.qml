import QtQuick
import Casino.Ui

/// An on/off switch.
TapPlate {
    id: toggle

    property bool isOn: false
    required property string name

    /// By the player's hand.
    signal toggled(bool on)

    look: isOn ? "switch on" : "switch"
    animate: false
    holdThreshold: 0
    implicitWidth: 70
    implicitHeight: 38
    onTapped: {
        isOn = !isOn;
        toggled(isOn);
    }

    Accessible.role: Accessible.CheckBox
    Accessible.name: name
    Accessible.checkable: true
    Accessible.checked: isOn
    Accessible.onPressAction: toggle.click()

    Plate {
        look: toggle.isOn ? "knob" : "knob off"
        width: 32
        height: 32
        x: toggle.isOn ? toggle.width - width - 3 : 3
        y: 2

        Behavior on x {
            NumberAnimation { duration: Theme.motion.tab; easing.type: Easing.OutCubic }
        }
    }
}

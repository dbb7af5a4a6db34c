import QtQuick
import Casino.Ui

/// A button that shows one of two things: what it stands for, and that it is chosen.
TapPlate {
    id: button

    property bool active: false
    /// A second tap takes the choice back.
    property bool allowToggleBack: true
    property bool activateOnClick: true
    /// What it shows in each state. Without them it changes its own colour.
    property Item defaultSwap
    property Item activeSwap
    required property string name

    signal activated
    signal deactivated
    signal clicked

    look: defaultSwap ? "" : active ? "chosen" : "row"
    onActiveChanged: active ? activated() : deactivated()
    onTapped: {
        if (activateOnClick && (!active || allowToggleBack))
            active = !active;
        clicked();
    }

    Accessible.role: Accessible.RadioButton
    Accessible.name: name
    Accessible.checkable: true
    Accessible.checked: active
    Accessible.onPressAction: button.click()

    Binding { target: button.defaultSwap; property: "visible"; value: !button.active; when: button.defaultSwap !== null }
    Binding { target: button.activeSwap; property: "visible"; value: button.active; when: button.activeSwap !== null }
}

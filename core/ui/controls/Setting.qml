import QtQuick
import Casino.Ui

/// A row of the settings: a picture for each state, what it is, and the switch. The whole row can be tapped.
TapPlate {
    id: setting

    property string text
    property string imageAddress
    property string offImageAddress: imageAddress
    property bool isOn: true

    /// What the player wants. The switch moves when isOn follows.
    signal toggled(bool on)

    look: "row"
    holdThreshold: 0
    implicitWidth: 250
    implicitHeight: Theme.measure.row
    onTapped: toggled(!isOn)

    Accessible.role: Accessible.CheckBox
    Accessible.name: text
    Accessible.checkable: true
    Accessible.checked: isOn
    Accessible.onPressAction: setting.click()

    SkinableImage {
        address: setting.isOn ? setting.imageAddress : setting.offImageAddress
        width: Theme.measure.rowPicture
        height: width
        x: 14
        anchors.verticalCenter: parent.verticalCenter
    }
    Label {
        x: 66
        width: slider.x - x - 8
        anchors.verticalCenter: parent.verticalCenter
        text: setting.text
    }
    ToggleSlider {
        id: slider
        name: setting.text
        interactable: false
        isOn: setting.isOn
        x: setting.width - width - 14
        anchors.verticalCenter: parent.verticalCenter
        Accessible.ignored: true

        // It can be slid as well, which pushes no drawer out.
        DragHandler {
            target: null
            yAxis.enabled: false
            grabPermissions: PointerHandler.CanTakeOverFromItems
            onActiveChanged: {
                if (!active && !Stage.canceled && setting.isOn !== translation.x > 0)
                    setting.toggled(!setting.isOn);
            }
        }
    }
}

import QtQuick
import Casino.Profile
import Casino.Ui

/// A field whose value is chosen in a popup.
FormField {
    id: picked

    property string picture

    signal clicked

    height: Math.max(108, implicitHeight + 6)
    readOnly: true

    TapPlate {
        id: button
        y: picked.label ? 28 : 0
        width: picked.width
        height: Theme.measure.field
        animate: false
        onTapped: {
            forceActiveFocus(); // else the keyboard would come back after the popup
            picked.clicked();
        }

        Accessible.role: Accessible.Button
        Accessible.name: picked.label
        Accessible.description: picked.text || picked.placeholder
        Accessible.onPressAction: button.click()

        SkinableImage {
            visible: !picked.accepted
            x: button.width - width - Theme.space.tile
            anchors.verticalCenter: parent.verticalCenter
            width: 36
            height: 36
            address: picked.picture
        }
    }
}

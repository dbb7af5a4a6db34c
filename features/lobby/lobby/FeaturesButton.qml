import QtQuick
import Casino.Ui

/// Stands in for the features above the games while those are scrolled away, and leads back to them.
IconButton {
    id: button

    property bool shown: false

    readonly property real edge: 20 + Stage.notch

    icon: "icons/events"
    name: Tr.text("lobby.features")
    width: 76
    height: width
    x: shown ? edge : -width - edge
    y: (parent?.height ?? 0) - height - 20
    visible: x > -width

    Behavior on x {
        NumberAnimation {
            duration: 300
            easing.type: button.shown ? Easing.OutBack : Easing.InBack
        }
    }
}

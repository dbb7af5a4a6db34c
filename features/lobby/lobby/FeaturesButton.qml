import QtQuick
import Casino.Ui

/// Stands in for the features above the games while those are scrolled away, and leads back up to them. In the middle it
/// lies on no heading.
IconButton {
    id: button

    property bool shown: false

    readonly property real ground: parent?.height ?? 0

    glyph: "up"
    name: Tr.text("lobby.features")
    width: 64
    height: width
    anchors.horizontalCenter: parent?.horizontalCenter
    y: shown ? ground - height - 16 : ground + 20
    visible: y < ground

    Behavior on y {
        NumberAnimation {
            duration: 300
            easing.type: button.shown ? Easing.OutBack : Easing.InBack
        }
    }
}

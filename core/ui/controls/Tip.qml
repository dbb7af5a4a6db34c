import QtQuick
import Casino.Ui

/// A hint that points at something above or below it.
Plate {
    id: tip

    property string text
    /// Where its corner points, from the left.
    property real pointsAt: 49
    property bool below: true

    look: "tip"
    implicitWidth: Math.min(360, Math.ceil(label.implicitWidth) + 36)
    implicitHeight: label.height + 28

    Plate {
        look: "tip tail"
        z: -1
        width: 18
        height: 18
        rotation: 45
        x: tip.pointsAt - 9
        y: tip.below ? -6 : tip.height - 12
    }
    Label {
        id: label
        x: 18
        y: 14
        width: tip.width - 36
        text: tip.text
        font.pixelSize: Theme.size.small
        fontSizeMode: Text.FixedSize
        horizontalAlignment: Text.AlignHCenter
    }
}

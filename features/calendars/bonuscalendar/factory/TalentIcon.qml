import QtQuick
import Casino.Ui

/// The picture of an upgrade in its light.
Item {
    id: icon

    property string address
    property string text

    width: 84
    height: 84

    Glow { anchors.centerIn: parent; width: parent.width * 1.3; height: width; color: Theme.color.art; opacity: 0.6 }
    SkinableImage { anchors.fill: parent; anchors.margins: 4; address: icon.address }
    Badge { text: icon.text; kind: Badge.Best; x: parent.width - width; y: parent.height - height }
}

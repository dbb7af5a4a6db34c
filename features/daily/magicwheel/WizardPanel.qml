import QtQuick
import Casino.Ui

/// The wizard says a line and a number; below stand the buttons.
Panel {
    id: panel

    default property alias buttons: column.data
    property string text
    property string value
    property bool shown: false

    y: 696 - height + (shown ? 0 : 340)
    width: 426
    height: column.y + column.height + 20
    opacity: shown ? 1 : 0
    visible: opacity > 0
    enabled: shown

    Behavior on y { NumberAnimation { duration: 500; easing.type: Easing.OutCubic } }
    Behavior on opacity { NumberAnimation { duration: 500 } }

    SkinableImage { x: 10; y: -24; width: 156; height: 156; address: "magicbonuswheel/wizard" }
    Label {
        x: 172
        y: 36 - height / 2
        width: 238
        text: panel.text
        color: Ink.soft
        lineHeight: 0.8
        font.pixelSize: Theme.size.tile
    }
    Caption {
        x: 172
        y: 56
        width: Math.min(implicitWidth, 238)
        height: 54
        text: panel.value
        size: 44
        color: Ink.value
    }
    Column { id: column; x: 20; y: 120; width: panel.width - 2 * x; spacing: 14 }
}

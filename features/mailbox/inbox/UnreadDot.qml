import QtQuick
import Casino.Ui

SkinableImage {
    property bool shown

    address: "mailbox/dot"
    width: 26
    height: width
    scale: shown ? 1 : 0
    visible: scale > 0

    Accessible.role: Accessible.StaticText

    Behavior on scale { NumberAnimation { duration: Theme.motion.hide } }
}

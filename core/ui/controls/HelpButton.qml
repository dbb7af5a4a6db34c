import QtQuick
import Casino.Ui

/// Opens a help screen, and is there only when it has one.
IconButton {
    property string address
    property var parameter: ({})

    visible: address !== ""
    glyph: "help"
    name: Tr.text("div.help")
    onClicked: if (address) ScenesManager.showPopupScene(address, parameter)
}

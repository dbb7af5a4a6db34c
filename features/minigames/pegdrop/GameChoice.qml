import QtQuick
import Casino.Ui

/// One of the ways into the game.
Panel {
    id: choice

    property string title
    default property alias contents: area.data
    property alias entry: entry

    width: 302
    height: 376

    Headline { x: 16; y: 18; width: parent.width - 32; text: choice.title; font.pixelSize: 28; horizontalAlignment: Text.AlignHCenter }
    Item { id: area; x: 16; y: 62; width: parent.width - 32; height: 220 }
    DefaultButton { id: entry; x: 16; y: parent.height - height - 16; width: parent.width - 32; height: Theme.measure.big }
}

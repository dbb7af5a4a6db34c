import QtQuick
import Casino.Ui

/// A row of the menu that leads somewhere.
TapPlate {
    id: row

    property string text
    property string icon
    /// Address of the screen that it opens.
    property string screen
    property bool offered: true
    property bool busy: false

    look: "row"
    visible: offered
    width: parent?.width ?? 0
    height: Theme.measure.row

    Accessible.role: Accessible.Button
    Accessible.name: text
    Accessible.onPressAction: row.click()

    SkinableImage {
        address: row.icon
        x: 14
        anchors.verticalCenter: parent.verticalCenter
        width: Theme.measure.rowPicture
        height: width
    }
    Label {
        x: 66
        anchors.verticalCenter: parent.verticalCenter
        width: arrow.x - x - Theme.space.row
        text: row.text
    }
    Glyph {
        id: arrow
        name: "next"
        visible: !row.busy
        color: Ink.quiet
        x: row.width - width - 18
        anchors.verticalCenter: parent.verticalCenter
        width: 20
        height: 20
    }
    BusyRing {
        visible: row.busy
        anchors.centerIn: arrow
        width: 30
        height: 30
    }
}

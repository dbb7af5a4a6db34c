import QtQuick
import Casino.Ui

/// Small words at the foot of the menu that answer a tap.
TapPlate {
    id: link

    property string text
    property bool leadsOut: true

    height: Theme.measure.close

    Accessible.role: leadsOut ? Accessible.Link : Accessible.Button
    Accessible.name: text
    Accessible.onPressAction: link.click()

    Label {
        anchors { fill: parent; leftMargin: 2; rightMargin: 2 }
        text: link.text
        color: link.leadsOut ? Ink.link : Ink.quiet
        font.pixelSize: Theme.size.small
        font.underline: link.leadsOut
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }
}

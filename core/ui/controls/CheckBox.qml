import QtQuick
import Casino.Ui

/// Something to agree to. Links in its text are raised by what they name.
TapPlate {
    id: box

    property bool checked: false
    property string text

    signal toggled(bool checked)
    signal linkActivated(string link)

    animate: false
    holdThreshold: 0
    implicitWidth: 420
    implicitHeight: Math.max(Theme.measure.touch, label.height)
    onTapped: {
        checked = !checked;
        toggled(checked);
    }

    Accessible.role: Accessible.CheckBox
    Accessible.name: text.replace(/<[^>]*>/g, "")
    Accessible.checkable: true
    Accessible.checked: checked
    Accessible.onPressAction: box.click()

    Plate {
        id: disc
        look: "field"
        width: 32
        height: 32
        anchors.verticalCenter: parent.verticalCenter

        Tick {
            visible: box.checked
            anchors.fill: parent
        }
    }
    Label {
        id: label
        x: 50
        width: box.width - x
        anchors.verticalCenter: parent.verticalCenter
        text: box.text
        links: true
        linkColor: Ink.link
        onLinkActivated: link => box.linkActivated(link)
    }
}

import QtQuick
import Casino.DevPage
import Casino.Ui

/// For those who build the client.
PopupScene {
    id: scene
    title: "Development"
    panelWidth: 1100

    Row {
        spacing: Theme.space.card
        DefaultButton { text: "Reload"; onClicked: DevTools.reload() }
        DefaultButton { text: "Close popup"; onClicked: DevTools.closePopup() }
        DefaultButton { text: "Close overlay"; onClicked: DevTools.closeOverlay() }
        DefaultButton { text: "Drop pictures"; onClicked: DevTools.removePictures() }
        DefaultButton { text: "Test error"; onClicked: DevTools.failForTest() }
    }
    FormField {
        id: link
        width: parent.width
        label: "Open a link"
        placeholder: "casino://open?app_cmd=open_shop"
        onConfirmed: DevTools.openLink(link.text)
    }
    Tabs {
        id: tabs
        model: ["Log", "Telemetry"]
    }
    Row {
        spacing: Theme.space.card
        Label { width: 300; text: DevTools.frames + "\n" + DevTools.scenes; fontSizeMode: Text.FixedSize; font.pixelSize: Theme.size.least }
        Flickable {
            width: 730
            height: 300
            clip: true
            contentHeight: log.height
            Text {
                id: log
                width: parent.width
                text: tabs.current === 0 ? DevTools.console : DevTools.telemetry
                textFormat: Text.PlainText
                wrapMode: Text.WrapAnywhere
                color: Ink.soft
                font.pixelSize: Theme.size.badge
            }
        }
    }
}

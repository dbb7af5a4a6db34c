import QtQuick
import Casino.DevPage
import Casino.Ui

/// For those who build the client.
PopupScene {
    id: scene
    title: "Development"
    panelWidth: 1100

    Flow {
        width: parent.width
        spacing: Theme.space.tile
        DefaultButton { text: "Reload"; onClicked: DevTools.reload() }
        DefaultButton { text: "Close popup"; onClicked: DevTools.closePopup() }
        DefaultButton { text: "Close overlay"; onClicked: DevTools.closeOverlay() }
        DefaultButton { text: "Drop pictures"; onClicked: DevTools.removePictures() }
        DefaultButton { text: "Forget preferences"; kind: DefaultButton.Danger; onClicked: DevTools.removePreferences() }
        DefaultButton { text: "Test error"; onClicked: DevTools.failForTest() }
        DefaultButton { text: "Gallery"; onClicked: ScenesManager.showOverlayScene("gallery/scenes/gallery") }
        DefaultButton { text: "Clear log"; onClicked: DevTools.clearConsole() }
    }
    Row {
        width: parent.width
        spacing: Theme.space.card

        FormField {
            id: link
            width: 700
            label: "Open a link"
            placeholder: "casino://open?app_cmd=open_shop"
            onConfirmed: DevTools.openLink(link.text)
        }
        Setting {
            anchors.bottom: parent.bottom
            width: parent.width - link.width - parent.spacing
            text: "Performance on screen"
            imageAddress: "icons/bolt"
            isOn: DevTools.showsPerformance
            onToggled: on => DevTools.showsPerformance = on
        }
    }
    Row {
        spacing: Theme.space.card

        Tabs {
            id: tabs
            width: 300
            model: ["Log", "Telemetry"]
        }
        Tabs {
            width: 730
            model: ["Store works", "Slow", "Unreachable", "$19.99 missing"]
            current: DevTools.storeCondition
            onChosen: index => DevTools.storeCondition = index
        }
    }
    Row {
        spacing: Theme.space.card
        Label { width: 300; text: DevTools.performance + "\n\n" + DevTools.scenes; fontSizeMode: Text.FixedSize; font.pixelSize: Theme.size.least }
        Flickable {
            width: 730
            height: 200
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

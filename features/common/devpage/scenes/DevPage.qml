import QtQuick
import Casino.DevPage
import Casino.Ui

/// For those who build the client.
PopupScene {
    id: scene
    title: "Development"
    panelWidth: 1100

    Tabs {
        id: tabs
        width: parent.width
        model: ["Log", "Telemetry", "Outside"]
    }
    OutsideTab {
        width: parent.width
        visible: tabs.current === 2
    }
    Flow {
        visible: tabs.current !== 2
        width: parent.width
        spacing: Theme.space.tile
        DefaultButton { text: "Reload"; onClicked: DevTools.reload() }
        DefaultButton { text: "Close popup"; onClicked: DevTools.closePopup() }
        DefaultButton { text: "Close overlay"; onClicked: DevTools.closeOverlay() }
        DefaultButton { text: "Drop pictures"; onClicked: DevTools.removePictures() }
        DefaultButton { text: "Drop packages"; onClicked: DevTools.removePackages() }
        DefaultButton { text: "Forget preferences"; kind: DefaultButton.Danger; onClicked: DevTools.removePreferences() }
        DefaultButton { text: "Test error"; onClicked: DevTools.failForTest() }
        DefaultButton { text: "Gallery"; onClicked: ScenesManager.showOverlayScene("gallery/scenes/gallery") }
        DefaultButton { text: "Clear log"; onClicked: DevTools.clearConsole() }
    }
    Row {
        visible: tabs.current === 0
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
    Tabs {
        visible: tabs.current === 0
        width: parent.width
        model: ["Store works", "Slow", "Unreachable", "$19.99 missing"]
        current: DevTools.storeCondition
        onChosen: index => DevTools.storeCondition = index
    }
    Tabs {
        visible: tabs.current === 1
        width: parent.width
        model: ["All", "Analytics", "Attribution", "Engagement", "CrashLog", "CrashReporter"]
        current: Math.max(0, model.indexOf(DevTools.telemetryOf))
        onChosen: index => DevTools.telemetryOf = index > 0 ? model[index] : ""
    }
    Row {
        visible: tabs.current !== 2
        spacing: Theme.space.card
        Label {
            width: 300
            text: DevTools.performance + "\n\n" + DevTools.scenes
            fontSizeMode: Text.FixedSize
            font.pixelSize: Theme.size.least
        }
        Flickable {
            width: 730
            height: tabs.current === 0 ? 200 : 300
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

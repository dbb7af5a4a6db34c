import QtQuick
import Casino.Ui

/// A page of the web inside a scene. Its own QML file needs a web engine; where there is none, or the page doesn't come,
/// the pane says so and offers to try again.
Item {
    id: pane

    /// An item that says shown() and failed().
    property url source
    property bool wanted: true
    property bool isUp: false
    property bool hasFailed: false
    readonly property alias page: loader.item
    /// Its icon, title and text, and the words on its button.
    readonly property alias failure: failure
    property string tryAgain: Tr.text("div.try_again")

    BusyRing {
        anchors.centerIn: parent
        visible: loader.status === Loader.Ready && !pane.isUp
    }
    Loader {
        id: loader
        anchors.fill: parent
        active: pane.wanted && !pane.hasFailed
        opacity: pane.isUp ? 1 : 0
        source: pane.source
    }
    Connections {
        target: loader.item
        enabled: pane.enabled

        function onShown() {
            pane.isUp = true;
        }
        function onFailed() {
            pane.isUp = false;
            pane.hasFailed = true;
        }
    }
    Panel {
        anchors.centerIn: parent
        visible: loader.status !== Loader.Ready && pane.enabled
        width: failure.width + 80
        height: failure.height + 80

        EmptyState {
            id: failure
            anchors.centerIn: parent
            action: pane.hasFailed ? pane.tryAgain : ""
            onClicked: pane.hasFailed = false
        }
    }
}

import QtQuick
import Casino.Notices
import Casino.Ui

/// A page of the web below a bar that always leads back.
OverlayScene {
    id: scene

    readonly property string url: String(parameter.url ?? "")
    readonly property bool mayLoad: WebLayer.mayLoad(url)
    property bool isUp: false
    property bool hasFailed: false

    title: Tr.appName()

    BusyRing {
        anchors.centerIn: parent
        visible: page.status === Loader.Ready && !scene.isUp
    }
    Loader {
        id: page
        anchors.fill: parent
        active: scene.mayLoad && !scene.hasFailed
        opacity: scene.isUp ? 1 : 0
        source: "qrc:/qt/qml/Casino/Notices/LayerPage.qml"
        onLoaded: item.address = scene.url
    }
    Connections {
        target: page.item

        function onShown() {
            scene.isUp = true;
        }
        function onFailed() {
            scene.isUp = false;
            scene.hasFailed = true;
        }
        function onMessageEmitted(message: string) {
            if (WebLayer.asksToClose(message))
                scene.closeScene();
        }
    }
    Panel {
        anchors.centerIn: parent
        visible: page.status !== Loader.Ready
        width: failure.width + 80
        height: failure.height + 80

        EmptyState {
            id: failure
            anchors.centerIn: parent
            icon: "common/offline"
            title: Tr.text("div.not_loaded")
            text: Tr.text("connection.check_connection")
            action: scene.hasFailed ? Tr.text("div.try_again") : ""
            onClicked: scene.hasFailed = false
        }
    }
}

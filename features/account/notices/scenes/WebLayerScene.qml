import QtQuick
import Casino.Notices
import Casino.Ui

/// A page of the web below a bar that always leads back.
OverlayScene {
    id: scene

    readonly property string url: String(parameter.url ?? "")
    readonly property bool mayLoad: WebLayer.mayLoad(url)

    title: Tr.appName()

    WebPane {
        id: pane
        anchors.fill: parent
        source: "qrc:/qt/qml/Casino/Notices/LayerPage.qml"
        wanted: scene.mayLoad
        onPageChanged: if (page) page.address = scene.url
        failure { icon: "common/offline"; title: Tr.text("div.not_loaded"); text: Tr.text("connection.check_connection") }
    }
    Connections {
        target: pane.page

        function onMessageEmitted(message: string) {
            if (WebLayer.asksToClose(message))
                scene.closeScene();
        }
    }
}

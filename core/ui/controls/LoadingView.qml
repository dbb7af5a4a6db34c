import QtQuick
import Casino.Ui

/// Shows its contents once their data is there. Until then: that it loads, that there is nothing, or "Try again".
Item {
    id: view

    default property alias contents: contents.data
    required property Loading loading
    /// The contents are a list, so rows stand in for it; else a ring turns.
    property bool rows: true
    /// On a backdrop the words need a panel.
    property bool overArt: false
    /// What there is to gain: empty.icon, empty.title, empty.text, empty.action, empty.onClicked.
    readonly property alias empty: empty

    readonly property int phase: loading?.state ?? Loading.Loading
    readonly property bool waits: phase === Loading.Loading
    readonly property bool failed: phase === Loading.Failed

    Item {
        id: contents
        anchors.fill: parent
        visible: view.phase === Loading.Ready
    }
    LoadingRows {
        id: waiting
        visible: view.waits
        anchors.fill: parent
        count: view.rows ? Math.min(7, Math.floor((height + Theme.space.row) / (Theme.measure.row + Theme.space.row))) : 0
        text: Tr.text("div.takes_longer")
        action: Tr.text("div.try_again")
        overArt: view.overArt
        onRetried: view.loading.retry()
        onVisibleChanged: late = false

        BusyRing { anchors.centerIn: parent; visible: !view.rows && !waiting.late }
    }
    Panel {
        look: view.overArt ? "panel" : ""
        visible: !contents.visible && !view.waits
        anchors.centerIn: parent
        width: Math.min(view.width, 600)
        height: (view.failed ? failure.height : empty.height) + 2 * Theme.space.edge
        scale: Math.min(1, view.height / height)

        EmptyState {
            id: empty
            visible: !view.failed
            anchors.centerIn: parent
            width: parent.width - 2 * Theme.space.inner
        }
        EmptyState {
            id: failure
            visible: view.failed
            anchors.centerIn: parent
            width: empty.width
            icon: "common/offline"
            title: Tr.text("div.not_loaded")
            text: Tr.text("connection.check_connection")
            action: Tr.text("div.try_again")
            onClicked: view.loading.retry()
        }
    }
}

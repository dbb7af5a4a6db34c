import QtQuick
import Casino.Ui

/// Stands in for a panel that takes its time, and tells how far the download is.
Panel {
    id: placeholder

    /// A panel that comes quickly is there before this one shows.
    property bool waiting: false
    property bool late: false

    signal dismissed

    visible: waiting && late
    x: (parent?.width ?? 0) - width + swipe.offset
    width: 272
    height: parent?.height ?? 0
    onWaitingChanged: {
        late = false;
        swipe.offset = 0;
    }

    Timer { interval: 300; running: placeholder.waiting; onTriggered: placeholder.late = true }
    ArtDownload { id: download }
    SwipeAway { id: swipe; onSwiped: placeholder.dismissed() }
    CloseButton {
        anchors { top: parent.top; right: parent.right; margins: Theme.space.tile }
        width: Theme.measure.small
        height: width
        onClicked: placeholder.dismissed()
    }
    Column {
        anchors.centerIn: parent
        width: parent.width - 2 * Theme.space.edge
        spacing: Theme.space.tile

        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 150
            height: 150

            Glow { anchors.centerIn: parent; width: 250; height: 250; opacity: 0.5 }
            BusyRing { anchors.fill: parent; thickness: 12; visible: download.progressText === "" }
            ProgressRing { anchors.fill: parent; thickness: 12; visible: download.progressText !== ""; progress: download.progress }
            SkinableImage { anchors.centerIn: parent; address: "icons/events"; width: 88; height: 88 }
        }
        Headline {
            width: parent.width
            text: download.progressPercent || Tr.text("play.panel_loading")
            font.pixelSize: Theme.size.amount
            horizontalAlignment: Text.AlignHCenter
        }
        Label {
            width: parent.width
            text: download.progressText
            color: Ink.soft
            horizontalAlignment: Text.AlignHCenter
        }
    }
}

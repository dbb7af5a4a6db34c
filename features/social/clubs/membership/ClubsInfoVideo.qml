import QtQuick
import Casino.Clubs
import Casino.Ui

/// The film about the clubs, in the player's language.
Panel {
    id: film

    property bool hasFailed: false

    Loader {
        id: page
        active: !film.hasFailed && String(Clubs.helpVideo) !== ""
        anchors.fill: parent
        anchors.margins: 8
        source: "VideoPage.qml" // not every build has the web engine
        onLoaded: item.address = Clubs.helpVideo
    }
    Connections {
        target: page.item

        function onFailed() {
            film.hasFailed = true;
        }
    }
    EmptyState {
        visible: page.status !== Loader.Ready
        anchors.centerIn: parent
        width: parent.width - 40
        scale: Math.min(1, (film.height - 20) / height)
        icon: "icons/video"
        title: Tr.text("clubs.no_video")
        action: Tr.text("div.try_again")
        onClicked: {
            film.hasFailed = true;
            film.hasFailed = false;
        }
    }
}

import QtQuick
import Casino.GameList
import Casino.Ui

/// A game of the lounge: its round picture in a golden ring, and its jackpot below.
GameTile {
    id: tile

    property int index: 0
    readonly property var colors: AssetManager.palette("highroller")

    /// From the right, one after the other.
    function enter() {
        entry.stop();
        slide.x = 360;
        opacity = 0;
        entry.start();
    }

    category: "upper-floor"
    look: ""
    width: 178
    height: 262
    opacity: 0
    transform: Translate { id: slide }

    Accessible.role: Accessible.Button
    Accessible.name: info.title
    Accessible.onPressAction: tile.click()

    Glow { x: -26; y: -26; width: 230; height: 230; color: tile.colors.trim; opacity: 0.35 }
    RemoteImage {
        id: art
        x: 13
        y: 13
        width: 152
        height: 152
        url: hasNoScene ? tile.info.thumbnail : tile.info.back // the ring would cut the title in a tile's art
        fills: true
        radius: width / 2
        onHasFailedChanged: if (hasFailed) hasNoScene = true

        property bool hasNoScene: false

        RemoteImage {
            x: 12
            y: 12
            width: 128
            height: 128
            url: art.hasNoScene ? "" : tile.info.front
            onHasFailedChanged: if (hasFailed) art.hasNoScene = true // an empty stage shows no game
        }
    }
    SkinableImage { width: 178; height: 178; address: "highroller/ring" }
    Rectangle {
        visible: tile.info.lockPicture !== ""
        x: 13
        y: 13
        width: 152
        height: 152
        radius: 76
        color: Theme.color.cover

        SkinableImage { x: 44; y: 26; width: 64; height: 64; address: tile.info.lockPicture }
        Caption {
            x: 16
            y: 96
            width: 120
            height: 26
            text: tile.info.lock
            color: tile.colors.text
            size: Theme.size.small
        }
    }
    BusyRing { visible: GamesManager.startingGame === tile.game; x: 57; y: 57; width: 64; height: 64 }
    Rectangle { // the town's lights shine through the letters otherwise
        anchors.centerIn: title
        width: title.contentWidth + 20
        height: title.height
        radius: height / 2
        color: "#66000000"
    }
    Headline {
        id: title
        y: 178
        width: parent.width
        height: 30
        text: tile.info.title
        color: tile.colors.text
        font.pixelSize: Theme.size.tile
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        wrapMode: Text.NoWrap
        style: Text.Outline // it stands before lit windows
        styleColor: Theme.color.window
    }
    Plate {
        visible: tile.info.plate !== ""
        look: "well"
        x: 8
        y: 212
        width: parent.width - 16
        height: 40

        JackpotPlate { anchors.fill: parent; anchors.margins: 6; info: tile.info; unit: 1.2 }
    }
    SequentialAnimation {
        id: entry

        PauseAnimation { duration: Math.min(tile.index, 7) * 60 }
        ParallelAnimation {
            NumberAnimation { target: slide; property: "x"; to: 0; duration: 500; easing.type: Easing.OutCubic }
            NumberAnimation { target: tile; property: "opacity"; to: 1; duration: 250 }
        }
    }
}

import QtQuick
import Casino.Play
import Casino.Ui

/// The tile of the game that opens. It comes from where the player tapped it, and shrinks away when the page is there.
Item {
    id: icon

    property bool shown: false

    width: 234
    height: 279
    onShownChanged: {
        (shown ? disappear : appear).stop();
        (shown ? appear : disappear).start();
        if (shown)
            Sounds.playOneShot("sounds/sfx/button_game", AudioChannels.Master);
    }

    Item {
        id: tile

        readonly property real unit: height / 186

        width: parent.width
        height: parent.height
        scale: 0
        visible: icon.shown || disappear.running

        Glow {
            anchors.centerIn: parent
            width: 620
            height: 620
            opacity: 0.5
        }
        RemoteImage {
            id: art
            anchors.fill: parent
            url: PlayScene.thumbnail
            fills: true
            keepsSides: true
            radius: Theme.radius.tile * tile.unit
        }
        Headline {
            visible: art.hasFailed
            anchors.fill: parent
            text: PlayScene.title
            font.pixelSize: Theme.size.big
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
        Plate {
            visible: art.ready && PlayScene.jackpots > 0
            look: "pill plain"
            x: (tile.width - width) / 2
            y: tile.height * Theme.measure.tilePlate - height / 2
            width: tile.width - 12 * tile.unit
            height: 25 * tile.unit

            Amount {
                anchors.centerIn: parent
                width: parent.width - 18
                text: jackpot.text
                color: Theme.inkOn("well").value
                horizontalAlignment: Text.AlignHCenter
            }
        }
    }
    JackpotView {
        id: jackpot
        game: PlayScene.game
    }
    ParallelAnimation {
        id: appear
        ScaleAnimator { target: tile; from: 0.5; to: 1; duration: 500; easing.type: Easing.OutBack }
        OpacityAnimator { target: tile; from: 0; to: 1; duration: 160 }
        XAnimator { target: tile; from: Stage.lastTouch.x - icon.x - icon.width / 2; to: 0; duration: 400; easing.type: Easing.OutCubic }
        YAnimator { target: tile; from: Stage.lastTouch.y - icon.y - icon.height / 2; to: 0; duration: 400; easing.type: Easing.OutCubic }
    }
    ParallelAnimation {
        id: disappear
        ScaleAnimator { target: tile; to: 0; duration: BaseScenes.barTime; easing.type: Easing.InBack }
        OpacityAnimator { target: tile; to: 0; duration: BaseScenes.barTime }
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui
import Casino.VideoGifts

/// Three boxes on a small stage, of which the player picks one.
PopupScene {
    id: scene

    property GiftBox chosen: null
    property bool tried: false
    property bool isRevealed: false
    property bool isDone: false
    readonly property var rewards: isRevealed ? RewardHelper.of(VideoGifts.prize) : []
    readonly property var missed: rewards.length > 0 ? RewardHelper.of(VideoGifts.missed) : []

    function pick(box: GiftBox) {
        if (chosen || VideoGifts.picking.busy)
            return;
        chosen = box;
        tried = true;
        jukebox.playTrack("Epic Hit");
        VideoGifts.pickBox();
    }

    panelWidth: 900
    panelHeight: 640
    light: 0.7
    onClosing: {
        if (rewards.length > 0)
            RewardFlights.send(rewards, chosen.prize);
        else if (!tried)
            VideoGifts.pickBox(); // who leaves without a pick has seen the video all the same
    }

    ornaments: [
        SkinableImage { x: 12; y: 12; width: 876; height: 616; address: "adgift/stage" },
        Lettering {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 24
            width: Math.min(implicitWidth, 660)
            look: "gold"
            size: 52
            text: Tr.text(
                !scene.isRevealed ? "adgift.pick"
                    : scene.rewards.length === 0 ? "adgift.nothing"
                    : scene.isDone ? "adgift.congratulation"
                    : "adgift.opening"
            )
            scale: scene.isDone ? 1.1 : scene.chosen ? 0.9 : 1

            Behavior on scale { NumberAnimation { duration: 600; easing.type: Easing.OutBack } }
        },
        Repeater {
            model: 3

            GiftBox {
                id: box
                x: 90 + index * 250
                y: 268
                interactable: scene.chosen === null
                isChosen: scene.chosen === box
                isRevealed: scene.isRevealed
                reward: isChosen ? scene.rewards[0] : scene.missed[index - (scene.chosen?.index < index ? 1 : 0)] ?? scene.rewards[0]
                onTapped: scene.pick(box)
            }
        },
        DefaultButton {
            visible: scene.isDone
            anchors.horizontalCenter: parent.horizontalCenter
            y: 532
            width: 320
            height: 72
            kind: DefaultButton.Primary
            text: Tr.text(scene.rewards.length > 0 ? "adgift.take" : "div.ok")
            onClicked: scene.closeScene()
        }
    ]

    Jukebox {
        id: jukebox
        Track { name: "Treasure"; address: "adgift/treasure" }
        Track { name: "Epic Hit"; address: "adgift/hit" }
    }
    JukeboxPlayer { jukebox: jukebox; soundIndex: "Treasure"; playOnAwake: true }
    Timer {
        interval: 2500
        running: scene.isRevealed
        onTriggered: scene.isDone = true
    }
    Connections {
        target: VideoGifts.picking

        function onSucceeded() {
            scene.isRevealed = scene.chosen !== null;
        }
        function onFailed() {
            scene.chosen = null;
        }
    }
}

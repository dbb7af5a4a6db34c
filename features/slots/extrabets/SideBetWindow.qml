pragma ComponentBehavior: Bound

import QtQuick
import Casino.ExtraBets
import Casino.Ui

/// The window of the machine, with the outcome of the last side bet.
Item {
    id: window

    readonly property var pictures: ["extrabets/clover", "icons/joker", "icons/gem", "icons/chips", "icons/star"]
    property bool whirling: false
    property bool missed: false
    property var reward
    property bool fresh: true

    function spin(prize: var) {
        outcome.y = -height;
        fresh = false;
        reward = prize;
        missed = prize === undefined;
        whirling = true;
        jukebox.playTrack("Whirl");
        turn.restart();
    }

    clip: true

    SkinableImage {
        visible: window.fresh
        anchors.centerIn: parent
        width: 96
        height: 96
        address: "extrabets/dice"
    }
    Column {
        id: strip
        visible: window.whirling

        Repeater {
            model: window.pictures.length * 2

            Item {
                required property int index
                width: window.width
                height: window.height

                SkinableImage {
                    anchors.centerIn: parent
                    width: 92
                    height: 92
                    address: window.pictures[parent.index % window.pictures.length]
                }
            }
        }
        NumberAnimation on y {
            running: window.whirling
            from: -window.pictures.length * window.height
            to: 0
            duration: 420
            loops: Animation.Infinite
        }
    }
    Item {
        id: outcome
        y: -window.height
        width: window.width
        height: window.height
        visible: !window.whirling && !window.fresh

        Accessible.role: Accessible.StaticText
        Accessible.name: window.missed ? Tr.text("extrabets.missed")
            : window.reward ? window.reward.plainPhrase
            : ""

        SkinableImage { visible: window.missed; anchors.centerIn: parent; width: 92; height: 92; address: "extrabets/miss"; opacity: 0.85 }
        RewardPicture { visible: !window.missed; x: (parent.width - width) / 2; y: 6; width: 80; height: 80; reward: window.reward }
        Badge {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 86
            kind: Badge.Best
            size: 18
            text: window.missed ? "" : window.reward?.amountPlain ?? ""
        }
    }
    SequentialAnimation {
        id: turn
        PauseAnimation { duration: 1000 }
        ScriptAction {
            script: {
                window.whirling = false;
                jukebox.playTrack(window.missed ? "Miss" : "Prize");
            }
        }
        NumberAnimation { target: outcome; property: "y"; to: 0; duration: 250; easing.type: Easing.OutBack }
    }
    Connections {
        target: ExtraBets

        function onWon(reward) { window.spin(RewardHelper.of(reward)[0]); }
        function onLost() { window.spin(undefined); }
    }
    Jukebox {
        id: jukebox
        associatedFeature: ExtraBets.name

        Track { name: "Whirl"; address: "extrabets/whirl"; volume: 0.4 }
        Track { name: "Prize"; address: "extrabets/prize"; volume: 0.5 }
        Track { name: "Miss"; address: "extrabets/miss"; volume: 0.35 }
    }
}

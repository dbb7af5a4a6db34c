pragma ComponentBehavior: Bound

import QtQuick
import Casino.GemChase
import Casino.Racing
import Casino.Ui

/// The maze beside the game: waiting, running, and what it has brought.
RacePanel {
    id: panel

    /// The result counts down the gems and up the chips.
    property real counted: 0

    view: GemChase.view
    online: GemChase.online
    title: Tr.text("gemchase.title")
    letters: "moon"
    help: "zuduziraziv/scenes/info_layer"
    backdrop: "zuduziraziv/maze"
    onViewChanged: if (view === GemChase.Reward) counting.restart()
    Component.onCompleted: {
        GemChase.enter();
        if (view === GemChase.Reward)
            counting.restart();
    }
    Component.onDestruction: GemChase?.leave()

    NumberAnimation { id: counting; target: panel; property: "counted"; from: 0; to: 1; duration: 3000 }
    Countdown { id: time; until: GemChase.roundEnd }
    Maze { anchors.fill: parent; lively: panel.view === GemChase.Play }

    TimeLeft {
        visible: panel.view === GemChase.Play && time.running
        x: 19
        y: 68
        width: 168
        height: 46
        size: Theme.size.section
        urgent: time.left < 15
        text: time.text
    }
    Plate {
        visible: panel.view === GemChase.Play
        look: "pill"
        x: 226
        y: 68
        width: 155
        height: 46

        Accessible.role: Accessible.StaticText
        Accessible.name: Tr.text("gemchase.gems", {gems: GemChase.player.coins})

        SkinableImage { x: -20; y: -9; width: 64; height: 64; address: "zuduziraziv/gem own" }
        Amount {
            id: gems

            property real shown: GemChase.player.coins

            x: 50
            width: 90
            height: 46
            text: Math.round(shown)
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter

            Behavior on shown { NumberAnimation { duration: 500; easing.type: Easing.OutBack } }
        }
    }
    RacePage {
        visible: panel.view === GemChase.Connecting
        title: Tr.text("racing.connecting")
        BusyRing { anchors.horizontalCenter: parent.horizontalCenter; width: 64; height: 64 }
    }
    RacePage {
        visible: panel.view === GemChase.Prepare
        picture: "zuduziraziv/tile"
        pictureSize: 130
        title: Tr.text("gemchase.prepare")
        text: Tr.text("gemchase.prepare_text")
    }
    RacePage {
        visible: panel.view === GemChase.Queued
        title: Tr.text("racing.rivals")
        BusyRing { anchors.horizontalCenter: parent.horizontalCenter; width: 64; height: 64 }
    }
    RacePage {
        visible: panel.view === GemChase.Start
        title: Tr.text("gemchase.queued")
        Countdown { id: start; until: GemChase.roundStart }
        Amount { width: parent.width; text: start.left || Tr.text("racing.go"); font.pixelSize: 84; horizontalAlignment: Text.AlignHCenter }
    }
    RacePage {
        visible: panel.view === GemChase.Reward
        title: UserData.userName

        PlaceSign {
            anchors.horizontalCenter: parent.horizontalCenter
            look: "gold"
            size: 72
            text: GemChase.placeText(GemChase.result.place)
        }
        Label {
            width: parent.width
            text: `${Tr.text("gemchase.overtaken")}: ${GemChase.result.overtaken}`
            color: Ink.soft
            horizontalAlignment: Text.AlignHCenter
        }
        Item {
            width: parent.width
            height: 56

            SkinableImage { x: 10; y: 4; width: 48; height: 48; address: "zuduziraziv/gem own" }
            Amount {
                x: 62
                width: 60
                height: 56
                text: Math.round(GemChase.result.coins * (1 - panel.counted))
                font.pixelSize: Theme.size.section
                verticalAlignment: Text.AlignVCenter
            }
            SkinableImage { x: 124; y: 8; width: 40; height: 40; address: "icons/chips" }
            Amount {
                x: 170
                width: parent.width - x
                height: 56
                text: GemChase.countedReward(panel.counted)
                font.pixelSize: Theme.size.title
                verticalAlignment: Text.AlignVCenter
            }
        }
        DefaultButton {
            width: parent.width
            kind: DefaultButton.Primary
            text: Tr.text("gemchase.collect")
            disabled: !GemChase.online || GemChase.busy
            onClicked: GemChase.collect()
        }
    }
}

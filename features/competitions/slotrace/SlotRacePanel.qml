pragma ComponentBehavior: Bound

import QtQuick
import Casino.Racing
import Casino.SlotRace
import Casino.Ui

/// The race beside the game: from the invitation to the rewards that the flags have reached.
RacePanel {
    id: panel

    readonly property bool racing: view === SlotRace.Track || view === SlotRace.Countdown
    property bool board: false

    view: SlotRace.view
    online: SlotRace.online
    title: Tr.text(SlotRace.titleKey)
    help: SlotRace.world + "/help"
    backdrop: SlotRace.world + "/track"
    onViewChanged: board = false
    Component.onCompleted: SlotRace.enter()
    Component.onDestruction: SlotRace?.leave()

    RaceTrack { id: track; anchors.fill: parent; racing: panel.racing }

    RacePage {
        visible: panel.view === SlotRace.Connecting
        title: Tr.text("racing.connecting")
        RaceLights { anchors.horizontalCenter: parent.horizontalCenter }
    }
    RacePage {
        visible: panel.view === SlotRace.Failed
        text: Tr.text("slotrace.no_ladder")
        DefaultButton { width: parent.width; kind: DefaultButton.Primary; text: Tr.text("div.try_again"); onClicked: SlotRace.goOn() }
    }
    RacePage {
        visible: panel.view === SlotRace.Invitation
        picture: SlotRace.world + "/flag"
        title: Tr.text("slotrace.invitation")

        Item {
            visible: SlotRace.next.exists
            width: parent.width
            height: 88

            LevelReward { level: SlotRace.next }
            ProgressBar { x: 90; y: 18; width: parent.width - x; height: 18; progress: SlotRace.nextShare }
            Amount {
                x: 90
                y: 44
                width: parent.width - x
                text: SlotRace.flagsText + "/" + SlotRace.next.flagsText
                font.pixelSize: Theme.size.tile
                horizontalAlignment: Text.AlignHCenter
            }
        }
        DefaultButton {
            width: parent.width
            kind: DefaultButton.Primary
            text: Tr.text("slotrace.join")
            disabled: !SlotRace.online || SlotRace.busy
            onClicked: SlotRace.optIn()
        }
    }
    RacePage {
        visible: panel.view === SlotRace.Joined || panel.view === SlotRace.Matching
        title: Tr.text("racing.rivals")

        RaceLights { anchors.horizontalCenter: parent.horizontalCenter }
        DefaultButton {
            visible: panel.view === SlotRace.Joined
            width: parent.width
            text: Tr.text("racing.withdraw")
            disabled: !SlotRace.online || SlotRace.busy
            onClicked: SlotRace.cancel()
        }
    }
    StartLights { visible: panel.view === SlotRace.Countdown }
    RacePage {
        visible: panel.view === SlotRace.Finish
        picture: SlotRace.world + "/chequered"
        onVisibleChanged: if (visible) finish.play()

        PlaceSign {
            visible: SlotRace.result.place > 0
            anchors.horizontalCenter: parent.horizontalCenter
            look: "gold"
            size: 72
            text: SlotRace.placeText(SlotRace.result.place)
        }
        Row {
            visible: SlotRace.result.rewarded
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.space.line

            SkinableImage { width: 44; height: 44; address: SlotRace.world + "/flag" }
            Amount {
                height: 44
                text: "+" + SlotRace.result.rewardText
                font.pixelSize: Theme.size.amount
                verticalAlignment: Text.AlignVCenter
            }
        }
        DefaultButton {
            width: parent.width
            kind: DefaultButton.Primary
            text: Tr.text("slotrace.continue")
            disabled: !SlotRace.online || SlotRace.busy
            onClicked: SlotRace.goOn()
        }
    }
    RacePage {
        visible: panel.view === SlotRace.Announcement
        picture: "slotrace/chest"
        pictureSize: 140
        title: Tr.text("slotrace.waiting")
        DefaultButton { width: parent.width; kind: DefaultButton.Primary; text: Tr.text("slotrace.continue"); onClicked: SlotRace.goOn() }
    }
    RacePage {
        visible: panel.view === SlotRace.Rewards
        text: Tr.text("slotrace.rewards")

        DueReward { visible: SlotRace.due.length > 1; level: SlotRace.due[1] ?? SlotRace.next; isNext: true }
        // After the last one the next step stands here for a moment, and can't be collected.
        DueReward { level: SlotRace.due[0] ?? SlotRace.next; isNext: SlotRace.due.length === 0 }
        DefaultButton { width: parent.width; text: Tr.text("slotrace.ladder"); onClicked: SlotRace.openLadder() }
    }
    RaceBoard {
        visible: panel.board
        field: SlotRace.field
        prize: SlotRace.world + "/flag"
        laps: 5
    }

    TapPlate {
        id: score
        look: "pill"
        x: 20
        y: 562
        width: 146
        height: 44
        touch: Theme.measure.touch
        onTapped: SlotRace.openLadder()

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("slotrace.flags", {flags: SlotRace.flagsText})
        Accessible.onPressAction: score.click()

        SkinableImage { x: -4; y: -3; width: 48; height: 48; address: SlotRace.world + "/flag" }
        Amount {
            x: 46
            width: 68
            height: 44
            text: SlotRace.flagsText
            font.pixelSize: Theme.size.section
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
        Glyph { x: 118; y: 13; width: 18; height: 18; name: "next"; color: Ink.soft }
    }
    IconButton {
        visible: panel.view === SlotRace.Track && SlotRace.field.own !== null
        x: 336
        y: 558
        width: 52
        icon: "racing/podium"
        name: Tr.text("racing.board")
        onClicked: panel.board = !panel.board
    }
    SkinableAudioInjector { id: finish; address: "slotrace/sounds/finish"; feature: "slotrace" }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// A task against the clock, on its card and beside the game.
Column {
    id: card

    required property chapterNodeData node
    required property ChapterMap map
    property bool starting: false
    /// In the game it can be started; on the map the game comes first.
    property bool inGame: false
    readonly property bool multiplies: node.kind === "multiplier"
    readonly property bool live: inGame || map?.followed === true
    readonly property var reward: RewardHelper.of(node.stageConfigs[0]?.rewards ?? [])[0]

    /// The marks light up once, one after the other, before the clock starts.
    property int shownMarks: 0
    readonly property bool windingUp: windUp.running

    signal playWanted

    function begin() {
        JourneyWorlds.startEvent(node.index);
    }

    width: 300
    spacing: inGame ? 8 : 12

    TimeTask { id: task; node: card.node }
    Countdown { id: countdown; until: task.deadline }
    Headline {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        text: Tr.text(card.multiplies ? "journey-worlds.event_multiplier" : "journey-worlds.event_wallet")
    }
    Item {
        width: 300
        height: card.inGame ? (card.windingUp ? 98 : 120) : 170

        Rays { visible: task.state === "won"; anchors.centerIn: parent; width: 320; height: 320; opacity: 0.7 }
        SkinableImage {
            visible: task.state === "startable" || task.state === "running" || task.state === "lost"
            grey: task.state === "lost"
            address: card.multiplies ? "journeyworlds/stopwatch" : "journeyworlds/purse"
            anchors.centerIn: parent
            width: parent.height - (task.state === "running" ? 70 : 10)
            height: width
            anchors.verticalCenterOffset: task.state === "running" ? -34 : 0
        }
        SkinableImage {
            visible: task.state === "won" || task.state === "collected"
            address: card.multiplies ? "journeyworlds/teaser/game/events/reward-badge-x" + task.badge : "journeyworlds/purse"
            anchors.centerIn: parent
            width: parent.height
            height: width
        }
        Amount {
            visible: task.state === "running"
            width: parent.width
            y: parent.height - 66
            horizontalAlignment: Text.AlignHCenter
            text: countdown.text
            font.pixelSize: 60
        }
    }
    Row {
        visible: card.multiplies && (task.state === "running" || card.windingUp)
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 16

        Repeater {
            model: 3
            SkinableImage {
                id: mark
                required property int index
                readonly property bool lit: (card.windingUp ? card.shownMarks : task.marks) > index
                address: "journeyworlds/teaser/game/events/reward-badge-x" + (index + 1)
                grey: !lit
                width: 62
                height: 62
                onLitChanged: if (lit) bounce.restart()
                ScaleAnimator { id: bounce; target: mark; from: 1.5; to: 1; duration: 500; easing.type: Easing.OutBack }
            }
        }
    }
    ProgressBar {
        visible: task.state === "running"
        width: parent.width
        height: 22
        progress: card.node.progress
    }
    Paragraph {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        text: task.state === "lost" ? Tr.text("journey-worlds.event_lost")
            : task.state === "won" || task.state === "collected" ? Tr.text("journey-worlds.event_won")
            : card.multiplies ? Tr.text("journey-worlds.event_multiplier_desc", {time: task.duration})
            : `${Tr.text(task.state === "running" ? "journey-worlds.event_wallet_increase_desc" : "journey-worlds.event_wallet_increase_desc_time", {time: task.duration})} ${task.walletGoal}`
    }
    Row {
        visible: task.state !== "running" && task.state !== "lost" && !card.windingUp
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 8

        SkinableImage { address: card.reward?.image ?? ""; width: 40; height: 40 }
        Caption { height: 40; text: card.reward?.amountPlain ?? ""; size: Theme.size.amount; color: Ink.value }
    }
    DefaultButton {
        visible: task.state === "won" && card.live
        kind: DefaultButton.Primary
        width: parent.width
        height: card.inGame ? 56 : 74
        text: Tr.text("journey-worlds.collect")
        follows: JourneyWorlds.acting
        onClicked: JourneyWorlds.collectStage(card.node.index, 1)
    }
    DefaultButton {
        visible: card.inGame && task.state === "startable" && card.node.active
        kind: DefaultButton.Primary
        width: parent.width
        text: Tr.text("journey-worlds.event_start")
        busy: acting || card.windingUp
        follows: JourneyWorlds.acting
        onClicked: card.multiplies ? windUp.start() : card.begin()
    }
    DefaultButton {
        visible: card.inGame && (task.state === "collected" || task.state === "lost")
        kind: DefaultButton.Primary
        width: parent.width
        text: Tr.text("journey-worlds.open_map")
        onClicked: JourneyScenes.openChapter()
    }
    SequentialAnimation {
        id: windUp
        onFinished: card.begin()

        NumberAnimation { target: card; property: "shownMarks"; from: 0; to: 3; duration: 900 }
        PauseAnimation { duration: 500 }
    }
    PlayButton {
        visible: !card.inGame && card.live && !card.node.closed && (task.state === "startable" || task.state === "running")
        busy: card.starting
        text: Tr.text(card.node.active ? "journey-worlds.continue" : "journey-worlds.world_card_play")
        onClicked: card.playWanted()
    }
    Label {
        visible: card.node.pending
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        text: Tr.text("journey-worlds.stop_pending")
        color: Ink.soft
    }
}

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The card of a task.
Column {
    id: card

    required property chapterNodeData node
    required property ChapterMap map
    property bool starting: false
    readonly property bool live: map.followed
    readonly property bool locked: node.locked

    signal playWanted

    width: 300
    spacing: 14

    TaskHead { node: card.node }
    StagePager {
        id: stages
        visible: !card.locked
        node: card.node
        live: card.live
        roomy: !card.node.plusNode
    }
    Item {
        visible: card.node.plusNode && !card.locked
        width: parent.width
        height: 44

        SkinableImage { address: "common/chest"; grey: card.map.endpoint.done; width: 44; height: 44 }
        Label {
            x: 52
            width: 248
            height: 44
            verticalAlignment: Text.AlignVCenter
            font.pixelSize: Theme.size.small
            text: Tr.text(card.map.endpoint.done ? "journey-worlds.already_collected" : "journey-worlds.task_plus_bonus", {amount: ""})
        }
    }
    Paragraph {
        visible: card.locked
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        text: Tr.text("journey-worlds.task_plus_locked")
    }
    DefaultButton {
        visible: stages.jokers > 0 && !card.node.closed && JourneyGuide.view === 0 // the totem speaks of playing
        width: parent.width
        height: 50
        text: Tr.text("journey-worlds.finish_with_jokers")
        icon: "icons/joker"
        follows: JourneyWorlds.acting
        onClicked: JourneyWorlds.finishWithJokers(card.node.index, stages.page + 1, stages.jokers)
    }
    DefaultButton {
        objectName: "unlock-btn"
        visible: card.locked && card.live
        kind: DefaultButton.Primary
        width: parent.width
        height: 74
        text: Tr.text("journey-worlds.unlock_for", {keys: card.node.keys})
        follows: JourneyWorlds.acting
        onClicked: JourneyWorlds.unlockPlusNode(card.node.index, card.node.keys)
    }
    PlayButton {
        visible: card.live && !card.node.closed && !card.node.done && !JourneyGuide.closesCard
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

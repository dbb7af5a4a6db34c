import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The card of a compass, which finds something when it is followed.
Column {
    id: card

    required property chapterNodeData node
    required property ChapterMap map
    property bool starting: false

    signal playWanted

    width: 300
    spacing: 16

    Headline { width: parent.width; horizontalAlignment: Text.AlignHCenter; text: Tr.text("journey-worlds.event_random") }
    Item {
        width: 300
        height: 220

        Glow { anchors.centerIn: parent; width: 340; height: 300; color: Theme.color.art; opacity: 0.7 }
        SkinableImage {
            anchors.centerIn: parent
            address: card.node.done
                ? "journeyworlds/chapter/events/random/general/preview/" + (card.node.stageConfigs[0]?.eventName ?? "Undefined")
                : "journeyworlds/compass icon"
            width: 200
            height: 200
        }
    }
    Paragraph {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        text: Tr.text(
            card.node.done ? "journey-worlds.event_random_done"
                : card.node.closed ? "journey-worlds.stop_pending"
                : "journey-worlds.event_random_desc"
        )
    }
    PlayButton {
        visible: card.map.followed && !card.node.closed && !card.node.done
        text: Tr.text("journey-worlds.event_random_play")
        onClicked: card.playWanted()
    }
}

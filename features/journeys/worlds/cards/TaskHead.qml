import QtQuick
import Casino.GameList
import Casino.JourneyWorlds
import Casino.Ui

/// What is to be done, and in which game.
Item {
    id: head

    required property chapterNodeData node
    property bool small: false

    width: 300
    height: small ? 92 : 153

    SimpleGameIcon {
        id: tile
        visible: head.node.gameSlug !== ""
        game: head.node.gameSlug
        width: head.small ? 76 : 128
        height: head.small ? 91 : 153
        interactable: false
        Accessible.ignored: true
    }
    Plate {
        look: "card"
        visible: !tile.visible
        width: tile.width
        height: tile.height

        SkinableImage { anchors.centerIn: parent; address: "icons/free spins"; width: parent.width * 0.74; height: width }
    }
    SkinableImage { visible: head.node.isGoldenSlotTask; address: "rewards/goldenslot"; x: tile.width - 34; y: -12; width: 46; height: 46 }
    Headline {
        id: title
        x: tile.width + 14
        y: head.small ? 2 : 10
        width: head.width - x
        height: head.small ? 54 : 62
        text: head.node.taskKey ? Tr.text(head.node.taskKey) : ""
        font.pixelSize: head.small ? Theme.size.tile : Theme.size.title
        fontSizeMode: Text.Fit
        verticalAlignment: head.small ? Text.AlignVCenter : Text.AlignBottom
    }
    Label {
        visible: !head.small
        x: title.x
        y: 76
        width: title.width
        text: Tr.text(
            head.node.gameSlug ? "journey-worlds.in_this_game"
                : head.node.isGoldenSlotTask ? "journey-worlds.in_golden_game"
                : "journey-worlds.in_all_games"
        )
        color: Ink.soft
        font.pixelSize: Theme.size.small
    }
    StarBar {
        visible: !head.node.plusNode && !head.node.pending
        stars: head.node.stageAmountCollected
        size: head.small ? 32 : 46
        x: title.x - 2
        y: head.small ? 56 : 104
    }
}

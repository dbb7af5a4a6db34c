import QtQuick
import Casino.GameList
import Casino.JourneyWorlds
import Casino.Ui

/// A task as it was, or as it would be. Its tail points at the stop that it belongs to.
Plate {
    id: preview

    required property changedTask task
    property bool fresh: false

    look: fresh ? "best" : "card"
    width: 330
    height: 170

    Rectangle {
        z: -1
        radius: 3
        color: AssetManager.color("journeyworlds/palette/" + (preview.fresh ? "freshTail" : "tail"))
        x: (parent.width - width) / 2
        y: parent.height - 18
        width: 30
        height: 30
        rotation: 45
    }
    SimpleGameIcon {
        id: tile
        visible: preview.task.gameSlug !== ""
        game: preview.task.gameSlug
        interactable: false
        x: 14
        y: 14
        width: 119
        height: 142
        Accessible.ignored: true
    }
    SkinableImage { visible: !tile.visible; address: "icons/free spins"; x: 22; y: 34; width: 102; height: 102 }
    Column {
        x: 146
        width: parent.width - x - 12
        anchors.verticalCenter: parent.verticalCenter
        spacing: Theme.space.row

        Headline {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            text: Tr.text(preview.task.taskKey)
            font.pixelSize: Theme.size.section
        }
        Headline {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            text: Tr.text(preview.task.stageKey, preview.task.stageWords)
            color: Ink.value
            font.pixelSize: Theme.size.title
        }
    }
}

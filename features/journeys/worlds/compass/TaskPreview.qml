import QtQuick
import Casino.GameList
import Casino.JourneyWorlds
import Casino.Ui

/// A task as it was, or as it would be.
Card {
    id: preview

    required property changedTask task
    property string stone

    width: 250
    height: 262

    SkinableImage { visible: preview.stone !== ""; address: preview.stone; x: 18; y: 44; width: 100; height: 76 }
    SimpleGameIcon {
        id: tile
        visible: preview.task.gameSlug !== ""
        game: preview.task.gameSlug
        interactable: false
        x: preview.stone ? 130 : 71
        y: 16
        width: 108
        height: 129
        Accessible.ignored: true
    }
    SkinableImage { visible: !tile.visible; address: "icons/free spins"; x: preview.stone ? 134 : 75; y: 24; width: 100; height: 100 }
    Headline {
        x: 12
        y: 156
        width: 226
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.NoWrap
        text: Tr.text(preview.task.taskKey)
        font.pixelSize: Theme.size.tile
    }
    Label {
        x: 12
        y: 188
        width: 226
        horizontalAlignment: Text.AlignHCenter
        text: Tr.text(preview.task.stageKey, preview.task.stageWords)
        font.pixelSize: Theme.size.small
        color: Ink.soft
    }
}

import QtQuick
import Casino.FishNChips
import Casino.Ui

/// Opens the sea beside the game, and tells of the catch while that is closed. Its fish winks now and then.
TeaserTile {
    id: tile

    tone: TeaserTile.Sea
    title: Tr.text("fishnchips.title")
    picture: "fishnchips/tile"
    brief: FishNChips.fishRoundTotal + (FishNChips.fishLimit > 0 ? "/" + FishNChips.fishLimit : "")
    line: Tr.text("fishnchips.balance", {fish: FishNChips.fishTotal})
    progress: FishNChips.fishLimit > 0 ? Math.min(1, FishNChips.fishRoundTotal / FishNChips.fishLimit) : 0
    Component.onCompleted: FishNChips.lookUpUnasked()

    SkinableImage {
        id: lid
        visible: !tile.locked
        x: 55
        y: 46
        width: 7
        height: 7
        address: "fishnchips/lid"
        transform: Scale { id: eye; origin.y: 3; yScale: 0 }
    }
    SequentialAnimation {
        id: wink
        running: tile.visible && !tile.locked
        loops: Animation.Infinite
        PauseAnimation { duration: 4000 + Math.floor(Math.random() * 6) * 1000 }
        NumberAnimation { target: eye; property: "yScale"; to: 1; duration: 100; easing.type: Easing.OutCubic }
        NumberAnimation { target: eye; property: "yScale"; to: 0; duration: 200; easing.type: Easing.OutCubic }
    }
    Badge { visible: !tile.locked; x: 4; y: 4; size: Theme.size.least; kind: Badge.Best; text: FishNChips.fishTotal }
}

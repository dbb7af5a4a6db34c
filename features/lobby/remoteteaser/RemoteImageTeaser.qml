import QtQuick
import Casino.Ui

/// A tile that is the backend's picture. Without the picture it is a plain tile that still works.
TeaserTile {
    id: tile

    readonly property var given: teaser.parameters
    readonly property string asset: given.asset ?? ""
    readonly property bool isWide: teaser.type === TeaserType.Lobby || teaser.type === TeaserType.Rotation
    readonly property bool isPoster: teaser.type === TeaserType.Big
    readonly property bool isFlat: face === "FlatTile.qml"
    /// A square of a bar is too small for a picture with words.
    readonly property bool isIcon: teaser.type === TeaserType.Bar && width <= Theme.measure.touchAlone

    title: Tr.text("remoteteaser.title")
    picture: "icons/shining star"
    plain: asset === "" || image.hasFailed || isIcon
    teaserAction: given.action ?? ""
    parameters: given.parameters ?? []
    callToAction: Tr.text(
        teaserAction.startsWith("start_") ? "teaser.play"
            : teaserAction === "open_shop" ? "confirmation.to_shop"
            : "div.show"
    )
    onClicked: if (image.hasFailed) image.load()

    RemoteImage {
        id: image
        anchors {
            fill: parent
            margins: tile.isPoster ? 5 : 0
            rightMargin: tile.isPoster ? 5 : tile.isFlat && clock.visible ? clock.width + 8 : 0
        }
        anchors.bottomMargin: tile.isPoster ? 5 : tile.face === "ButtonTile.qml" && clock.visible ? clock.height : 0
        url: tile.isIcon ? "" : tile.asset
        radius: tile.isPoster ? Theme.radius.offer - 5 : Theme.radius.tile
        fills: tile.isPoster || tile.isWide
        whole: tile.isWide
    }
    BusyRing {
        visible: !tile.plain && !image.ready
        anchors.centerIn: parent
        width: 36
        height: 36
    }
    TimeLeft {
        id: clock
        visible: !tile.plain && !tile.isPoster && tile.time !== "" && !(tile.isFlat && tile.width < 230)
        x: tile.isWide ? 14 : tile.isFlat ? tile.width - width - 10 : (tile.width - width) / 2
        y: tile.isFlat ? (tile.height - height) / 2 : tile.height - height - 7
        scale: Math.min(1, (tile.width - Theme.space.row) / width)
        text: tile.time
    }
    PosterCall {
        visible: tile.isPoster && !tile.plain
        tile: tile
        offered: tile.teaserAction !== ""
    }
}

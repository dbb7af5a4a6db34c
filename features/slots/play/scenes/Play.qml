import QtQuick
import Casino.Play
import Casino.Ui

/// A game on its page, and what the player has around it.
Scene {
    id: scene

    readonly property bool playing: BaseScenes.state === BaseScenes.Playing
    /// Highrollers play in golden light.
    readonly property bool highroller: parameter.highroller ?? false
    /// Kept free for a list of tiles.
    readonly property real side: 120
    /// On a tablet there is room below a game and the panel beside it.
    readonly property bool tilesBelow: width < 1200 && panel.used > 0
    readonly property real rowBelow: 152

    shown: false
    opacity: BaseScenes.ahead ? 0 : 1

    Keys.onEscapePressed: PlayScene.goBack()
    Keys.onBackPressed: PlayScene.goBack()

    GameArt { anchors.fill: parent }
    Beams {
        visible: scene.highroller
        anchors.centerIn: parent
        width: 1.5 * scene.width
        height: width
        color: Theme.color.rays
    }
    SideTiles {
        id: left
        type: TeaserType.Tab
        inView: scene.playing && (!panel.taken || scene.tilesBelow)
        orientation: scene.tilesBelow ? ListView.Horizontal : ListView.Vertical
        below: Qt.rect(0, scene.height - scene.rowBelow, scene.width - 12, scene.rowBelow)
        onTeaserClicked: tile => PlayScene.showGameTeaser(tile.teaser.feature)
    }
    SideTiles {
        id: right
        type: TeaserType.TabRight
        atRight: true
        inView: scene.playing && !panel.taken
    }
    GamePanel {
        id: panel
        x: Stage.notch
        y: Theme.measure.topBar
        width: scene.width - 2 * x
        height: scene.height - y - 6
    }
    Item {
        id: room

        readonly property real above: strip.height + 2
        readonly property real before: left.count > 0 && panel.used === 0 ? scene.side : 0
        readonly property real behind: right.count > 0 && panel.used === 0 ? scene.side : 0

        x: panel.x + before
        y: panel.y + above
        width: panel.width - panel.used - before - behind
        height: panel.height - above - (scene.tilesBelow ? scene.rowBelow : 0)

        PageFrame {
            id: page

            /// Between two pixels of the screen a page would be blurred.
            function onPixels(units: real): real {
                return Math.round(units * Stage.density) / Stage.density;
            }

            // In the middle of the screen, as far as the tiles leave room for it.
            x: onPixels(room.x + Math.max(0, Math.min(room.width - width, (panel.width - panel.used - width) / 2 - room.before))) - room.x
            y: onPixels(room.y + (room.height - height) / 2) - room.y
            width: onPixels(Math.min(room.width, room.height * ratio))
            height: onPixels(width / ratio)
            ratio: PlayScene.aspectRatio || room.width / room.height
        }
    }
    GameStrip {
        id: strip
        z: 1 // a skin may hang something from the top bar
        x: room.x + (room.before > 0 ? Theme.space.tile : Theme.space.edge) // in line with the back button
        y: scene.playing ? topBar.height - 2 : -height - 20
        width: room.width - 2 * (x - room.x)

        Behavior on y { NumberAnimation { duration: BaseScenes.barTime; easing.type: Easing.OutCubic } }
    }
    TopBar {
        id: topBar
        width: scene.width
        y: scene.playing ? 0 : -height - 20
        inGame: true
        title: PlayScene.title
        titleLook: scene.highroller ? "gold" : "moon"
        leading: IconButton {
            glyph: "back"
            name: Tr.text("lobby.home")
            onClicked: PlayScene.leave()
        }

        Behavior on y { NumberAnimation { duration: BaseScenes.barTime; easing.type: Easing.OutCubic } }
    }
}

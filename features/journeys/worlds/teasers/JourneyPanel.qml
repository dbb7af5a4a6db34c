pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.MapKit
import Casino.Play
import Casino.Ui

/// The journey beside the game: a small map that follows the player, and the task below it.
GameTeaserPanel {
    id: panel

    readonly property chapterNodeData node: JourneyWorlds.activeNode
    readonly property string kind: node.kind
    readonly property bool isTask: kind === "task" || kind === "plus"
    readonly property bool isTimed: kind === "multiplier" || kind === "shortcut"
    /// The task is finished, and the way goes on over the map.
    readonly property bool over: isTask && node.stageAmountAchieved >= node.stageConfigs.length
    /// The task has to be played in another game.
    readonly property bool elsewhere: isTask && !over && node.gameSlug !== "" && !node.isGoldenSlotTask && node.gameSlug !== PlayScene.game
    property bool expanded: true
    onOverChanged: if (over) expanded = true // its rewards are collected there
    /// Whether the last task had something to collect.
    property bool waited: false

    width: 336
    help: "journeyworlds/scenes/journeyworldhelpscene"
    helpParameter: ({topic: "tasks"})
    loading: small.loading && !small.map
    swipes: !pager.touched
    onNodeChanged: {
        // a screen above the game leads on by itself
        if (isTask && waited && !node.hasCollectables && PlayScene.uncovered)
            JourneyScenes.openChapter();
        waited = isTask && node.hasCollectables;
    }

    Component.onCompleted: waited = isTask && node.hasCollectables

    JourneyPanelMap { id: small }
    TapPlate {
        id: window
        x: -2
        y: -2
        width: parent.width + 4
        height: panel.isTask && !panel.expanded ? 400 : !panel.isTask && !panel.isTimed ? 296 : jokers.visible ? 176 : 230
        clip: true
        onTapped: JourneyScenes.openChapter()

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("journey-worlds.open_map")
        Accessible.onPressAction: window.click()
        Behavior on height { NumberAnimation { duration: 500; easing.type: Easing.InOutBack } }

        MapCamera {
            id: camera
            anchors.fill: parent
            free: false
            mapSize: small.map ? small.map.size : Qt.size(1280, 720)
            zoom: 0.62
            following: small.map !== null
            followed: small.map ? small.map.marker.place : Qt.point(0, 0)

            Repeater {
                model: small.map ? [small.map] : []
                ChapterMapView {
                    required property ChapterMap modelData
                    map: modelData
                    mute: true
                    enabled: false
                    // once the camera knows how large the map is
                    Timer { interval: 0; running: true; onTriggered: camera.jumpTo(camera.followed) }
                }
            }
        }
    }
    Rectangle { // its round corners cover the map's
        anchors { fill: window; margins: -6 }
        color: "transparent"
        radius: 20
        border { width: 8; color: AssetManager.color("journeyworlds/palette/frame") }
    }
    Column {
        y: window.height + 16
        width: parent.width
        spacing: 10

        TaskHead { visible: panel.isTask; node: panel.node; small: true; width: parent.width }
        Item {
            visible: panel.isTask
            width: parent.width
            height: panel.expanded ? pager.height : 0
            clip: true

            Behavior on height { NumberAnimation { duration: 500; easing.type: Easing.InOutBack } }
            StagePager { id: pager; node: panel.node; roomy: false; width: parent.width }
        }
        DefaultButton {
            id: jokers
            visible: panel.isTask && panel.expanded && pager.jokers > 0
            width: parent.width
            height: 44
            text: Tr.text("journey-worlds.finish_with_jokers")
            icon: "icons/joker"
            follows: JourneyWorlds.acting
            onClicked: JourneyWorlds.finishWithJokers(panel.node.index, pager.page + 1, pager.jokers)
        }
        DefaultButton {
            visible: panel.isTask
            width: parent.width
            height: 44
            kind: panel.elsewhere || (panel.over && !panel.waited) ? DefaultButton.Primary : DefaultButton.Secondary
            text: Tr.text(panel.over ? "journey-worlds.open_map" : panel.elsewhere ? "journey-worlds.to_its_game"
                : panel.expanded ? "div.hide" : "div.show")
            onClicked: {
                if (panel.over)
                    JourneyScenes.openChapter();
                else if (panel.elsewhere)
                    GamesManager.playGame(panel.node.gameSlug, {event: JourneyWorlds.name});
                else
                    panel.expanded = !panel.expanded;
            }
        }
        Repeater {
            model: panel.isTimed ? 1 : 0
            TimeBody { node: panel.node; map: small.map; inGame: true; width: 300 }
        }
        Column {
            visible: !panel.isTask && !panel.isTimed
            width: parent.width
            spacing: 14

            SkinableImage {
                anchors.horizontalCenter: parent.horizontalCenter
                address: "journeyworlds/compass icon"
                width: 120
                height: 120
            }
            Paragraph {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.size.tile
                text: Tr.text(JourneyWorlds.journeyStarted ? "journey-worlds.panel_choose" : "journey-worlds.panel_begin")
            }
            DefaultButton {
                width: parent.width
                height: Theme.measure.big
                kind: DefaultButton.Primary
                text: Tr.text("journey-worlds.open_map")
                onClicked: JourneyWorlds.journeyStarted ? JourneyScenes.openChapter() : JourneyWorlds.openMainScene()
            }
        }
    }
}

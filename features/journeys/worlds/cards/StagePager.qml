pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The stages of a task, one a page. It stays on its page while the task goes on, and turns when one is collected.
Plate {
    id: pager

    required property chapterNodeData node
    /// The player is in this chapter: what is won can be collected.
    property bool live: true
    property bool roomy: true
    readonly property int count: node.stageConfigs.length
    readonly property int page: pages.currentIndex
    readonly property int jokers: live ? JourneyTools.jokersFor(node, page) : 0
    /// A finger is on the pages, which may turn them.
    readonly property bool touched: count > 1 && (ground.pressed || pages.dragging || before.pressed || after.pressed)
    property int shown: -1
    property int collected: 0

    function follow() {
        if (node.index !== shown || node.stageAmountCollected !== collected)
            turn();
        shown = node.index;
        collected = node.stageAmountCollected;
    }
    function turn() {
        pages.currentIndex = node.shownStage;
    }

    look: "tray"
    width: 300
    height: roomy ? 206 : 176
    onNodeChanged: follow()
    Component.onCompleted: {
        shown = -1;
        follow();
    }

    // With another number of pages the list goes back to the first, and doesn't scroll while it changes.
    Timer { id: soon; interval: 0; onTriggered: pager.turn() }
    ListView {
        id: pages
        objectName: "stages"
        anchors.fill: parent
        clip: true
        orientation: ListView.Horizontal
        snapMode: ListView.SnapOneItem
        highlightRangeMode: ListView.StrictlyEnforceRange
        highlightMoveDuration: 400
        boundsBehavior: Flickable.StopAtBounds
        model: pager.count
        cacheBuffer: 1000
        onModelChanged: soon.start()

        TapArea { id: ground; parent: pages.contentItem }
        delegate: TaskStage {
            required property int index
            node: pager.node
            stage: index
            live: pager.live
            roomy: pager.roomy
            width: pages.width
            height: pages.height
        }
    }
    IconButton {
        id: before
        visible: pager.count > 1 && pager.page > 0
        glyph: "back"
        name: Tr.text("journey-worlds.stage_before")
        width: 44
        height: 44
        x: 10
        y: pager.roomy ? 54 : 38
        onClicked: pages.decrementCurrentIndex()
    }
    IconButton {
        id: after
        visible: pager.count > 1 && pager.page < pager.count - 1
        glyph: "next"
        name: Tr.text("journey-worlds.stage_after")
        width: 44
        height: 44
        x: pager.width - 54
        y: pager.roomy ? 54 : 38
        onClicked: pages.incrementCurrentIndex()
    }
    Row {
        visible: pager.count > 1
        anchors.horizontalCenter: parent.horizontalCenter
        y: pager.height - 15
        spacing: 7

        Repeater {
            model: pager.count
            Rectangle {
                required property int index
                width: index === pager.page ? 22 : 8
                height: 8
                radius: 4
                color: AssetManager.color("journeyworlds/palette/" + (index === pager.page ? pager.node.stone : "dot"))
            }
        }
    }
}

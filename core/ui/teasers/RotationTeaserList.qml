pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The banner: one teaser at a time, and the next one after a while, by a swipe or by its dot.
Item {
    id: banner

    /// Seconds that a page stays; 0: until the player turns it.
    property real rotationTime: 5
    readonly property alias count: teasers.count
    readonly property alias page: pages.currentIndex
    /// Pictures and badges stand out of a tile.
    readonly property real overhang: Theme.space.tile

    /// Between two pages.
    readonly property bool turning: Math.abs(pages.contentX - (pages.currentItem?.x ?? 0)) >= 1

    function showFirst() {
        pages.currentIndex = 0;
    }

    implicitWidth: 300
    implicitHeight: 100
    onVisibleChanged: if (visible) showFirst()

    ListView {
        id: pages
        anchors { fill: parent; margins: -banner.overhang; leftMargin: -banner.overhang / 2; rightMargin: -banner.overhang / 2 }
        clip: banner.turning // what is clipped costs draw batches of its own
        orientation: ListView.Horizontal
        snapMode: ListView.SnapOneItem
        highlightRangeMode: ListView.StrictlyEnforceRange
        highlightMoveDuration: 2 * Theme.motion.screen
        highlightMoveVelocity: -1
        boundsBehavior: Flickable.StopAtBounds
        interactive: count > 1
        cacheBuffer: Math.max(0, teasers.count * banner.width)
        onCurrentIndexChanged: if (stay.running) stay.restart()
        model: TeaserListModel {
            id: teasers
            type: TeaserType.Rotation
            onRowsInserted: arrival.restart()
        }
        delegate: Item {
            id: sheet

            required property var teaser
            required property int index

            width: pages.width
            height: pages.height
            // The others lie over the banner's neighbours: they may neither be seen nor take a tap.
            visible: banner.turning || ListView.isCurrentItem

            TeaserHolder {
                anchors.centerIn: parent
                width: banner.width
                height: banner.height
                teaser: sheet.teaser
                bubble: tip
                onFailed: teasers.drop(sheet.index)
            }
        }
    }
    Plate {
        look: "pill"
        visible: teasers.count > 1
        anchors { right: parent.right; bottom: parent.bottom; margins: Theme.space.row }
        width: dots.width * dots.scale + Theme.space.row
        height: 20

        PageDots {
            id: dots
            anchors.centerIn: parent
            scale: Math.min(0.8, 0.45 * banner.width / Math.max(1, width))
            count: teasers.count
            current: pages.currentIndex
            onChosen: page => pages.currentIndex = page
        }
    }
    LockedBubble { id: tip }
    Attention { id: attention }
    // Once the view knows of the new page.
    Timer { id: arrival; interval: 0; onTriggered: banner.showFirst() }
    Timer {
        id: stay
        interval: banner.rotationTime * 1000
        repeat: true
        running: attention.paid && banner.rotationTime > 0 && teasers.count > 1 && !pages.moving
        onTriggered: pages.currentIndex = (pages.currentIndex + 1) % teasers.count
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.Ui

/// The road of the ranks. It begins at the club's own.
Item {
    id: page

    ListView {
        id: road

        /// It comes from the screen's edge, or from behind the rail, and goes on to the other edge.
        readonly property real before: Stage.width < 1280 ? after : 8
        readonly property real after: Theme.space.edge + Stage.notch

        anchors { fill: parent; leftMargin: -before; rightMargin: -after }
        clip: true
        orientation: ListView.Horizontal
        leftMargin: 20 + before
        rightMargin: 60 + after
        spacing: 0
        cacheBuffer: 4000
        boundsBehavior: Flickable.DragOverBounds
        model: RecordModel { id: rows; records: ClubRanks.cards; key: "rank" }
        delegate: RankCard {
            required property int index

            height: road.height
            raised: index % 2 === 1
            isLast: index === road.count - 1
        }
    }
    ScrollTo { id: scroll; view: road; duration: 1000; easing: Easing.InOutQuad }
    Timer {
        interval: 200
        running: true
        // Not to its card, which a long road makes only on the way there.
        onTriggered: if (road.count > 0) scroll.scrollTo(
            Qt.point(road.originX + rows.rowOf(String(Clubs.club.rank)) * road.contentWidth / road.count - 60 - road.before, road.contentY),
            null
        )
    }
}

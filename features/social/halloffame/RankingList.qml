pragma ComponentBehavior: Bound

import QtQuick
import Casino.HallOfFame
import Casino.Ui

/// All places of a ranking. More of them come as the end draws near; the player's own stays in sight.
Item {
    id: page

    ListView {
        id: list
        width: parent.width
        height: parent.height - (own.visible ? own.height + Theme.space.row : 0)
        clip: true
        spacing: Theme.space.row
        cacheBuffer: 500
        reuseItems: true
        boundsBehavior: Flickable.StopAtBounds
        model: RecordModel { records: HallOfFame.rows; key: "key" }
        delegate: Loader {
            id: line

            required property hallRow record
            required property int index
            readonly property bool isPlace: record.place > 0

            function show() {
                setSource(isPlace ? "PlaceRow.qml" : "PrizeHeader.qml", {row: Qt.binding(() => line.record), index: index});
            }

            width: list.width
            height: isPlace ? 72 : 44
            ListView.onPooled: visible = false
            ListView.onReused: visible = true
            onIsPlaceChanged: if (item) show()
            Component.onCompleted: show()
        }
        onContentYChanged: if (contentHeight > 0 && contentY + height > originY + contentHeight - 400) HallOfFame.loadMoreItems()
    }
    PlaceRow {
        id: own
        visible: row.place > 0
        y: parent.height - height
        width: parent.width
        height: 76
        row: HallOfFame.ownRow
        index: 10
    }
    Connections {
        target: HallOfFame

        function onShownChanged() {
            if (HallOfFame.type + HallOfFame.period !== page.shown)
                list.positionViewAtBeginning();
            page.shown = HallOfFame.type + HallOfFame.period;
        }
    }
    property string shown: HallOfFame.type + HallOfFame.period
}

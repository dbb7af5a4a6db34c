pragma ComponentBehavior: Bound

import QtQuick
import Casino.League
import Casino.Ui

/// All divisions in one list. It glides to the player's own row by itself.
Item {
    id: page

    /// A tablet's rows have no gap for the button: it gets the lowest part of the page.
    readonly property bool tight: width < 600

    /// Rows have different heights, so the list is asked where it would stand.
    function glideTo(row: int, place: int) {
        glide.stop();
        glide.from = list.contentY;
        list.positionViewAtIndex(row, place);
        glide.to = list.contentY;
        list.contentY = glide.from;
        glide.start();
    }

    ListView {
        id: list
        anchors { fill: parent; bottomMargin: page.tight && way.visible ? way.height + 12 : 0 }
        clip: true
        spacing: Theme.space.row
        cacheBuffer: 500
        reuseItems: true
        bottomMargin: page.tight ? 0 : way.height + 12 // the last row can be pulled out from under the button
        boundsBehavior: Flickable.StopAtBounds
        onDraggingChanged: if (dragging) glide.stop()
        model: RecordModel { records: League.rows; key: "key" }
        delegate: Loader {
            id: line

            required property leagueRow record
            readonly property string file: record.isPlayer ? "LeagueUser" : record.isHead ? "LeagueHead" : "LeagueLine"

            function show() {
                setSource(`${file}.qml`, {row: Qt.binding(() => line.record)});
            }

            width: list.width
            height: record.isPlayer ? (record.own ? Theme.measure.ownRow : Theme.measure.row) : record.isHead ? (record.open ? 92 : 60) : 30
            ListView.onPooled: visible = false
            ListView.onReused: visible = true
            onFileChanged: if (item) show()
            Component.onCompleted: show()
        }
    }
    ScrollMark { // who has no place yet sees the divisions alone
        list: list
        parent: page
        visible: League.ownRow < 0 && list.visibleArea.heightRatio < 1
        x: page.width + 8
    }
    IconButton { // between the names and the numbers
        id: way

        readonly property bool isBelow: list.contentY - list.originY > page.height / 2

        visible: isBelow || League.ownRow > 5
        x: page.tight ? (page.width - width) / 2 : page.width * (isBelow ? 0.42 : 0.36)
        y: parent.height - height - (page.tight ? 0 : 12)
        glyph: isBelow ? "up" : "down"
        name: Tr.text(isBelow ? "league.to_top" : "league.to_own")
        onClicked: isBelow ? page.glideTo(0, ListView.Beginning) : page.glideTo(League.ownRow, ListView.Center)
    }
    NumberAnimation {
        id: glide
        target: list
        property: "contentY"
        duration: 1000
        easing.type: Easing.InOutQuad
        // Rows that were only guessed at have got their heights on the way.
        onFinished: {
            if (list.contentY - list.originY < 200)
                list.positionViewAtBeginning();
            else
                list.returnToBounds();
        }
    }
    Timer {
        interval: 500
        running: League.divisions.state === Loading.Ready && League.ownRow >= 0
        onTriggered: page.glideTo(League.ownRow, ListView.Center)
    }
}

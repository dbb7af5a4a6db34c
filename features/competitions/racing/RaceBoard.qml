pragma ComponentBehavior: Bound

import QtQuick
import Casino.Racing
import Casino.Ui

/// Who is where. Rows glide to their new places now and then, not with every overtaking.
Plate {
    id: board

    required property RaceField field
    property int interval: 5000
    /// Address of a picture of what the places bring, if that stands in the rows.
    property string prize
    /// What they race with, without the number of its colour.
    property string mounts
    /// The laps of the race, if each stands in its row.
    property int laps: 0
    /// Above what stands at the panel's foot.
    readonly property real rowHeight: Math.min(58, (430 - title.height) / Math.max(1, list.count))

    look: "panel"
    x: 16
    y: 84
    width: parent.width - 32
    height: title.height + list.count * rowHeight + 36

    Headline { id: title; x: 18; y: 12; width: parent.width - 36; text: Tr.text("racing.board"); font.pixelSize: Theme.size.section }
    Repeater {
        id: list
        model: board.field

        Plate {
            id: row

            required property var figure
            property int place: figure.place
            property int lap
            property string reward

            function follow() {
                place = figure.place;
                lap = figure.lap;
                reward = board.field.rewardTextAt(place);
            }

            look: figure.own ? "own" : "row"
            x: 12
            y: title.height + 20 + (place - 1) * board.rowHeight
            width: board.width - 24
            height: board.rowHeight - 6
            Component.onCompleted: follow()

            Behavior on y { NumberAnimation { duration: 300; easing.type: Easing.InOutQuad } }
            Timer { interval: board.interval; repeat: true; running: board.visible; onTriggered: row.follow() }
            Connections { target: board; function onVisibleChanged() { row.follow(); } }
            // Who joins gets a place after all rows are there.
            Connections { target: board.field; function onCountChanged() { row.follow(); } }

            Caption { x: 8; width: 34; height: row.height; text: row.place; size: Theme.size.title; color: Ink.value }
            RaceDriver {
                id: driver
                x: 46
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(42, row.height - 4)
                userId: row.figure.userId
                own: row.figure.own
            }
            NameLabel {
                x: 98
                y: board.laps > 0 ? row.height / 2 - 20 : (row.height - height) / 2
                width: note.x - x - 6
                text: row.figure.own ? UserData.userName : driver.name
            }
            Label {
                visible: board.laps > 0
                x: 98
                y: row.height / 2 + 2
                width: note.x - x - 6
                text: Tr.text("racing.lap", {lap: row.lap, laps: board.laps})
                color: Ink.soft
                font.pixelSize: Theme.size.small
            }
            Amount {
                id: note
                anchors { right: picture.left; rightMargin: 4; verticalCenter: parent.verticalCenter }
                width: Math.min(implicitWidth, 90)
                text: board.prize ? row.reward : ""
                font.pixelSize: Theme.size.tile
            }
            SkinableImage {
                id: picture
                anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
                width: board.prize ? 26 : board.mounts ? 42 : 0
                height: board.prize ? 26 : 42
                address: board.mounts ? board.mounts + row.figure.color : board.prize
            }
        }
    }
}

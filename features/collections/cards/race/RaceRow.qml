import QtQuick
import Casino.Cards
import Casino.Ui

/// Somebody in the race of a book. A tap turns the date into the time, and back.
TapPlate {
    id: row

    property raceRider record
    property bool own: false
    property bool showsTime: false
    readonly property bool taken: record.rank > 0
    readonly property bool known: own || record.name !== ""
    readonly property int medal: taken && record.rank < 4 ? record.rank : 0

    look: own ? "own" : taken ? "row" : "well"
    implicitWidth: 308
    implicitHeight: own ? 62 : 54
    interactable: taken
    onTapped: showsTime = !showsTime
    onRecordChanged: showsTime = false

    Accessible.role: taken ? Accessible.Button : Accessible.StaticText
    Accessible.name: taken ? record.rank + " " + name.text + " " + date.text : "–"
    Accessible.onPressAction: row.click()

    SkinableImage {
        x: 8
        anchors.verticalCenter: parent.verticalCenter
        width: 40
        height: 40
        address: row.medal ? "icons/medal " + row.medal : ""
    }
    Caption {
        visible: !row.medal
        x: 6
        width: 44
        anchors.verticalCenter: parent.verticalCenter
        text: row.taken ? row.record.rank : "–"
        size: 22
        family: Theme.font.display
        color: row.taken ? Ink.value : Ink.soft
    }
    AvatarDisc {
        visible: row.taken || row.own
        x: 56
        width: 44
        anchors.verticalCenter: parent.verticalCenter
        own: row.own
        player: row.own || !row.known ? undefined : CardRacing.avatarOf(row.record)
    }
    NameLabel {
        id: name
        x: row.taken || row.own ? 110 : 112
        width: date.x - x - 8
        anchors.verticalCenter: parent.verticalCenter
        text: row.own ? UserData.userName : row.taken && row.known ? row.record.name : "–"
    }
    Caption {
        id: date
        x: row.width - width - 14
        anchors.verticalCenter: parent.verticalCenter
        width: Math.min(implicitWidth, 92)
        text: !row.taken ? "–" : row.showsTime ? Format.time(row.record.collected) : Format.date(row.record.collected)
        size: Theme.size.small
        family: Theme.font.text
        color: Ink.soft

        Behavior on text {
            SequentialAnimation {
                NumberAnimation { target: date; property: "opacity"; to: 0; duration: 200 }
                PropertyAction { target: date; property: "text" }
                NumberAnimation { target: date; property: "opacity"; to: 1; duration: 200 }
            }
        }
    }
}

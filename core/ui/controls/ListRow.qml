import QtQuick
import Casino.Ui

/// A player in a ranking. Numbers end on one line, so that a list can be compared at a glance.
Plate {
    id: row

    property string place
    property string picture
    /// Shown in the place of a picture: AvatarData, or an object with the same members.
    property var player
    property string name
    property string line
    property string points
    property string pointsIcon: "icons/star"
    property string reward
    property string rewardIcon: "icons/chips"
    property bool own: false

    readonly property int medal: place === "1" || place === "2" || place === "3" ? Number(place) : 0
    readonly property bool narrow: width < 600
    /// Where the points end, in every row of a list, with a prize or without.
    readonly property real pointsEnd: narrow ? Math.min(width * 0.66, width - 156) : Math.min(width * 0.7, width - 200)

    look: own ? "own" : "row"
    implicitWidth: 872
    implicitHeight: own ? Theme.measure.ownRow : Theme.measure.row

    SkinableImage {
        address: row.medal > 0 ? "icons/medal " + row.medal : ""
        width: 46
        height: 46
        x: 37 - width / 2
        anchors.verticalCenter: parent.verticalCenter
    }
    Amount {
        text: row.medal > 0 ? "" : row.place
        width: 62
        x: 6
        anchors.verticalCenter: parent.verticalCenter
        horizontalAlignment: Text.AlignHCenter
    }
    AvatarDisc {
        id: avatar
        address: row.picture
        player: row.player
        own: row.own
        x: row.place ? 76 : 12
        anchors.verticalCenter: parent.verticalCenter
    }
    Column {
        x: avatar.x + avatar.width + 16
        width: (row.points ? sign.x : prize.x) - x - 8
        anchors.verticalCenter: parent.verticalCenter

        NameLabel {
            width: parent.width
            text: row.name
        }
        NameLabel {
            width: parent.width
            visible: text !== ""
            text: row.line
            color: Ink.soft
            font.pixelSize: 15
        }
    }
    Label {
        id: score
        text: row.points
        font.pixelSize: Theme.size.tile
        horizontalAlignment: Text.AlignRight
        x: row.pointsEnd - width
        anchors.verticalCenter: parent.verticalCenter
    }
    SkinableImage {
        id: sign
        address: row.points ? row.pointsIcon : ""
        width: 24
        height: 24
        x: Math.min(row.pointsEnd - (row.narrow ? 84 : 96), score.x - width - 6)
        anchors.verticalCenter: parent.verticalCenter
    }
    SkinableImage {
        id: prize
        address: row.reward ? row.rewardIcon : ""
        width: row.reward ? 32 : 0
        height: 32
        x: row.width - (row.reward ? (row.narrow && row.points ? 140 : 184) : 0)
        anchors.verticalCenter: parent.verticalCenter
    }
    Amount {
        text: row.reward
        font.pixelSize: row.narrow ? Theme.size.tile : Theme.size.title
        width: row.width - prize.x - prize.width - (row.narrow ? 20 : 30)
        x: row.width - width - (row.narrow ? 14 : 20)
        horizontalAlignment: Text.AlignRight
        anchors.verticalCenter: parent.verticalCenter
    }
}

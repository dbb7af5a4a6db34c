import QtQuick
import Casino.League
import Casino.Ui

/// Where the zone of those who move up ends, or that of those who move down begins.
Item {
    id: line

    required property leagueRow row
    readonly property bool up: row.isPromotionLine
    readonly property color tone: up ? Ink.done : Ink.danger

    Rectangle { y: (parent.height - height) / 2; width: sign.x - 12; height: 2; color: line.tone; opacity: 0.6 }
    Rectangle {
        x: sign.x + sign.width + 12
        y: (parent.height - height) / 2
        width: parent.width - x
        height: 2
        color: line.tone
        opacity: 0.6
    }
    Plate {
        id: sign
        look: "pill plain"
        anchors.centerIn: parent
        width: words.width + 36
        height: 30

        Label {
            id: words
            anchors.centerIn: parent
            width: Math.min(implicitWidth, line.width * 0.7)
            text: line.up
                ? Tr.text(
                    "league.promotion_line",
                    {amount: line.row.promotionRank, league: Tr.text("league.division_" + Math.max(1, line.row.division - 1))}
                )
                : Tr.text("league.relegation_line", {amount: line.row.relegationRank})
            color: line.up ? Ink.done : Ink.danger
            font.pixelSize: Theme.size.small
        }
    }
}

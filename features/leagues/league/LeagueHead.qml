import QtQuick
import Casino.League
import Casino.Ui

/// A division in the list of all: a slim band with its rewards, and how to move on where its ranking follows.
Plate {
    id: head

    required property leagueRow row

    look: row.open ? "chosen" : "row"

    Accessible.role: Accessible.StaticText
    Accessible.name: name.text

    component Prize: Row {
        id: prize
        property string what
        property alias amount: sum.text

        width: 150
        height: 42
        spacing: 8

        SkinableImage { anchors.verticalCenter: parent.verticalCenter; width: 26; height: 26; address: "icons/chips" }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            width: prize.width - 34

            NameLabel { width: parent.width; height: 18; text: prize.what; color: Ink.soft; font.pixelSize: Theme.size.least }
            Amount { id: sum; width: parent.width; height: 24; font.pixelSize: Theme.size.tile }
        }
    }

    LeagueCrest { x: 10; y: (parent.height - height) / 2; width: head.row.open ? 62 : 44; division: head.row.division }
    Headline {
        id: name
        x: 84
        y: 0
        width: prizes.x - x - 12
        height: 60
        text: Tr.text("league.division_" + head.row.division)
        verticalAlignment: Text.AlignVCenter
    }
    Row {
        id: prizes
        x: parent.width - width - 12
        y: 9
        spacing: 10

        Prize {
            width: head.width < 700 ? 180 : 230
            what: head.row.division > 1
                ? Tr.text("league.promotion_reward_next", {league: Tr.text("league.division_" + (head.row.division - 1))})
                : Tr.text("league.first_place_reward")
            amount: head.row.promotionReward
        }
        Prize {
            width: head.width < 700 ? 140 : 150
            opacity: head.row.retainingReward ? 1 : 0
            what: Tr.text("league.maintaining_reward")
            amount: head.row.retainingReward
        }
    }
    Row {
        id: ways

        /// For the two texts. The second is short, and the first takes what it leaves.
        readonly property real room: head.width - x - 12 - 2 * 16 - 3 * spacing

        visible: head.row.open
        x: 84
        y: 60
        spacing: 10

        Glyph { y: 3; width: 16; height: 16; name: "up"; color: Ink.done }
        Label {
            width: Math.min(implicitWidth, ways.room - relegation.width)
            text: (head.row.promotionRank ? Tr.text("league.promotion") + ": " + Tr.text("league.promotion_at", {amount: head.row.promotionRank}) + (head.row.promotionScore ? ", " + Tr.text("league.points_needed", {amount: head.row.promotionScore}) : "")
                : Tr.text("league.no_promotion"))
            color: Ink.done
            font.pixelSize: Theme.size.small
        }
        Glyph { y: 3; width: 16; height: 16; name: "down"; color: Ink.danger }
        Label {
            id: relegation
            width: Math.min(implicitWidth, ways.room / 2)
            text: (
                head.row.relegationRank
                    ? Tr.text("league.relegation") + ": " + Tr.text("league.relegation_at", {amount: head.row.relegationRank})
                    : Tr.text("league.no_relegation")
            )
            color: Ink.danger
            font.pixelSize: Theme.size.small
        }
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.JackpotLeaderboard
import Casino.Ui

/// A narrow row: a player with place and amount, or the gold ribbon of a goal that fills.
Item {
    id: entry

    required property leaderboardRow row
    /// The player's place while it counts to the new one.
    property int shownRank: row.rank
    readonly property var colors: AssetManager.palette("personaljackpotleague")

    Accessible.role: Accessible.StaticText
    Accessible.name: row.isGoal ? Tr.text("personaljackpotleague.goal", {amount: row.amountText})
        : Tr.text("personaljackpotleague.place", {rank: row.rank})

    Plate {
        visible: !entry.row.isGoal
        look: entry.row.own ? "own" : "row"
        anchors.fill: parent

        Amount {
            x: 6
            width: 40
            height: parent.height
            text: entry.shownRank + "."
            font.pixelSize: Theme.size.tile
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
        KnownPlayer { id: who; userId: entry.row.userId }
        AvatarDisc {
            id: face
            x: 50
            y: (parent.height - height) / 2
            width: 0.6 * parent.height
            player: entry.row.own || !who.player ? undefined : who.player
            own: entry.row.own
            ring: "league/frame_solo_"
        }
        NameLabel {
            x: face.x + face.width + 12
            y: entry.height / 2 - height
            width: parent.width - x - 10
            text: entry.row.own ? UserData.userName : who.name || Tr.text("clubs.someone")
            font.pixelSize: Theme.size.text
        }
        Amount {
            x: face.x + face.width + 12
            y: entry.height / 2
            width: parent.width - x - 10
            height: 24
            text: entry.row.amountText
            font.pixelSize: Theme.size.text
        }
    }
    SkinableImage {
        visible: entry.row.isGoal
        anchors.fill: parent
        address: "personaljackpotleague/ribbon"

        ProgressBar {
            x: 54
            y: parent.height - 25
            width: parent.width - x - 24
            height: 14
            progress: entry.row.finished ? 1 : entry.row.progress
        }
        SkinableImage { x: 16; y: 8; width: 34; height: 34; address: "icons/chips" }
        Caption {
            x: 54
            y: 6
            width: Math.min(implicitWidth, (parent.width - 78) * 0.56)
            height: 24
            text: entry.row.reward
            size: Theme.size.tile
            color: entry.colors.onGold
        }
        Caption {
            visible: !entry.row.finished
            x: parent.width - width - 24
            y: 8
            width: Math.min(implicitWidth, (parent.width - 78) * 0.4)
            height: 20
            text: entry.row.amountText
            size: Theme.size.small
            color: entry.colors.onGold
        }
        Tick { visible: entry.row.finished; x: parent.width - 48; y: 4; width: 24; height: 24 }
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.JackpotInfo
import Casino.Ui

/// The game with its jackpots, and who took one home last.
Card {
    id: card

    property string game
    /// JackpotWinnerScore; undefined as long as there is none.
    property var winner
    property int jackpots: 1

    RemoteImage {
        id: art
        url: card.game ? GamesManager.artwork(card.game) : ""
        radius: Theme.radius.tile
        x: Theme.space.inner
        y: Theme.space.inner
        width: card.width - 2 * x
        height: width * 140 / 256
    }
    Column {
        id: signs
        x: Theme.space.inner
        y: art.y + art.height + Theme.space.card
        width: art.width
        spacing: Theme.space.row

        Repeater {
            model: card.jackpots

            JackpotSign {
                required property int index
                game: card.game
                place: index
                height: 46
                width: Math.max(implicitWidth, signs.width)
                scale: Math.min(1, signs.width / width)
                transformOrigin: Item.Left
            }
        }
    }
    Column {
        visible: card.winner !== undefined
        width: parent.width
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Theme.space.edge
        spacing: Theme.space.line

        Label {
            anchors.horizontalCenter: parent.horizontalCenter
            text: Tr.text("jackpotinfo.last")
            color: Ink.soft
        }
        AvatarDisc {
            anchors.horizontalCenter: parent.horizontalCenter
            width: card.jackpots > 1 ? 64 : 104
            player: ({avatarUrl: card.winner?.avatarUrl ?? ""})

            Glow {
                z: -1
                anchors.centerIn: parent
                width: 260
                height: 220
                color: Theme.color.glowValue
                opacity: 0.5
            }
        }
        NameLabel {
            width: parent.width - 2 * Theme.space.inner
            anchors.horizontalCenter: parent.horizontalCenter
            horizontalAlignment: Text.AlignHCenter
            text: card.winner?.userName ?? ""
        }
        Amount {
            width: parent.width - 2 * Theme.space.inner
            anchors.horizontalCenter: parent.horizontalCenter
            horizontalAlignment: Text.AlignHCenter
            text: card.winner?.amount ?? ""
            font.pixelSize: Theme.size.big
        }
    }
}

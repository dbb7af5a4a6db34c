pragma ComponentBehavior: Bound

import QtQuick
import Casino.JackpotBet
import Casino.Ui

/// Asks for the bet that a game opens with. It closes with the bet.
PopupScene {
    id: scene

    /// How many jackpots it shows.
    property int jackpots: 0
    /// What a player should know before he chooses.
    property string fact: Tr.text("jackpotbet.description", {minBet: BetOptions.jackpotBet(session)})
    /// Tells which bets can win the first jackpot.
    property bool marksBets: jackpots > 0
    property bool asksForBet: true

    readonly property var session: parameter.session
    readonly property string game: parameter.game ?? ""
    readonly property var options: BetOptions.of(session, marksBets)

    title: Tr.text("jackpotbet.title")
    panelWidth: 760
    buttons: StandardButton { visible: scene.asksForBet; session: scene.session; onClicked: scene.closeScene(bet) }
    Component.onCompleted: {
        if (!game)
            console.error("[BetSelectScene] No game supplied!");
        if (!session)
            console.error("[BetSelectScene] No session supplied!");
    }

    Item {
        width: parent.width
        height: art.height

        RemoteImage {
            id: art
            url: scene.game ? GamesManager.artwork(scene.game) : ""
            radius: Theme.radius.tile
            width: 312
            height: 171

            Loader {
                x: -8
                y: -8
                source: ScenesManager.viewAt("goldenslot/buy icon")
                onLoaded: item.game = scene.game
            }
        }
        Column {
            id: beside
            x: art.width + Theme.space.edge
            width: parent.width - x
            anchors.verticalCenter: parent.verticalCenter
            spacing: scene.jackpots > 1 ? Theme.space.row : Theme.space.inner

            Repeater {
                model: scene.jackpots

                JackpotSign {
                    required property int index
                    anchors.horizontalCenter: parent.horizontalCenter
                    game: scene.game
                    place: index
                    height: scene.jackpots > 1 ? 50 : 62
                    width: Math.max(implicitWidth, beside.width)
                    scale: Math.min(1, beside.width / width)
                }
            }
            Paragraph {
                width: parent.width
                visible: scene.jackpots < 2
                horizontalAlignment: Text.AlignHCenter
                text: scene.fact
            }
        }
    }
    Paragraph {
        width: parent.width
        visible: scene.jackpots > 1
        horizontalAlignment: Text.AlignHCenter
        text: scene.fact
    }
    Item { width: 1; height: 4 }
    BetRows {
        visible: scene.asksForBet
        width: parent.width
        options: scene.options
        onChosen: bet => scene.closeScene(bet)
    }
}

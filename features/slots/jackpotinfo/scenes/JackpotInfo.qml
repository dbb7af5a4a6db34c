pragma ComponentBehavior: Bound

import QtQuick
import Casino.JackpotInfo
import Casino.Ui

/// The jackpots of a game, and who won them before.
FeatureScene {
    id: scene

    readonly property string game: parameter.game ?? ""
    readonly property bool hasWinners: winners.scores.length > 0

    needs: ["game"]
    title: Tr.text("jackpotinfo.title")
    backdrop: winners.forJokers ? "jackpotinfo/joker" : ""

    JackpotWinners { id: winners; game: scene.game }
    LastWinner {
        id: last
        width: 340
        height: parent.height
        game: scene.game
        winner: winners.scores[0]
        jackpots: winners.jackpots
    }
    ListView {
        id: list
        x: last.width + Theme.space.card
        width: parent.width - x
        height: parent.height
        spacing: Theme.space.row
        clip: true
        model: winners.scores

        delegate: ListRow {
            required property jackpotWinnerScore modelData
            required property int index
            width: list.width
            player: ({avatarUrl: modelData.avatarUrl})
            name: modelData.userName
            line: modelData.date
            reward: modelData.amount
        }
    }
    LoadingRows {
        visible: !winners.known
        x: list.x
        width: list.width
        text: Tr.text("jackpotinfo.slow")
        action: Tr.text("play.try_again")
        onRetried: winners.load()
    }
    Panel {
        visible: winners.known && !scene.hasWinners
        x: list.x
        width: list.width
        height: parent.height

        EmptyState {
            anchors.centerIn: parent
            icon: "icons/trophy"
            title: Tr.text("jackpotinfo.none")
            text: Tr.text("jackpotinfo.none_hint")
        }
    }
}

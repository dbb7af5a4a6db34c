pragma ComponentBehavior: Bound

import QtQuick
import Casino.JackpotInfo
import Casino.Ui

/// The jackpots of a game, and who won them before.
FeatureScene {
    id: scene

    readonly property string game: parameter.game ?? ""
    readonly property bool neverWon: winners.known && winners.scores.length === 0

    needs: ["game"]
    title: Tr.text("jackpotinfo.title")
    backdrop: neverWon ? "jackpotinfo/first" : winners.forJokers ? "jackpotinfo/joker" : ""
    needed: 1060
    middle: 665
    world: FirstChance {
        visible: scene.neverWon
        game: scene.game
        jackpots: winners.jackpots
        onPlayed: {
            scene.closeScene();
            if (BaseScenes.game !== scene.game || BaseScenes.state === BaseScenes.Lobby)
                GamesManager.playGame(scene.game);
        }
    }

    JackpotWinners { id: winners; game: scene.game }
    LastWinner {
        id: last
        visible: !scene.neverWon
        width: 340
        height: parent.height
        game: scene.game
        winner: winners.scores[0]
        jackpots: winners.jackpots
    }
    ListView {
        id: list
        visible: !scene.neverWon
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
}

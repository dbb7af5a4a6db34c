import QtQuick
import Casino.JackpotBet
import Casino.Play
import Casino.Ui

/// Asks for the bet that a game opens with: one thing to choose, one to tap. It closes with the bet.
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
    /// The title says whose bet this is: the player may be on the way to a feature that takes bets as well.
    readonly property string betTitle: Tr.text("jackpotbet.title", {game: BetOptions.gameTitle(game)})

    /// The title of a feature that is about to stand beside the game.
    readonly property string beside: PlayScene.titleKeyBeside(parameter.event ?? "")

    title: betTitle
    panelWidth: 840
    buttons: DefaultButton {
        visible: scene.asksForBet
        height: visible ? Theme.measure.hero : 0
        kind: DefaultButton.Primary
        text: bets.chosen ? Tr.text("jackpotbet.play_for", {bet: bets.chosen.text}) : Tr.text("jackpotbet.play")
        onClicked: {
            BetOptions.remember(scene.game, bets.chosen?.bet ?? "");
            scene.closeScene(bets.chosen?.bet ?? "0"); // 0 leaves it to the backend
        }
    }
    Component.onCompleted: {
        if (!game)
            console.error("[BetSelectScene] No game supplied!");
        if (!session)
            console.error("[BetSelectScene] No session supplied!");
    }

    BetStage {
        width: parent?.width ?? 0
        address: !scene.asksForBet ? "jackpotbet/warm stage" : scene.jackpots > 0 ? "jackpotbet/stage" : "jackpotbet/plain stage"
        game: scene.game
        jackpots: scene.jackpots
    }
    Paragraph {
        width: parent?.width ?? 0
        horizontalAlignment: Text.AlignHCenter
        text: (scene.beside ? Tr.text("jackpotbet.beside", {feature: Tr.text(scene.beside)}) + " " : "")
            + (
                scene.marksBets && BetOptions.isResting(scene.session)
                    ? Tr.text("jackpotbet.resting", {minBet: BetOptions.jackpotBet(scene.session)})
                    : scene.fact
            )
        font.pixelSize: Theme.size.tile
    }
    BetRows {
        id: bets
        visible: scene.asksForBet && options.length > 0
        width: parent?.width ?? 0
        game: scene.game
        options: BetOptions.of(scene.session, scene.marksBets)
    }
}

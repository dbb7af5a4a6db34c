import QtQuick
import Casino.JackpotLeaderboard
import Casino.Ui

/// The round is over: the player's place, and what it brings. It is paid when this closes, in whatever way.
StagePopup {
    id: scene

    readonly property roundReward round: JackpotLeaderboard.roundIn(parameter.roundReward)

    needs: ["roundReward"]
    passing: true
    title: Tr.text("personaljackpotleague.round_won")
    text: Tr.text("personaljackpotleague.round_won_text", {rank: round.rank})
    stage: "stages/sun"
    actors: PlaceCup { x: 34; y: 106; width: 240; place: scene.round.rank }
    ribbon: Tr.text("personaljackpotleague.place", {rank: round.rank})
    rewards: round.items
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("personaljackpotleague.collect"); onClicked: scene.closeScene() }
    Component.onCompleted: fanfare.play()

    SkinableAudioInjector { id: fanfare; address: "personaljackpotleague/fanfare"; feature: "personaljackpotleague" }
}

import QtQuick
import Casino.JackpotLeaderboard
import Casino.Ui

/// A goal is reached and paid.
StagePopup {
    id: scene

    readonly property bookingGoal goal: JackpotLeaderboard.goalIn(parameter.bookingGoal)

    needs: ["bookingGoal"]
    title: Tr.text("personaljackpotleague.goal_reached")
    text: Tr.text("personaljackpotleague.goal_text", {amount: goal.amountText})
    stage: "stages/sun"
    hero: "personaljackpotleague/goal"
    rewards: goal.chips
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("personaljackpotleague.great"); onClicked: scene.closeScene() }
    Component.onCompleted: fanfare.play()
    onClosing: sendHome()

    // The round goes on, and the game rests behind this.
    Timer { interval: 8000; running: true; onTriggered: scene.closeScene() }
    SkinableAudioInjector { id: fanfare; address: "personaljackpotleague/fanfare"; feature: "personaljackpotleague" }
}

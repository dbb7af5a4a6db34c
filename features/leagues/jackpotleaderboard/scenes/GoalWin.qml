import QtQuick
import Casino.JackpotLeaderboard
import Casino.Ui

/// A goal is reached and paid, maybe with others below it.
StagePopup {
    id: scene

    readonly property bookingGoal goal: JackpotLeaderboard.goalIn(parameter.bookingGoal)

    needs: ["bookingGoal"]
    passing: true
    title: Tr.text("personaljackpotleague.goal_reached")
    text: Tr.text("personaljackpotleague.goal_text", {amount: goal.amountText})
    stage: "stages/sun"
    hero: "personaljackpotleague/goal"
    rewards: goal.chips
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("personaljackpotleague.great"); onClicked: scene.closeScene() }
    Component.onCompleted: fanfare.play()
    onClosing: {
        sendHome();
        JackpotLeaderboard.refresh();
    }

    SkinableAudioInjector { id: fanfare; address: "personaljackpotleague/fanfare"; feature: "personaljackpotleague" }
}

import QtQuick
import Casino.Ui

/// What has been booked for the player.
StagePopup {
    id: scene

    title: Tr.text("bookedrewards.title")
    text: Tr.text(rewards.length > 0 ? "bookedrewards.desc" : "bookedrewards.none")
    stage: "stages/chips"
    hero: "icons/gift"
    rewards: parameter.rewards ? RewardHelper.of(parameter.rewards) : []
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.ok"); onClicked: scene.closeScene() }
}

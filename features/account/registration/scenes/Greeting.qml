import QtQuick
import Casino.Ui

/// The first word to a player who has an account now, and what he got for it.
StagePopup {
    id: scene

    readonly property bool paid: parameter.chips > 0

    needs: ["chips"]
    undisturbed: true
    title: Tr.text("registration.greeting", {name: UserData.userName})
    text: Tr.text(paid ? "registration.ready" : "registration.ready_plain")
    stage: "stages/chips"
    hero: "icons/gift"
    rewards: paid ? RewardHelper.of({type: "chips", amount: String(scene.parameter.chips)}) : []
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("shop.great"); onClicked: scene.closeScene() }
}

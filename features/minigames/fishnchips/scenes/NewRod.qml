import QtQuick
import Casino.FishNChips
import Casino.Ui

/// The player has fish enough for the next rod.
StagePopup {
    id: scene

    readonly property int level: Number(parameter.rodId ?? 0)

    title: Tr.text("fishnchips.new_rod")
    text: Tr.text("fishnchips.new_rod_text")
    stage: "stages/sea"
    hero: FishNChips.rodPicture("fishnchips/images/shop/rod-level-", level)
    ribbon: Tr.text("fishnchips.card_title", {amount: level})
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("fishnchips.to_rods")
        onClicked: {
            FishNChips.showRodScene();
            scene.closeScene();
        }
    }
}

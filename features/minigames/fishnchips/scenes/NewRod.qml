import QtQuick
import Casino.FishNChips
import Casino.Ui

/// The player has fish enough for the next rod.
RodPopup {
    id: scene

    title: Tr.text("fishnchips.new_rod")
    text: Tr.text("fishnchips.new_rod_text")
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

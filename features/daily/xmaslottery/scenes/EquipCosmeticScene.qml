import QtQuick
import Casino.Ui
import Casino.XmasLottery

/// Shows the collected things worn, and leads to the wardrobe.
StagePopup {
    id: scene

    needs: ["collected"]
    title: Tr.text("xmaslottery.equip")
    text: Tr.text("xmaslottery.equip_text")
    stage: "stages/forest"
    actors: Avatar {
        x: 64
        y: 130
        width: 180
        player: scene.parameter.collected ? XmasLottery.avatarOf(scene.parameter.collected) : undefined
    }
    closable: false
    buttons: [
        DefaultButton { text: Tr.text("xmaslottery.later"); onClicked: scene.closeScene() },
        DefaultButton {
            kind: DefaultButton.Primary
            text: Tr.text("xmaslottery.wear")
            onClicked: {
                XmasLottery.openProfileAtCosmetics();
                scene.closeScene();
            }
        }
    ]
}

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// Keys that are left at the end of a season become chips.
StagePopup {
    id: scene

    needs: ["plusKeyAmount", "chips"]
    title: Tr.text("journey-worlds.convert_title")
    text: Tr.text("journey-worlds.convert_text")
    stage: "stages/chips"
    hero: "journeyworlds/key-factory/visual-crystal-keys"
    perks: [
        {
            picture: "rewards/journey4pluskeys",
            amount: Tr.text("journey-worlds.convert_keys", {crystalKeys: scene.parameter.plusKeyAmount}),
            text: Tr.text("journey-worlds.crystal_keys", {count: scene.parameter.plusKeyAmount})
        },
        {
            picture: "icons/chips",
            amount: Tr.text("journey-worlds.convert_chips", {amount: Format.toChipString(scene.parameter.chips)}),
            text: Tr.text("div.chips", {count: scene.parameter.chips})
        }
    ]
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        costs: true
        text: Tr.text("journey-worlds.convert")
        follows: JourneyEndings.converting
        onClicked: JourneyEndings.convertKeys()
    }

    Connections {
        target: JourneyEndings.converting
        function onSucceeded() {
            scene.closeScene();
        }
    }
}

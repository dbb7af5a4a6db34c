import QtQuick
import Casino.Cards
import Casino.Ui

/// What a better copy of a card is good for.
StagePopup {
    id: scene

    needs: ["betSize"]
    title: Tr.text("symbols.better_title")
    text: Tr.text("symbols.better_text", {amount: Format.toChipString(parameter.betSize)})
    stage: "stages/sun"
    actors: [
        SkinableImage {
            x: 26
            y: 150
            width: 124
            height: 169
            rotation: -10
            opacity: 0.75
            address: "symbols/cards/card_front_gray"
        },
        SkinableImage { x: 122; y: 118; width: 154; height: 210; rotation: 6; address: "symbols/cards/card_front_violet" },
        SkinableImage { x: 148; y: 146; width: 100; height: 100; rotation: 6; address: "icons/star" },
        Badge { x: 110; y: 112; size: 20; kind: Badge.Best; text: Theme.buttonText(Tr.text("symbols.better")) }
    ]
    ribbon: Format.toChipString(parameter.betSize)
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.got_it"); onClicked: scene.closeScene() }
}

import QtQuick
import Casino.Boosters
import Casino.Ui

StagePopup {
    id: scene

    title: Tr.text("boosterinventoryv2.splash_title")
    text: Tr.text("boosterinventoryv2.splash_text")
    stage: "boosters/stage"
    actors: [
        Item {
            id: flight
            x: 154

            SkinableImage { x: -50; y: 120; address: "boosters/trail" }
            SkinableImage { x: -85; width: 170; height: 170; rotation: -45; address: "boosters/rocket" }
            NumberAnimation on y { from: 200; to: -24; duration: 1400; easing.type: Easing.InOutBack }
        },
        BoosterCapsule { x: -14; y: 210; scale: 0.68; type: "piggy-bank-booster"; multiplier: "2" },
        BoosterCapsule { x: 174; y: 210; scale: 0.68; type: "jackpot-booster"; multiplier: "3" },
        BoosterCapsule { x: 80; y: 256; scale: 0.85; type: "xp-booster"; multiplier: "5"; active: true }
    ]
    perks: Array.from(
        ["xp-booster", "jackpot-booster", "piggy-bank-booster"],
        type => ({picture: Boosters.iconAddress(type), text: Tr.text(Boosters.nameKey(type)), boosted: true})
    )
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("boosterinventoryv2.lets_go"); onClicked: scene.closeScene() }
}

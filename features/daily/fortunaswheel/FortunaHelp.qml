import QtQuick
import Casino.FortunasWheel
import Casino.Ui

HelpScene {
    id: scene
    mood: "sky"
    steps: [
        {picture: "fortunaswheel/graphics/inventory/still/token/r4", text: Tr.text("fortunas-wheel.help_choose")},
        {picture: "fortunaswheel/hand", text: Tr.text("fortunas-wheel.help_swipe")},
        {picture: "fortunaswheel/graphics/inventory/still/token/r7", text: Tr.text("fortunas-wheel.help_ten")}
    ]
    soundFeature: FortunasWheel.name
    clickSoundAddress: "fortunaswheel/sounds/ws-ui-buttonclick"
    Component.onCompleted: FortunasWheel.blockOffersForAWhile()
}

import Casino.FortunasWheel
import Casino.Ui

IconButton {
    icon: FortunasWheel.soundEnabled ? "fortunaswheel/sound on" : "fortunaswheel/sound off"
    name: Tr.text(FortunasWheel.soundEnabled ? "fortunas-wheel.sound_off" : "fortunas-wheel.sound_on")
    clickSound: FortunasWheel.soundEnabled
    clickSoundAddress: "fortunaswheel/sounds/ws-ui-buttonclick"
    onClicked: FortunasWheel.soundEnabled = !FortunasWheel.soundEnabled
}

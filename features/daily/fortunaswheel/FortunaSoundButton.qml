import Casino.FortunasWheel
import Casino.Ui

IconButton {
    icon: FortunasWheel.soundEnabled ? "fortunaswheel/sound on" : "fortunaswheel/sound off"
    name: Tr.text(FortunasWheel.soundEnabled ? "fortunas-wheel.sound_off" : "fortunas-wheel.sound_on")
    onClicked: FortunasWheel.soundEnabled = !FortunasWheel.soundEnabled
}

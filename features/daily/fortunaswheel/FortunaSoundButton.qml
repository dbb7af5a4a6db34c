import Casino.FortunasWheel
import Casino.Ui

IconButton {
    icon: FortunasWheel.audio.muted ? "fortunaswheel/sound off" : "fortunaswheel/sound on"
    name: Tr.text(FortunasWheel.audio.muted ? "fortunas-wheel.sound_on" : "fortunas-wheel.sound_off")
    onClicked: FortunasWheel.audio.muted = !FortunasWheel.audio.muted
}

import Casino.FortunasWheel
import Casino.Ui

DefaultButton {
    clickSound: FortunasWheel.soundEnabled
    clickSoundAddress: "fortunaswheel/sounds/ws-ui-buttonclick"
}

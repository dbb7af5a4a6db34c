import Casino.PlusCalendar2
import Casino.Ui

/// A button of the seasons, with its own click, which is silent with them.
DefaultButton {
    clickSoundAddress: "pluscalendar2/sound/pp2-buttonclick"
}

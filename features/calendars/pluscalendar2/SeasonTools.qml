import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The buttons in the upper right corner of every screen of a season. "Back" closes this screen alone, "close" all.
Row {
    id: tools

    required property SeasonCalendar calendar
    property bool leadsBack: false
    property bool helps: true

    signal back

    spacing: Theme.space.tile

    IconButton {
        visible: tools.leadsBack
        glyph: "back"
        name: Tr.text("pluscalendar2.back")
        clickSoundAddress: "pluscalendar2/sound/pp2-menu-buttons"
        onClicked: tools.back()
    }
    IconButton {
        icon: PlusCalendar2.audio.muted ? "pluscalendar2/graphics/common/btn-sound-off" : "pluscalendar2/graphics/common/btn-sound-on"
        name: Tr.text(PlusCalendar2.audio.muted ? "pluscalendar2.sound_on" : "pluscalendar2.sound_off")
        clickSoundAddress: "pluscalendar2/sound/pp2-buttonclick"
        onClicked: PlusCalendar2.audio.muted = !PlusCalendar2.audio.muted
    }
    IconButton {
        visible: tools.helps
        glyph: "help"
        name: Tr.text("div.help")
        clickSoundAddress: "pluscalendar2/sound/pp2-menu-buttons"
        onClicked: PlusCalendar2.show("helpscene2", tools.calendar.slug, {showCloseButton: true})
    }
    CloseButton {
        clickSoundAddress: "pluscalendar2/sound/pp2-menu-buttons"
        onClicked: PlusCalendar2.closeEvent()
    }
}

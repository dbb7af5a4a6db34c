import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// How a season works. The first visit has to read it; later it can be closed like any screen of a season.
HelpScene {
    id: scene

    readonly property SeasonCalendar calendar: PlusCalendar2.calendar(parameter.eventSlug ?? "")
    readonly property bool showCloseButton: parameter.showCloseButton ?? false
    readonly property bool tellsOfPlus: calendar.offersPlus
    /// Not every season has a chest or a bonus.
    readonly property var lastSteps: [
        ...(calendar.hasChest ? [{picture: "pluscalendar2/chest", text: Tr.text("pluscalendar2.help_chest")}] : []),
        ...(calendar.hasSpecial ? [{picture: "icons/trophy", text: Tr.text("pluscalendar2.help_bonus")}] : [])
    ]

    title: Tr.text("pluscalendar2.help_title")
    mood: ({reef: "sea", blossom: "rose", volcano: "sun"})[calendar.theme]
    closable: false
    lastWord: Tr.text(showCloseButton ? "div.got_it" : "pluscalendar2.lets_go")
    ornaments: Row {
        visible: scene.showCloseButton
        x: parent.width - width - 20
        y: 20
        z: 1
        spacing: Theme.space.tile

        IconButton {
            glyph: "back"
            name: Tr.text("pluscalendar2.back")
            clickSoundAddress: "pluscalendar2/sound/pp2-menu-buttons"
            onClicked: scene.closeScene()
        }
        CloseButton {
            clickSoundAddress: "pluscalendar2/sound/pp2-menu-buttons"
            onClicked: PlusCalendar2.closeEvent()
        }
    }
    onClosing: PlusCalendar2.endFirstVisit()

    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()

    SeasonTies { scene: scene; calendar: scene.calendar; closesWithAll: true }
}

import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// What waits at the season's end, and how far the player is. A tap leads to its screen.
TapPlate {
    id: door

    required property SeasonCalendar calendar
    readonly property seasonDay special: calendar.special
    readonly property bool taken: special.freeTaken && !special.collectable
    readonly property var shown: LocalizationManager.locale ? RewardHelper.of(special.mainGift)[0] : undefined

    /// It lies on a skin's bar, and doesn't hang over it.
    readonly property bool low: Theme.measure.worldBar

    look: low ? "tray" : "card"
    width: 260
    height: low ? 74 : 84
    clickSoundAddress: "pluscalendar2/sound/pp2-buttonclick"
    onTapped: PlusCalendar2.show("seasonbonusscene2", calendar.slug)

    Accessible.role: Accessible.Button
    Accessible.name: title.text + ", " + (taken ? Tr.text("pluscalendar2.collected") : calendar.seasonLabel)
    Accessible.onPressAction: door.click()

    GiftPicture { x: 14; y: door.low ? 0 : 5; width: 56; height: 56; reward: door.shown }
    SkinableImage { visible: !door.shown; x: 12; y: (door.height - height) / 2; width: 60; height: 60; address: "icons/trophy" }
    Caption {
        x: 42 - width / 2
        y: door.height - 27
        width: Math.min(implicitWidth, 62)
        height: 22
        text: SeasonGifts.isCounted(door.shown) ? SeasonGifts.amountOf(door.shown) : ""
        size: 19
        color: Ink.value
    }
    Caption {
        id: title
        x: 78
        y: door.low ? 4 : 7
        width: Math.min(implicitWidth, door.width - 88)
        height: 24
        text: Tr.text("pluscalendar2.season_bonus")
        size: 20
        color: Ink.main
    }
    ProgressBar {
        visible: !door.taken
        x: 78
        y: door.low ? 28 : 33
        width: door.width - 90
        height: 24
        progress: door.calendar.seasonProgress
        progressText: door.calendar.seasonLabel
    }
    Caption {
        x: 78
        y: door.taken ? 36 : door.low ? 52 : 59
        width: Math.min(implicitWidth, door.width - 88)
        height: 20
        text: door.taken ? Tr.text("pluscalendar2.collected") : season.words
        family: Theme.font.text
        size: 15
        color: door.taken ? Ink.done : Ink.soft
    }
    Badge { x: door.width - width * 0.7; y: -8; text: door.special.collectable ? "1" : "" }
    SeasonTime { id: season; until: door.calendar.end; roundedUp: true }
}

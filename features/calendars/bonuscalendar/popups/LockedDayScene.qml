import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// Why a door doesn't open yet.
StagePopup {
    id: scene

    readonly property int day: parameter.dayConfig?.day ?? 0
    readonly property string date: DailyBonusCalendar.opensAt(day)

    needs: ["dayConfig"]
    title: Tr.text("dbc_default.door", {number: day + 1})
    text: date ? Tr.text(DailyBonusCalendar.textKey("this_door_closed_wait"), {date: date}) : Tr.text(DailyBonusCalendar.textKey("previous_open"))
    stage: `dailybonuscalendar${DailyBonusCalendar.theme.name}/stage`
    hero: DailyBonusCalendar.theme.rooms ? "dailybonuscalendaregypt/images/calendar/seal" : DailyBonusCalendar.picture("images/houses/house-inactive")
    ribbon: date
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.got_it"); onClicked: scene.closeScene() }

    SkinableImage { width: 110; height: 110; address: "icons/lock" }
}

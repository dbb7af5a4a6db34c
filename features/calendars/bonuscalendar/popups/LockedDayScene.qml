import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// Why a door doesn't open yet.
StagePopup {
    id: scene

    readonly property int day: parameter.dayConfig?.day ?? 0
    readonly property bonusDoor door: DailyBonusCalendar.door(day)
    readonly property string date: DailyBonusCalendar.opensAt(day)

    needs: ["dayConfig"]
    title: Tr.text("dbc_default.door", {number: day + 1})
    text: date ? Tr.text(BonusLook.textKey("this_door_closed_wait"), {date: date}) : Tr.text(BonusLook.textKey("previous_open"))
    stage: `dailybonuscalendar${DailyBonusCalendar.theme.name}/stage`
    hero: DailyBonusCalendar.theme.rooms ? "dailybonuscalendaregypt/images/calendar/seal" : ""
    actors: StreetDoor {
        visible: !DailyBonusCalendar.theme.rooms
        x: (308 - width) / 2
        y: 400 - height
        scale: 0.56
        plain: true
        door: scene.door
    }
    ribbon: date
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.got_it"); onClicked: scene.closeScene() }

    Row {
        spacing: Theme.space.card

        RewardTile { width: 190; height: 178; picture: "icons/gift"; text: "?" }
        PlusGift { door: scene.door }
    }
}

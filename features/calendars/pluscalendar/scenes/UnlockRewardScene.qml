import QtQuick
import Casino.PlusCalendar
import Casino.Ui

/// Unlocks a missed day for jokers.
DayPopup {
    id: scene

    title: Tr.text(PlusCalendar.key("unlock_title"), {day: stage})
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        costs: true
        icon: "icons/joker"
        text: Format.toChipString(scene.day.jokerPrice)
        name: Tr.text(PlusCalendar.key("unlock_day"), {number: scene.stage})
        follows: PlusCalendar.acting
        onClicked: {
            const enough = UserData.walletJoker >= scene.day.jokerPrice;
            PlusCalendar.unlockStage(scene.stage);
            if (enough)
                scene.closeScene();
        }
    }
}

import QtQuick
import Casino.PlusCalendar
import Casino.Ui

/// Unlocks all that is left of the calendar.
StagePopup {
    id: scene

    title: Tr.text(PlusCalendar.key("unlock_all"))
    text: Tr.text(PlusCalendar.key("unlock_all_text"), {amount: PlusCalendar.unlockAllPrice})
    stage: PlusCalendar.theme === "winter" ? "stages/sky" : "stages/sun"
    hero: "icons/gift"
    rewards: PlusCalendar.today.free
    Component.onCompleted: if (PlusCalendar.unlockAllPrice < 1) closeScene()
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        costs: true
        icon: "icons/joker"
        text: Format.toChipString(PlusCalendar.unlockAllPrice)
        name: Tr.text(PlusCalendar.key("unlock_all_now"))
        onClicked: {
            scene.closeScene();
            PlusCalendar.unlockAll();
        }
    }
}

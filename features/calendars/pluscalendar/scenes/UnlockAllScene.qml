import QtQuick
import Casino.PlusCalendar
import Casino.Ui

/// Unlocks all that is left of the calendar.
PopupScene {
    id: scene

    title: Tr.text(PlusCalendar.key("unlock_all"))
    picture: "icons/gift"
    Component.onCompleted: if (PlusCalendar.unlockAllPrice < 1) closeScene()
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        icon: "icons/joker"
        text: Format.toChipString(PlusCalendar.unlockAllPrice)
        name: Tr.text(PlusCalendar.key("unlock_all_now"))
        onClicked: {
            scene.closeScene();
            PlusCalendar.unlockAll();
        }
    }

    Headline { width: parent.width; text: scene.title; horizontalAlignment: Text.AlignHCenter }
    Paragraph { width: parent.width; text: Tr.text(PlusCalendar.key("unlock_all_text"), {amount: PlusCalendar.unlockAllPrice}); horizontalAlignment: Text.AlignHCenter }
}

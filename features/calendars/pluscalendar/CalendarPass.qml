import QtQuick
import Casino.Calendars
import Casino.PlusCalendar
import Casino.Ui

/// The pass of the calendar, with one or two to choose from.
PassOfferScene {
    id: scene

    title: Tr.text(PlusCalendar.key("pass_title"))
    text: Tr.text(PlusCalendar.key("pass_text"))
    boxes: PlusCalendar.passes
    cardTitle: PlusCalendar.key("pass_total")
    cardText: PlusCalendar.key("pass_chips")
    Component.onCompleted: {
        if (PlusCalendar.passes.length === 0)
            closeScene();
        else
            PlusCalendar.holdOffers(true);
    }
    onClosing: PlusCalendar.holdOffers(false)

    Connections {
        target: PlusCalendar

        function onPurchased() {
            scene.closeScene();
        }
    }
}

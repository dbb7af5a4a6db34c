import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// What collecting a day has brought.
GiftScene {
    id: scene

    needs: ["response"]
    title: Tr.text("pluscalendar2.collected")
    Component.onCompleted: {
        gifts = SeasonGifts.giftsAfter(calendar.slug, parameter.response);
        if (gifts.length === 0)
            closeScene();
    }
}

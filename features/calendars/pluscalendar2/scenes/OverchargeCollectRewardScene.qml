import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// What the chest held.
GiftScene {
    id: scene

    title: Tr.text("pluscalendar2.chest_opened")
    firstDelay: 600
    nextDelay: 500
    Component.onCompleted: {
        gifts = parameter.response ?? SeasonGifts.giftsOfChest(calendar.slug);
        if (gifts.length === 0)
            closeScene();
    }
}

import QtQuick
import Casino.BonusCalendar
import Casino.Calendars
import Casino.Ui

/// The plus pass of this season, as one offer or as two.
PassOfferScene {
    id: scene

    title: Tr.text("dbc_default.plus_pass")
    text: Tr.text("dbc_default.plus_explained")
    boxes: DailyBonusCalendar.passes
    cardTitle: "dbc_default.pass_total"
    cardText: "dbc_default.pass_parts"
    shortTotals: true
    Component.onCompleted: DailyBonusCalendar.holdOffers()
    Component.onDestruction: DailyBonusCalendar.releaseOffers()

    // A purchase on another way shows by itself.
    Timer {
        id: reloadTick
        interval: 10000
        repeat: true
        running: !DailyBonusCalendar.plusBought
        onTriggered: DailyBonusCalendar.reload()
    }
    Connections {
        target: DailyBonusCalendar
        function onUpdated() {
            DailyBonusCalendar.holdOffers();
            if (!DailyBonusCalendar.plusBought)
                reloadTick.restart();
        }
    }
}

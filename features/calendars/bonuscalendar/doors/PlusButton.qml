import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// Leads to the plus pass, and tells when it is owned.
DefaultButton {
    id: plus

    visible: DailyBonusCalendar.plusBought || DailyBonusCalendar.plusOffered
    width: 196
    height: 68
    kind: DailyBonusCalendar.plusBought ? DefaultButton.Done : DefaultButton.Price
    costs: false
    text: Tr.text("dbc_default.plus_pass")
    interactable: DailyBonusCalendar.passes.length > 0 // a backend may stop naming what is bought
    onClicked: DailyBonusCalendar.showPlusLayer()

    Tick { visible: DailyBonusCalendar.plusBought; x: plus.width - 24; y: -10 }
}

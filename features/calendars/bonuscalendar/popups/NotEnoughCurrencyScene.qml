pragma ComponentBehavior: Bound

import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// There is too little of the season's currency: play for more, or get a pack.
StagePopup {
    id: scene

    readonly property bool sold: DailyBonusCalendar.packs.length > 0

    title: Tr.text(BonusLook.textKey("too_little"))
    text: Tr.text(sold ? BonusLook.textKey("earn_more") : "dbc_default.earn_by_playing")
    stage: `dailybonuscalendar${DailyBonusCalendar.theme.name}/stage`
    hero: BonusLook.picture("images/currency/currency_icon")
    ribbon: DailyBonusCalendar.currency
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text(scene.sold ? "dbc_default.get_more" : "div.got_it")
        onClicked: {
            scene.closeScene();
            DailyBonusCalendar.showCurrencyShop(); // where there is one
        }
    }

    Row {
        spacing: Theme.space.row

        Repeater {
            model: DailyBonusCalendar.packs

            RewardTile {
                required property bonusPack modelData
                required property int index
                visible: index < 3
                width: 130
                height: 160
                picture: BonusLook.picture("images/currency/currency_icon")
                amount: modelData.amountText
                text: Tr.text("dbc_default.for_jokers", {amount: modelData.price})
            }
        }
    }
}

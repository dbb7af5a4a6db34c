pragma ComponentBehavior: Bound

import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// The season's currency, and a booster for earning it, for jokers.
PopupScene {
    id: scene

    readonly property int cards: DailyBonusCalendar.packs.length + DailyBonusCalendar.boosters.length

    title: Tr.text(BonusLook.textKey("currency_shop"))
    panelWidth: Math.min(1000, Math.max(520, cards * 212 - 16 + 2 * Theme.space.edge))
    Component.onCompleted: if (DailyBonusCalendar.packs.length === 0) closeScene()

    Connections {
        target: DailyBonusCalendar.trading
        function onSucceeded() {
            scene.closeScene();
        }
        // It may have counted all the same: the balance tells.
        function onFailed() {
            scene.closeScene();
        }
    }
    Connections {
        target: DailyBonusCalendar
        function onJokerBailout() {
            scene.closeScene();
        }
    }
    Strip {
        width: parent.width
        height: 300
        spacing: Theme.space.card

        Repeater {
            model: DailyBonusCalendar.boosters

            PackCard {
                required property bonusBooster modelData
                picture: "rewards/daily-bonus-calendar-booster-" + DailyBonusCalendar.theme.name
                amount: modelData.spinsText
                text: Tr.text("dbc_default.booster_spins", {amount: modelData.spinsText})
                price: modelData.price
                onWanted: DailyBonusCalendar.buyBooster(modelData.jokers)
            }
        }
        Repeater {
            model: DailyBonusCalendar.packs

            PackCard {
                required property bonusPack modelData
                picture: BonusLook.picture("images/currency/currency_icon")
                amount: modelData.amountText
                text: Tr.text(BonusLook.textKey("currency"), {count: modelData.amountText})
                price: modelData.price
                onWanted: DailyBonusCalendar.buyPack(modelData.joker)
            }
        }
    }
}

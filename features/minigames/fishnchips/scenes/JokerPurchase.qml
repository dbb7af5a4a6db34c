import QtQuick
import Casino.FishNChips
import Casino.Ui

/// Asks before a rod is bought for jokers.
RodPopup {
    id: scene

    readonly property string price: rod?.priceJokers ?? ""
    readonly property bool owned: FishNChips.rodLevel >= level

    title: Tr.text("fishnchips.card_title", {amount: level})
    text: Tr.text("fishnchips.purchase_now_for_joker", {amount: price})
    buttons: DefaultButton {
        kind: DefaultButton.Price
        icon: "icons/joker"
        text: scene.price
        name: Tr.text("fishnchips.buy_jokers", {amount: scene.price, level: scene.level})
        disabled: scene.price === ""
        follows: FishNChips.upgrading
        onClicked: FishNChips.upgradeWithJokers(scene.level)
    }
    onOwnedChanged: {
        if (owned) // also when the answer to its purchase was lost
            scene.closeScene();
    }

    Connections {
        target: FishNChips.upgrading
        function onSucceeded() {
            scene.closeScene();
        }
    }
}

import QtQuick
import Casino.FishNChips
import Casino.Ui

/// Asks before a rod is bought for jokers.
StagePopup {
    id: scene

    readonly property int level: Number(parameter.rodId ?? 0)
    readonly property var rods: FishNChips.rods
    readonly property string price: rods.find(rod => rod.level === level)?.priceJokers ?? ""

    title: Tr.text("fishnchips.card_title", {amount: level})
    text: Tr.text("fishnchips.purchase_now_for_joker", {amount: price})
    stage: "stages/sea"
    hero: FishNChips.rodPicture("fishnchips/images/shop/rod-level-", level)
    buttons: DefaultButton {
        kind: DefaultButton.Price
        icon: "icons/joker"
        text: scene.price
        name: Tr.text("fishnchips.buy_jokers", {amount: scene.price, level: scene.level})
        disabled: scene.price === ""
        follows: FishNChips.upgrading
        onClicked: FishNChips.upgradeWithJokers(scene.level)
    }
    Component.onCompleted: FishNChips.lookUp()

    Connections {
        target: FishNChips.upgrading
        function onSucceeded() {
            scene.closeScene();
        }
    }
}

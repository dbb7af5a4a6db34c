import QtQuick
import Casino.JackpotJourney
import Casino.Ui

/// Another chart takes the place of the one that is under way.
StagePopup {
    id: scene

    readonly property jackpotMapOffer map: JackpotJourney.offerIn(parameter.data)
    readonly property bool begun: JackpotJourney.underWay && JackpotJourney.currentMap === map.slug

    needs: ["data"]
    title: map.name
    text: Tr.text("jackpotjourney.new_start")
    stage: "stages/sea"
    hero: "jackpotjourney/chart"
    perks: [{picture: "jackpotjourney/common/star_1", text: Tr.text("jackpotjourney.new_start_lose")}]
    onBegunChanged: {
        if (begun && !JackpotJourney.starting.busy) // the answer was lost, but it is paid
            scene.closeScene();
    }
    buttons: [
        DefaultButton { text: Tr.text("div.no_button"); onClicked: scene.closeScene() },
        BuyButton {
            visible: scene.map.sold
            tier: scene.map.shopItem.mobileUsdPrice
            buysOnClick: false
            follows: JackpotJourney.starting
            onClicked: JackpotJourney.purchaseMap(scene.map)
        },
        DefaultButton {
            visible: !scene.map.sold
            kind: DefaultButton.Primary
            costs: true
            icon: scene.map.buyable ? "icons/joker" : ""
            text: scene.map.buyable ? Tr.text("jackpotjourney.pay_jokers", {amount: Format.toChipString(scene.map.jokerPrice)})
                : Tr.text("div.ok")
            follows: JackpotJourney.starting
            onClicked: JackpotJourney.activateMap(scene.map.slug, scene.map.jokerPrice)
        }
    ]
}

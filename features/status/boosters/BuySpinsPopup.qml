import QtQuick
import Casino.Boosters
import Casino.Ui

/// Asks before spins are bought, in one of the three ways to pay.
StagePopup {
    id: scene

    /// A BoosterPurchaseTypes.
    property int way
    readonly property boosterData booster: Boosters.shown.booster(parameter.booster?.type ?? "", parameter.booster?.multiplier ?? "")
    readonly property bool forMoney: way === BoosterPurchaseTypes.RealMoney
    readonly property bool forJokers: way === BoosterPurchaseTypes.Jokers
    readonly property string price: forJokers ? booster.jokerPrice : booster.chipsPrice
    readonly property string descriptionKey: Boosters.descriptionKey(booster.type)

    needs: ["booster"]
    title: Tr.text(Boosters.nameKey(booster.type))
    text: descriptionKey ? Tr.text(descriptionKey) : ""
    stage: "boosters/stage"
    costs: "" // its own balance has two digits at least
    ribbon: Boosters.hasSaleBooster ? Tr.text("boosterinventoryv2.sale") : ""
    actors: BoosterCapsule {
        x: 80
        y: 172
        scale: 1.5
        transformOrigin: Item.Bottom
        type: scene.booster.type
        multiplier: scene.booster.multiplier
        active: true
        line: "+" + scene.booster.spinsToBuy
    }
    buttons: [
        DefaultButton {
            visible: !scene.forMoney
            kind: DefaultButton.Price
            icon: scene.forJokers ? "icons/joker" : "icons/chips"
            text: scene.price
            name: offer.text
            follows: Boosters.buying
            onClicked: {
                scene.closeScene();
                Boosters.buy(scene.booster.type, scene.booster.multiplier);
            }
        },
        BuyButton {
            visible: scene.forMoney
            tier: scene.booster.tier
            itemSlug: scene.booster.itemSlug
            onClicked: scene.closeScene()
        }
    ]
    Component.onCompleted: {
        if (!booster.isForSale) {
            Boosters.logMissingOffer(booster.type);
            closeScene();
        }
    }

    Plate {
        look: "tray"
        width: parent.width
        height: Math.min(scene.forMoney ? 190 : 160, scene.room - parent.y - (scene.forMoney ? 0 : 40))

        Row {
            anchors.centerIn: parent
            spacing: Theme.space.card

            Row {
                visible: Boosters.hasSaleBooster && scene.booster.spinsBeforeSale > 0
                anchors.verticalCenter: parent.verticalCenter
                spacing: Theme.space.tile

                Headline { text: scene.booster.spinsBeforeSale; color: Ink.quiet; font { pixelSize: Theme.size.amount; strikeout: true } }
                SkinableImage { anchors.verticalCenter: parent.verticalCenter; address: "boosters/arrow" }
            }
            Caption {
                width: Math.min(implicitWidth, 250)
                text: Tr.text("rewards.booster_spins", {amount: scene.booster.spinsToBuy})
                color: Ink.value
                size: Theme.size.screen
            }
        }
    }
    Label {
        id: offer
        visible: !scene.forMoney
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        color: Ink.soft
        text: Tr.text(scene.forJokers ? "boosterinventoryv2.buy_for_jokers" : "boosterinventoryv2.buy_for_chips", {amount: scene.price})
    }
    SlidingBalance {
        parent: scene
        visible: !scene.forMoney
        jokers: scene.forJokers
        amount: jokers ? String(UserData.walletJoker).padStart(2, "0") : UserData.chipsText
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// The packs of a book: on a stage up to three prices, in a grid what is more.
StagePopup {
    id: scene

    readonly property boosterPackOffer offer: CardShop.offerIn(parameter.boosterOffer)
    readonly property var prices: offer.pricePoints
    readonly property bool single: prices.length === 1
    readonly property bool many: prices.length > 3
    readonly property int largest: Math.max(...prices.map(price => price.packageAmount))
    readonly property int cards: prices.length > 0 ? prices[0].cardAmountPerPackage : 0

    function openOffer() {
        CardShop.triggerOffer();
        closeScene();
    }

    component Fact: Card {
        id: fact

        default property alias art: art.data
        property string amount
        property string text

        width: (scene.panelWidth - scene.inset - 2 * Theme.space.edge - Theme.space.tile) / 2
        height: 184

        Glow { anchors.centerIn: art; width: 190; height: 170; color: Theme.color.art; opacity: 0.5 }
        Item { id: art; x: 12; y: 12; width: parent.width - 2 * x; height: 98 }
        Amount { x: 8; y: 110; width: parent.width - 2 * x; text: fact.amount; font.pixelSize: 32; horizontalAlignment: Text.AlignHCenter }
        Label {
            x: 8
            y: 150
            width: parent.width - 2 * x
            text: fact.text
            color: Ink.soft
            font.pixelSize: Theme.size.small
            horizontalAlignment: Text.AlignHCenter
        }
    }

    needs: ["boosterOffer"]
    costs: "icons/joker" // most prices stand beside their packs
    title: Tr.text("symbols.get_packs")
    panelWidth: many ? 868 : 780
    panelHeight: many ? 0 : 488
    inset: many ? 0 : 324
    stage: many ? "" : "symbols/pack stage"
    front: many ? "" : "stages/sparkles"
    ribbon: many || cards === 0 ? "" : Tr.text("symbols.pack_cards", {amount: cards})
    actors: PackView { x: 62; y: 110; width: 184; visible: !scene.many; theme: scene.offer.bookTheme; slug: scene.offer.bookSlug }
    ornaments: DefaultButton {
        visible: scene.many && CardShop.hasOffer
        x: scene.panelWidth - 96 - width
        y: 20
        width: Math.min(implicitWidth, 300)
        height: 52
        icon: "icons/gift"
        text: Tr.text("symbols.special_offer")
        onClicked: scene.openOffer()
    }
    buttons: DefaultButton {
        visible: scene.single
        height: visible ? Theme.measure.hero : 0
        kind: DefaultButton.Price
        icon: "icons/joker"
        text: scene.single ? scene.prices[0].jokerPrice : ""
        name: scene.single ? Tr.text("symbols.buy_packs_for", {count: scene.prices[0].packageAmount, amount: scene.prices[0].jokerPrice})
            : ""
        follows: CardShop.buying
        onClicked: CardShop.buyPack(scene.offer, 0)
    }

    Label {
        visible: !scene.single
        width: parent.width
        text: (scene.many ? Tr.text("symbols.buy_bullet_package", {amount: scene.cards}) + " · " : "")
            + Tr.text("symbols.buy_bullet_betsize", {amount: scene.offer.betText})
        color: Ink.soft
    }
    Row {
        visible: scene.single
        spacing: Theme.space.tile

        Fact {
            amount: scene.single ? scene.prices[0].packageAmount + "x" : ""
            text: scene.largest > 1
                ? Tr.text("symbols.buy_bullet_packages", {amountPacks: scene.largest, amount: scene.cards})
                : Tr.text("symbols.buy_bullet_package", {amount: scene.cards}) // a "1" for the packs would make it one card

            PackFan { anchors.fill: parent; count: scene.largest; theme: scene.offer.bookTheme; slug: scene.offer.bookSlug }
        }
        Fact {
            amount: scene.offer.betText
            text: Tr.text("symbols.bet_size")

            SkinableImage { anchors.centerIn: parent; width: 128; height: 128; address: "chips/2" }
        }
    }
    Grid {
        id: grid

        readonly property real rowHeight: (
            scene.room - y - (special.visible ? special.height + spacing : 0) + spacing
        ) / Math.max(1, scene.prices.length) - spacing

        visible: !scene.single
        width: parent.width
        columns: scene.many ? Math.ceil(scene.prices.length / Math.ceil(scene.prices.length / 3)) : 1 // none alone
        spacing: Theme.space.tile

        Repeater {
            model: RecordModel { records: scene.single ? [] : scene.prices }

            PackPrice {
                width: (grid.width - grid.spacing * (grid.columns - 1)) / grid.columns
                height: scene.many ? implicitHeight : Math.min(110, grid.rowHeight)
                upright: scene.many
                best: record.packageAmount === scene.largest
                offer: scene.offer
            }
        }
    }
    TapPlate {
        id: special
        visible: CardShop.hasOffer && !scene.many
        width: parent.width
        height: 60
        look: "row"
        onTapped: scene.openOffer()

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("symbols.special_offer")
        Accessible.onPressAction: special.click()

        SkinableImage { x: 14; y: 9; width: 42; height: 42; address: "icons/gift" }
        Label {
            x: 70
            width: parent.width - x - 52
            anchors.verticalCenter: parent.verticalCenter
            text: Tr.text("symbols.special_offer")
            font.pixelSize: Theme.size.tile
        }
        Glyph { x: parent.width - 44; anchors.verticalCenter: parent.verticalCenter; width: 22; height: 22; name: "next"; color: Ink.main }
    }
}

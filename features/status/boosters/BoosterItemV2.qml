import QtQuick
import Casino.Boosters
import Casino.Ui

/// The tile of one booster, for any screen: a tap activates it, and its button buys more spins.
///
///     BoosterItemV2 { type: "spincup-booster"; multiplier: "2" }
Item {
    id: tile

    property string type
    property string multiplier
    /// With an "i" that tells what the kind does.
    property bool described: false
    /// False for a screen that asks first: it acts on the two signals.
    property bool acts: true

    readonly property boosterData booster: Boosters.shown.booster(type, multiplier)
    readonly property int spins: booster.spinCount
    readonly property bool owned: booster.isOpen || booster.isActive
    readonly property string kindName: Tr.text(Boosters.nameKey(type))
    readonly property string name: kindName + " x" + multiplier
    /// Spins that are added run up; those that are played go at once.
    property int counted

    /// An owned booster was tapped.
    signal tapped
    signal buyWanted

    function askForMore() {
        if (booster.isFull)
            return;
        buyWanted();
        if (acts)
            Boosters.openBuySpinsLayer(type, multiplier);
    }
    function isMine(other: boosterData): bool {
        return other.type === type && other.multiplier === multiplier;
    }

    visible: booster.exists
    implicitWidth: 148
    implicitHeight: 230
    z: info.isOpen ? 2 : 0
    onSpinsChanged: {
        counting.stop();
        counting.to = spins;
        if (spins > counted)
            counting.start();
        else
            counted = spins;
    }
    Component.onCompleted: {
        counting.stop();
        counted = spins;
    }

    NumberAnimation { id: counting; target: tile; property: "counted"; duration: Theme.motion.count; easing.type: Easing.OutCubic }
    Connections {
        target: Boosters

        function onBoosterStatusChanged(booster) {
            if (tile.isMine(booster))
                capsule.charge();
        }
        function onSpinsBought(booster) {
            if (!tile.isMine(booster))
                return;
            capsule.pour();
            if (booster.isActive)
                capsule.charge();
        }
    }
    TapPlate {
        id: glass
        width: capsule.width
        height: capsule.height
        costs: tile.booster.isOpen
        onTapped: {
            if (!tile.owned)
                tile.askForMore();
            if (!tile.booster.isOpen)
                return;
            tile.tapped();
            if (tile.acts)
                Boosters.activate(tile.type, tile.multiplier);
        }

        Accessible.role: Accessible.Button
        Accessible.name: tile.name + ", " + (tile.booster.isActive ? Tr.text("boosterinventoryv2.active") + ", " : "") + capsule.line
        Accessible.onPressAction: glass.click()

        BoosterCapsule {
            id: capsule
            type: tile.type
            multiplier: tile.multiplier
            owned: tile.owned
            active: tile.booster.isActive
            line: (tile.owned && tile.spins > 0) || more.way === BoosterPurchaseTypes.None
                ? Tr.text("rewards.booster_spins", {amount: tile.counted})
                : Tr.text("boosterinventoryv2.buy_now")
            otherLine: tile.booster.isFull ? Tr.text("boosterinventoryv2.max") : ""
        }
    }
    DefaultButton {
        id: more

        readonly property int way: tile.booster.purchaseType
        readonly property bool forMoney: way === BoosterPurchaseTypes.RealMoney

        visible: way !== BoosterPurchaseTypes.None
        x: 4
        y: 186
        width: 140
        height: Theme.measure.small
        kind: forMoney ? DefaultButton.Price : DefaultButton.Secondary
        costs: false
        disabled: tile.booster.isFull
        name: Tr.text("boosterinventoryv2.more_of", {name: tile.name}) + ", " + price.text
        onClicked: tile.askForMore()

        StorePrice { id: store; tier: tile.booster.tier }
        Row {
            anchors { centerIn: parent; verticalCenterOffset: -2 }
            spacing: Theme.space.line

            SkinableImage {
                visible: !more.forMoney
                width: 26
                height: 26
                address: more.way === BoosterPurchaseTypes.Jokers ? "icons/joker" : "icons/chips"
                grey: more.disabled
            }
            Caption {
                id: price
                width: Math.min(implicitWidth, more.forMoney ? 124 : 96)
                height: 26
                text: more.forMoney ? store.text || Tr.text("purchase.buy") : tile.booster.jokerPrice || tile.booster.chipsPrice
                color: more.forMoney || more.disabled ? more.inkColor : capsule.colors.price
                size: Theme.size.tile
            }
        }
    }
    BoosterInfo {
        id: info

        readonly property string key: tile.described ? Boosters.descriptionKey(tile.type) : ""

        x: 122
        y: 4
        name: tile.name
        text: key ? Tr.text(key) : ""
        bubbleX: -140
        bubbleWidth: 210
    }
}

import QtQuick
import Casino.Boosters
import Casino.Ui

/// The way to the inventory: it shows the active boosters in turn, then the sale.
IconButton {
    id: display

    property int turn: BoosterTurn.Idle
    property string type
    property string multiplier
    readonly property boosterData booster: Boosters.inventory.booster(type, multiplier)
    readonly property bool showsSale: turn === BoosterTurn.Sale && Boosters.hasSaleBooster
    readonly property bool showsBooster: turn >= 0 && booster.exists
    readonly property bool onPhone: Stage.width / Stage.height > 1.5

    function rotate() {
        turn = Boosters.turnAfter(turn);
        const next = Boosters.inventory.activeBoosters[turn];
        type = next?.type ?? "";
        multiplier = next?.multiplier ?? "";
    }

    name: Tr.text("boosterinventoryv2.title")
        + (showsSale ? ", " + sale.text : showsBooster ? `, ${Tr.text(Boosters.nameKey(type))} x${multiplier}, ${spins.text}` : "")
    onClicked: Boosters.openInventoryScene()
    onVisibleChanged: turn = BoosterTurn.Idle

    Timer {
        interval: 5000
        running: display.visible
        repeat: true
        triggeredOnStart: true
        onTriggered: display.rotate()
    }
    Glow {
        visible: display.showsBooster
        anchors { fill: parent; margins: -10 }
        color: AssetManager.color("boosters/palette/spark")
        opacity: 0.7
    }
    SkinableImage {
        id: picture
        anchors { centerIn: parent; verticalCenterOffset: spins.visible || display.showsSale ? -5 : 0 }
        width: display.showsBooster ? 46 : 36
        height: width
        address: display.showsBooster ? Boosters.iconAddress(display.type, display.multiplier) : "boosters/rocket"
        onAddressChanged: arrival.restart()

        NumberAnimation {
            id: arrival
            target: picture
            property: "scale"
            from: 0.5
            to: 1
            duration: Theme.motion.popupIn
            easing.type: Easing.OutBack
        }
    }
    Badge {
        id: spins
        visible: display.showsBooster && display.onPhone && display.booster.spinCount > 0
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.bottom; verticalCenterOffset: -2 }
        kind: Badge.New
        text: Format.toChipString(display.booster.spinCount)
    }
    Badge {
        id: sale
        visible: opacity > 0
        anchors.centerIn: spins
        text: Theme.buttonText(Tr.text("boosterinventoryv2.sale"))
        opacity: display.showsSale ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: 500 } }
    }
    RewardPlace { anchors.fill: parent; keeps: Boosters.types }
}

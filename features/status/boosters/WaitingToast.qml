import QtQuick
import Casino.Boosters
import Casino.Ui

/// A booster that the player has just bought, or that is left when another one has run out. A tap switches it on.
Toast {
    property string type
    property string multiplier
    property bool isNew
    readonly property boosterData booster: Boosters.shown.booster(type, multiplier)

    implicitWidth: 520
    icon: Boosters.iconAddress(type, multiplier)
    text: Tr.text(
        isNew ? "boosterinventoryv2.bought_waits" : "boosterinventoryv2.another_waits",
        {name: Tr.text(Boosters.nameKey(type)), multiplier, spins: booster.spinCount}
    )
    action: Tr.text("boosterinventoryv2.switch_on")
    costs: true
    // In its jar it can be switched on as well.
    readonly property bool isOn: booster.isActive
    onIsOnChanged: if (isOn) Notifications.close()
    onClicked: Boosters.activate(type, multiplier)
}

import QtQuick
import Casino.Boosters
import Casino.Ui

/// A booster has run out, and another one of its kind is there. A tap switches that on.
Toast {
    property string type
    property string multiplier
    readonly property boosterData booster: Boosters.shown.booster(type, multiplier)

    implicitWidth: 520
    icon: Boosters.iconAddress(type, multiplier)
    text: Tr.text("boosterinventoryv2.another_waits", {name: Tr.text(Boosters.nameKey(type)), multiplier, spins: booster.spinCount})
    action: Tr.text("boosterinventoryv2.switch_on")
    onClicked: {
        Boosters.activate(type, multiplier);
        Notifications.close();
    }
}

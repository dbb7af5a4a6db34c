import QtQuick
import Casino.Ui

/// Tells that the rounds of the open game cost nothing, and when that ends.
Toast {
    property int count

    width: 460
    icon: "rewards/freespins"
    text: count > 0 ? Tr.text("special-spins.waiting", {count}) : Tr.text("special-spins.over")
}

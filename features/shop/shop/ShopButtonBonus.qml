import QtQuick
import Casino.Ui

/// On the shop's button: a bonus waits inside.
Badge {
    text: "!"
    Accessible.role: Accessible.StaticText
    Accessible.name: Tr.text("paymentbar.get_bonus")
}

import QtQuick
import Casino.Ui

/// The first word to a player who has an account now.
Toast {
    property string name

    width: 520
    icon: "icons/gift"
    text: Tr.text("registration.greeting", {name})
}

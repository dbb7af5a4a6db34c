import Casino.Cards
import Casino.Ui

/// The first card that comes in: what it is, and where it goes.
Toast {
    implicitWidth: 620
    icon: "symbols/album"
    text: Tr.text("symbols.first_card")
    action: Tr.text("div.show")
    onClicked: Symbols.openMainScene()
}

import QtQuick
import Casino.Clubs
import Casino.Ui

/// The club's pot in short.
TapPlate {
    id: card

    look: "card"

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("clubs.header_text_jackpot") + " " + amount.text
    Accessible.onPressAction: card.click()

    SkinableImage { x: 8; anchors.verticalCenter: parent.verticalCenter; width: 112; height: 112; address: "clubs/jackpot/pot small" }
    Column {
        x: 128
        width: card.width - x - 12
        anchors.verticalCenter: parent.verticalCenter
        spacing: 2

        Label { width: parent.width; text: Tr.text("clubs.header_text_jackpot"); color: Ink.soft; font.pixelSize: Theme.size.small }
        Amount { id: amount; width: parent.width; text: counter.text; font.pixelSize: Theme.size.amount }
        Label {
            width: parent.width
            text: Tr.text("clubs.your_share", {amount: ClubJackpots.ownShare})
            color: Ink.soft
            font.pixelSize: Theme.size.small
        }
    }
    ChipCounter { id: counter; target: ClubJackpots; property: "amount" }
}

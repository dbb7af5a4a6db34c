import QtQuick
import Casino.JackpotSpins
import Casino.Ui

/// What the player gets, and what it costs beside what he has.
Card {
    id: card

    property spinsOffer offer

    best: true
    height: 104

    SkinableImage {
        id: picture
        address: "icons/free spins"
        x: Theme.space.inner
        y: -10
        width: 112
        height: 112
    }
    Column {
        x: picture.x + picture.width + Theme.space.inner
        width: price.x - x - Theme.space.inner
        anchors.verticalCenter: parent.verticalCenter

        Headline {
            width: parent.width
            text: Tr.text("jackpotbet.spins", {spins: card.offer.spins})
            color: Ink.value
            font.pixelSize: Theme.size.amount
        }
        Label {
            width: parent.width
            text: Tr.text("jackpotbet.spins_use")
            color: Ink.soft
        }
    }
    Well {
        id: price
        visible: card.offer.forJokers
        width: visible ? 172 : 0
        height: 60
        x: card.width - width - Theme.space.inner
        anchors.verticalCenter: parent.verticalCenter

        SkinableImage {
            id: joker
            address: "icons/joker"
            x: 8
            width: 44
            height: 44
            anchors.verticalCenter: parent.verticalCenter
        }
        Column {
            x: joker.x + joker.width + 8
            width: parent.width - x - 18
            anchors.verticalCenter: parent.verticalCenter

            Amount { width: parent.width; text: card.offer.jokers; font.pixelSize: Theme.size.title }
            Label {
                width: parent.width
                text: Tr.text("jackpotbet.balance", {jokers: UserData.jokersText})
                color: Ink.soft
                font.pixelSize: Theme.size.least
                wrapMode: Text.NoWrap
            }
        }
    }
}

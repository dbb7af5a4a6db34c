import QtQuick
import Casino.Shop
import Casino.Ui

/// The frame of every card, in three sizes: ground, flag and badges around the face of its kind.
Plate {
    id: card

    required property shopCardFace face
    /// Its place among all cards.
    property int number
    /// Its section is the one that the menu shows.
    property bool chosen
    readonly property bool big: face.size === ShopCardSize.Big

    // Painted grounds are dark, like that of the special offer, whatever the skin's cards are.
    look: big || ground.ready ? "offer" : face.best ? "best" : "card"
    onChosenChanged: if (chosen && card.face.multiplier !== "") pop.restart()
    Component.onCompleted: {
        const file = face.kind === ShopCardKind.Gift ? "GiftFace.qml"
            : face.kind === ShopCardKind.Information ? "InformationFace.qml"
            : "PackFace.qml";
        front.setSource(file, {face: Qt.binding(() => face), painted: Qt.binding(() => ground.ready), number: number});
    }

    TilePicture {
        id: ground

        anchors { fill: parent; margins: 3 }
        choices: card.face.backgrounds
        fills: true
        radius: Theme.radius.offer - 3
    }
    Loader { id: front; anchors.fill: parent }
    // One flag a card: what a sale brings, and what the pack is.
    Badge {
        id: flag

        x: 14
        y: -13
        text: card.face.multiplier + (card.face.multiplier && card.face.flag ? " · " : "") + Theme.buttonText(card.face.flag)
        kind: card.face.best ? Badge.Best : Badge.Count
        size: card.face.multiplier ? Theme.size.text : Theme.size.small
    }
    NumberAnimation {
        id: pop
        target: flag
        property: "scale"
        from: 0
        to: 1
        duration: 500
        easing.type: Easing.OutBack
    }
}

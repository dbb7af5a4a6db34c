import QtQuick
import Casino.Shop
import Casino.Ui

/// A gift of the day: to be collected, or counting down to the next.
CardFace {
    id: gift

    readonly property bool known: !isNaN(face.readyAt.getTime())
    readonly property bool ready: known && !next.running

    Countdown { id: next; until: gift.face.readyAt }
    CardArt {
        y: gift.small ? 6 : Theme.space.edge
        width: gift.width
        height: words.y - y
        size: Math.min(width - 40, height)
        face: gift.face
        opacity: gift.ready ? 1 : 0.45
    }
    Column {
        id: words

        x: Theme.space.inner
        y: gift.buttonPlace.y - height - (gift.small ? 4 : Theme.space.card)
        width: gift.width - 2 * x

        Caption {
            width: parent.width
            height: size * 1.15
            text: gift.ready ? gift.face.amount : ""
            color: Ink.value
            size: gift.small ? Theme.size.amount : Theme.size.big
        }
        Caption {
            width: parent.width
            height: 24
            text: gift.ready || !gift.known ? gift.face.title : gift.face.waitingText
            color: gift.ready ? Ink.done : Ink.soft
            family: Theme.font.text
            size: gift.small ? Theme.size.small : Theme.size.text
        }
    }
    DefaultButton {
        id: button

        visible: gift.ready
        x: gift.buttonPlace.x
        y: gift.buttonPlace.y
        width: gift.buttonPlace.width
        height: gift.buttonPlace.height
        kind: DefaultButton.Done
        text: Tr.text("shop.collect")
        name: text + ", " + gift.face.title
        follows: Shop.collectingGift
        onClicked: Shop.collectGift(gift.face.itemSlug)

        Glint { number: gift.number }
    }
    TimeLeft {
        visible: next.running
        anchors { fill: button; topMargin: 4; bottomMargin: 4 }
        text: next.text
        size: Theme.size.section
    }
    ParticleFlight {
        id: burst

        anchors.fill: parent
        mode: ParticleFlight.Fountain
        points: [Qt.point(width / 2, height / 2)]
        reach: Qt.size(width * 1.4, 220)
        pictures: ["icons/free spins", "icons/star"]
        size: 56
        opacities: [1, 1.5, 0]
    }
    Connections {
        target: Shop

        function onSpinsCollected(itemSlug: string, count: int) {
            if (itemSlug !== gift.face.itemSlug)
                return;
            burst.spawnCount = count;
            burst.play();
            Sounds.playOneShot("sounds/sfx/win");
        }
    }
}

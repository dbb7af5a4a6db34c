import QtQuick
import Casino.Loyalty
import Casino.Ui

/// The player's own card: the gem, its name and the points. Once in a while a gleam passes over it.
Item {
    id: card

    readonly property loyaltyStanding standing: Loyalty.standing
    readonly property var colors: AssetManager.palette("loyalty")

    implicitWidth: 332
    implicitHeight: 204

    Accessible.role: Accessible.StaticText
    Accessible.name: `${Tr.text("loyalty.status")}: ${Tr.text("loyalty.level_" + standing.level)}, ${standing.points}`

    SkinableImage { anchors.fill: parent; address: "loyalty/card_" + card.standing.gem }
    Item {
        anchors { fill: parent; margins: 7 }
        clip: true

        SkinableImage {
            id: gleam
            x: -width
            y: -20
            address: "loyalty/gleam"
        }
        SequentialAnimation {
            running: true
            loops: Animation.Infinite

            PauseAnimation { duration: 5000 }
            XAnimator { target: gleam; from: -gleam.width; to: card.width; duration: 1100; easing.type: Easing.InOutSine }
        }
    }
    Label {
        x: 26
        y: 26
        width: 170
        text: Tr.text("loyalty.status")
        color: card.colors.card
        font.pixelSize: Theme.size.small
    }
    Lettering {
        x: 28
        y: 50
        width: Math.min(implicitWidth, 166)
        look: "gold"
        size: 46
        text: Theme.buttonText(Tr.text("loyalty.level_" + card.standing.level))
    }
    Headline {
        x: 26
        y: 130
        width: 168
        text: card.standing.points
        color: card.colors.value
        font.pixelSize: Theme.size.amount
        wrapMode: Text.NoWrap
    }
    Label {
        x: 26
        y: 166
        width: 168
        text: Tr.text("loyalty.amount")
        color: card.colors.card
        font.pixelSize: Theme.size.least
    }
    SkinableImage {
        x: 200
        y: 44
        width: 112
        height: 112
        address: "profile/loyalty/" + card.standing.gem
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Loyalty
import Casino.PersonalJackpot
import Casino.Ui

/// The player's numbers around the crystal ball, what loyalty adds, and when the next number comes.
StagePopup {
    id: scene

    readonly property var numbers: PersonalJackpot.numbersCollected
    readonly property int sockets: Math.max(6, PersonalJackpot.numbersTotal, numbers.length)

    title: Tr.text("personaljackpot.title")
    text: Tr.text(PersonalJackpot.complete ? "personaljackpot.all_there" : "personaljackpot.collect_more")
    stage: "personaljackpot/stage"
    actors: [
        SkinableImage { x: 54; y: 96; width: 200; height: 200; address: "personaljackpot/crystal ball" },
        Repeater {
            model: scene.sockets

            LuckyBallView {
                required property int index
                // An arc below the crystal ball, from left to right.
                readonly property real angle: Math.PI * (1.02 - 1.04 * index / (scene.sockets - 1))

                width: Math.min(60, 380 / scene.sockets)
                x: 154 + Math.cos(angle) * 120 - width / 2
                y: 262 + Math.sin(angle) * 112 - width / 2
                type: index < scene.numbers.length ? LuckyBallView.Regular : LuckyBallView.Empty
                number: scene.numbers[index] ?? -1
            }
        }
    ]
    buttons: [
        DefaultButton {
            text: Tr.text("personaljackpot.info")
            onClicked: {
                ScenesManager.showPopupScene("personaljackpot/scenes/Info");
                scene.closeScene();
            }
        },
        DefaultButton {
            kind: DefaultButton.Primary
            text: Tr.text("personaljackpot.play")
            onClicked: {
                PersonalJackpot.openWheel();
                scene.closeScene();
            }
        }
    ]

    Row {
        width: parent.width
        height: 52
        spacing: Theme.space.tile

        SkinableImage { anchors.verticalCenter: parent.verticalCenter; width: 44; height: 44; address: "icons/chips" }
        Amount { anchors.verticalCenter: parent.verticalCenter; width: parent.width - 56; text: PersonalJackpot.jackpotSizeText; font.pixelSize: Theme.size.big }
    }
    Row {
        width: parent.width
        height: 48
        spacing: Theme.space.tile

        SkinableImage { anchors.verticalCenter: parent.verticalCenter; width: 44; height: 44; address: "profile/loyalty/ico_" + Loyalty.standing.gem }
        Label { anchors.verticalCenter: parent.verticalCenter; width: parent.width - 56; text: `${Tr.text("personaljackpot.loyalty_bonus")} +${PersonalJackpot.loyaltyBonus}%`; font.pixelSize: Theme.size.tile }
    }
    Row {
        visible: scene.numbers.length < 6 && next.running
        width: parent.width
        height: 40
        spacing: Theme.space.tile

        Label { anchors.verticalCenter: parent.verticalCenter; width: Math.min(implicitWidth, parent.width - time.width - 12); text: Tr.text("personaljackpot.next_number"); color: Ink.soft }
        TimeLeft { id: time; anchors.verticalCenter: parent.verticalCenter; text: next.text; size: Theme.size.text }
    }
    Countdown { id: next; until: PersonalJackpot.nextNumberAt }
}

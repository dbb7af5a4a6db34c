pragma ComponentBehavior: Bound

import QtQuick
import Casino.Loyalty
import Casino.PersonalJackpot
import Casino.Ui

/// The player's numbers, the jackpot with what loyalty adds, and when the next number comes.
StagePopup {
    id: scene

    readonly property var numbers: PersonalJackpot.numbersCollected
    readonly property int sockets: Math.max(6, PersonalJackpot.numbersTotal, numbers.length)

    title: Tr.text("personaljackpot.title")
    text: Tr.text(PersonalJackpot.complete ? "personaljackpot.all_there" : "personaljackpot.collect_more")
    stage: "stages/sea"
    hero: "personaljackpot/crystal ball"
    ribbon: scene.numbers.length + " / " + scene.sockets
    buttons: [
        DefaultButton {
            text: Tr.text("personaljackpot.info")
            onClicked: {
                ScenesManager.showPopupScene("personaljackpot/scenes/info");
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

    Plate {
        look: "tray"
        width: parent.width
        height: 76

        Repeater {
            model: scene.sockets

            LuckyBallView {
                required property int index
                readonly property real step: (scene.panelWidth - scene.inset - 2 * Theme.space.edge - 12) / scene.sockets

                width: Math.min(60, step - 4)
                x: 6 + step * (index + 0.5) - width / 2
                y: ((parent?.height ?? 0) - height) / 2
                type: index < scene.numbers.length ? LuckyBallView.Regular : LuckyBallView.Empty
                number: scene.numbers[index] ?? -1
            }
        }
    }
    Item {
        width: parent.width
        height: 52

        SkinableImage { width: 52; height: 52; address: "icons/chips" }
        Amount {
            x: 64
            width: bonus.x - x - 8
            anchors.verticalCenter: parent.verticalCenter
            text: PersonalJackpot.jackpotSizeText
            font.pixelSize: Theme.size.big
        }
        Row {
            id: bonus
            visible: PersonalJackpot.loyaltyBonus > 0
            x: parent.width - width
            height: parent.height
            spacing: 4

            Accessible.role: Accessible.StaticText
            Accessible.name: Tr.text("personaljackpot.loyalty_bonus") + " " + percent.text

            SkinableImage {
                anchors.verticalCenter: parent.verticalCenter
                width: 40
                height: 40
                address: "profile/loyalty/ico_" + Loyalty.standing.gem
            }
            Headline {
                id: percent
                anchors.verticalCenter: parent.verticalCenter
                text: `+${PersonalJackpot.loyaltyBonus}%`
                color: Ink.done
            }
        }
    }
    Row {
        visible: scene.numbers.length < 6 && next.running
        width: parent.width
        height: 40
        spacing: Theme.space.tile

        Label {
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, parent.width - time.width - 12)
            text: Tr.text("personaljackpot.next_number")
            color: Ink.soft
        }
        TimeLeft { id: time; anchors.verticalCenter: parent.verticalCenter; text: next.text; size: Theme.size.text }
    }
    Countdown { id: next; until: PersonalJackpot.nextNumberAt }
}

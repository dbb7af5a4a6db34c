pragma ComponentBehavior: Bound

import QtQuick
import Casino.Highroller
import Casino.HighrollerDuel
import Casino.Ui

/// The highrollers' part of the lobby, high above the city: their games, and on the counter what else is theirs.
Item {
    id: lounge

    readonly property real edge: Theme.space.edge + Stage.notch

    SkinableImage {
        anchors.horizontalCenter: parent.horizontalCenter
        y: -Theme.measure.topBar
        width: 1680
        height: 720
        scale: Math.max(1, lounge.width / width)
        address: "highroller/lounge"
    }
    Lettering {
        id: title
        x: lounge.edge
        y: 14
        width: Math.min(implicitWidth, lounge.width * 0.5)
        look: "gold"
        size: Theme.size.screen
        text: Theme.buttonText(Tr.text("highroller.lounge"))
    }
    TimeLeft {
        visible: status.left >= 60 // below, there are no words for it
        x: lounge.width - width - lounge.edge
        y: 18
        size: Theme.size.text
        text: Tr.text("highroller.time_left", {time: Format.readable(status.left, 1, Format.Hours | Format.Minutes)})

        Countdown { id: status; until: Highroller.until }
    }
    Flickable {
        id: games
        y: 84
        width: lounge.width
        height: 280
        contentWidth: row.width + 2 * lounge.edge
        flickableDirection: Flickable.HorizontalFlick

        Row {
            id: row
            x: Math.max(lounge.edge, (lounge.width - width) / 2)
            y: 10
            spacing: 22

            Repeater {
                id: icons
                model: RecordModel { records: Highroller.games }

                LoungeGame {
                    required property string record

                    game: record
                }
            }
        }
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: Math.min(408, lounge.height - 148)
        spacing: Theme.space.card
        scale: Math.min(1, (lounge.width - 2 * lounge.edge) / width)

        CounterButton {
            id: gift

            readonly property bool ready: Highroller.isPlayerHighroller && wait.known && !wait.running

            picture: "highroller/gift"
            text: Tr.text("highroller.gift")
            line: ready ? Tr.text("highroller.gift_collect") : wait.running ? `${Tr.text("highroller.available_in")} ${wait.text}` : ""
            inviting: ready
            interactable: ready
            follows: Highroller.collecting
            onClicked: Highroller.collectGift()

            Countdown {
                id: wait

                readonly property bool known: !isNaN(Highroller.giftTime.getTime())

                until: Highroller.giftTime
            }
        }
        CounterButton { picture: "highroller/offers"; text: Tr.text("highroller.offers"); onClicked: Highroller.openOfferSelection() }
        CounterButton {
            picture: "highroller/duel"
            text: Tr.text("highroller.duel")
            line: entry.line
            onClicked: Highroller.openHighrollerDuel()

            DuelWait { id: entry }
        }
        CounterButton { picture: "highroller/info"; text: Tr.text("highroller.about"); onClicked: Highroller.openInfoLayer() }
    }
    Timer {
        interval: 250
        running: lounge.visible
        onTriggered: {
            for (let i = 0; i < icons.count; ++i) {
                const icon = icons.itemAt(i) as LoungeGame;
                icon.index = i;
                icon.enter();
            }
        }
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Bingo
import Casino.Boosters
import Casino.Ui

/// The drum beside the game: it fills with balls, and then the bingo can begin.
GameTeaserPanel {
    id: panel

    readonly property bingoData game: BlitzBingoEvent.data
    readonly property bool pending: BlitzBingoEvent.status === BlitzBingoEvent.Pending
    readonly property bool playable: BlitzBingoEvent.status === BlitzBingoEvent.Playable
    readonly property bool boosted: Boosters.inventory.isBoosterActive("bingo2-booster")
    /// From the bottom up, as shares of the drum's radius.
    readonly property list<point> places: [
        Qt.point(0, 0.62), Qt.point(-0.48, 0.5), Qt.point(0.5, 0.48), Qt.point(-0.26, 0.12),
        Qt.point(0.3, 0.06), Qt.point(-0.62, 0), Qt.point(0.02, -0.36), Qt.point(0.6, -0.3)
    ]
    /// The booster in the place of the information.
    property bool offering: false

    /// A game that has begun takes the player to the ticket.
    function follow() {
        if (visible && BlitzBingoEvent.collectableOrStarted) {
            BlitzBingoEvent.openBingoScene();
            panel.close();
        }
    }

    width: 400
    help: "blitzbingo/scenes/help"
    backdrop: "blitzbingo/panel"
    onVisibleChanged: follow()
    onBoostedChanged: if (boosted) offering = false

    Connections {
        target: BlitzBingoEvent

        function onUpdated() { panel.follow(); }
    }
    Timer {
        interval: 10000
        repeat: true
        triggeredOnStart: true
        running: panel.visible && !panel.pending && !panel.playable && !panel.boosted
        onTriggered: panel.offering = !panel.offering && Boosters.active
    }

    // In the drum of the backdrop.
    Repeater {
        model: panel.pending ? 0 : Math.ceil(panel.game.filling * panel.places.length)

        SkinableImage {
            required property int index

            x: (200 + panel.places[index].x * 112) / 400 * panel.width - parent.x - width / 2
            y: (216 + panel.places[index].y * 112) / 638 * panel.height - parent.y - height / 2
            width: 52
            height: 52
            rotation: index * 47 % 60 - 30
            address: "blitzbingo/drum ball " + index
        }
    }
    Lettering { width: Math.min(implicitWidth, 230); size: 40; text: Theme.buttonText(Tr.text("blitzbingo.title")) }

    Column {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        spacing: Theme.space.tile

        Plate {
            id: counter

            readonly property int balls: panel.game.ballsCurrent

            visible: !panel.pending && !panel.playable
            look: "well"
            width: parent.width
            height: 72
            onBallsChanged: jump.restart()

            Accessible.role: Accessible.StaticText
            Accessible.name: `${Tr.text("blitzbingo.balls")} ${amount.text}`

            SkinableImage { x: 12; y: 8; width: 56; height: 56; address: "blitzbingo/ball bolt" }
            Label { x: 80; width: 100; height: 72; text: Tr.text("blitzbingo.balls"); verticalAlignment: Text.AlignVCenter }
            Amount {
                id: amount
                x: 180
                width: parent.width - 196
                height: 72
                text: `${counter.balls}/${panel.game.ballsMax}`
                font.pixelSize: 46
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
            }
            SequentialAnimation {
                id: jump
                NumberAnimation { target: amount; property: "scale"; to: 1.25; duration: 120; easing.type: Easing.OutQuad }
                NumberAnimation { target: amount; property: "scale"; to: 1; duration: 380; easing.type: Easing.OutBack }
            }
        }
        Panel {
            visible: panel.pending || (!panel.playable && !panel.offering)
            width: parent.width
            height: words.height + 32

            Paragraph {
                id: words
                x: 16
                y: 16
                width: parent.width - 32
                text: Tr.text(panel.pending ? "blitzbingo.opt_in_text" : "blitzbingo.info", {balls: panel.game.ballsMax})
                color: Ink.main
                horizontalAlignment: Text.AlignHCenter
            }
        }
        Panel {
            visible: !panel.pending && !panel.playable && panel.offering
            width: parent.width
            height: 116

            SkinableImage { x: 12; y: 22; width: 72; height: 72; address: "rewards/bingo2-booster" }
            Label {
                x: 92
                y: 12
                width: parent.width - 104
                height: 40
                text: Tr.text("blitzbingo.booster")
                verticalAlignment: Text.AlignVCenter
            }
            DefaultButton {
                x: 92
                y: 58
                width: parent.width - 104
                height: Theme.measure.small
                text: Tr.text(Boosters.inventory.spinsOf("bingo2-booster") > 0 ? "blitzbingo.use_booster" : "blitzbingo.get_booster")
                onClicked: Boosters.openInventoryScene("bingo2-booster")
            }
        }
        DefaultButton {
            visible: panel.pending
            width: parent.width
            height: Theme.measure.big
            kind: DefaultButton.Primary
            text: Tr.text("blitzbingo.opt_in")
            follows: BlitzBingoEvent.starting
            onClicked: BlitzBingoEvent.optIn()
        }
        Plate {
            visible: panel.playable
            look: "well"
            width: parent.width
            height: panel.game.upgradable ? 88 : 46

            Label { x: 20; y: 2; width: 160; height: 42; text: Tr.text("blitzbingo.line_pays"); verticalAlignment: Text.AlignVCenter }
            Amount {
                x: 190
                y: 2
                width: parent.width - 210
                height: 42
                text: panel.game.bingoShortText
                font.pixelSize: Theme.size.amount
                horizontalAlignment: Text.AlignRight
                verticalAlignment: Text.AlignVCenter
            }
            Label {
                visible: panel.game.upgradable
                x: 20
                y: 44
                width: 160
                height: 42
                text: Tr.text("blitzbingo.line_pays_more")
                verticalAlignment: Text.AlignVCenter
            }
            Amount {
                visible: panel.game.upgradable
                x: 190
                y: 44
                width: parent.width - 210
                height: 42
                text: panel.game.upgradedBingoText
                font.pixelSize: Theme.size.amount
                horizontalAlignment: Text.AlignRight
                verticalAlignment: Text.AlignVCenter
            }
        }
        DefaultButton {
            visible: panel.playable && panel.game.upgradable
            width: parent.width
            height: Theme.measure.button
            kind: DefaultButton.Price
            icon: "icons/chips"
            text: Tr.text("blitzbingo.wager", {cost: panel.game.upgradeCostText})
            follows: BlitzBingoEvent.starting
            onClicked: BlitzBingoEvent.startBingo(true)
        }
        DefaultButton {
            visible: panel.playable
            width: parent.width
            height: Theme.measure.big
            kind: DefaultButton.Primary
            text: Tr.text("blitzbingo.play")
            follows: BlitzBingoEvent.starting
            onClicked: BlitzBingoEvent.startBingo(false)
        }
    }
}

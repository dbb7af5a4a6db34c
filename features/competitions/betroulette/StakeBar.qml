import QtQuick
import Casino.BetRoulette
import Casino.Framework
import Casino.Ui

/// What the player stakes, on a ribbon of the own colour once there is a slice.
Item {
    id: bar

    required property Jukebox jukebox
    readonly property BetArea area: BetRoulette.betArea
    readonly property bool choosing: area.display === BetArea.Betting
    readonly property bool closed: area.display === BetArea.BetsClosed
    readonly property bool own: BetRoulette.ownSlice >= 0

    function add() {
        jukebox.playTrack("bet-add");
        area.add();
    }
    function subtract() {
        jukebox.playTrack("bet-sub");
        area.subtract();
    }

    width: 400
    height: 134
    onOwnChanged: if (own) ribbon.shape = BetRoulette.ownColor

    SkinableImage {
        id: ribbon
        x: 8
        y: 4
        address: "betroulette/ribbon"
        opacity: bar.own ? 1 : 0
        Behavior on opacity { NumberAnimation { duration: 1000 } }
    }
    SkinableImage { x: 8; y: 4; address: "betroulette/ribbon light"; opacity: ribbon.opacity }
    Plate {
        look: "well"
        x: 98
        y: 12
        width: 204
        height: 46

        Amount {
            id: stake
            anchors.centerIn: parent
            width: 180
            text: bar.closed ? Tr.text("bet-roulette.bets_closed") : bar.choosing ? bar.area.stakeText : Tr.text("bet-roulette.place_bet")
            color: bar.choosing ? Ink.value : bar.closed ? Ink.quiet : Ink.main
            font.pixelSize: bar.choosing ? Theme.size.amount : Theme.size.tile
            horizontalAlignment: Text.AlignHCenter

            SequentialAnimation {
                running: stake.visible && !bar.choosing && !bar.closed
                loops: Animation.Infinite
                onStopped: stake.scale = 1
                ScaleAnimator { target: stake; to: 1.08; duration: 200; easing.type: Easing.InQuad }
                ScaleAnimator { target: stake; to: 1; duration: 200 }
                PauseAnimation { duration: 4000 }
            }
        }
    }
    StepButton {
        x: bar.choosing ? 42 : 175
        y: 10
        width: 50
        hidden: !bar.choosing
        glyph: "minus"
        name: Tr.text("bet-roulette.less")
        onStepped: bar.subtract()

        Behavior on x { NumberAnimation { duration: 200; easing.type: Easing.OutCubic } }
    }
    StepButton {
        x: bar.choosing ? 308 : 175
        y: 10
        width: 50
        hidden: !bar.choosing
        glyph: "plus"
        name: Tr.text("bet-roulette.more")
        onStepped: bar.add()
        disabled: !bar.area.canAdd

        Behavior on x { NumberAnimation { duration: 200; easing.type: Easing.OutCubic } }
    }
    DefaultButton {
        x: 80
        y: 72
        width: 240
        kind: DefaultButton.Price
        text: Tr.text(bar.choosing ? "bet-roulette.bet" : "bet-roulette.start")
        disabled: bar.closed || !BetRoulette.online
        follows: BetRoulette.betting
        onClicked: {
            bar.jukebox.playTrack("button");
            if (bar.choosing) {
                BetRoulette.bet();
                return;
            }
            bar.jukebox.playTrack("bet-add");
            bar.area.start();
            if (!bar.choosing)
                Notifications.showFailure("minigames.few_chips");
        }
    }
    // What is in the pot already: the button adds to it.
    Item {
        visible: BetRoulette.ownStake !== ""
        x: 4
        y: 72
        width: 74
        height: 56

        Accessible.role: Accessible.StaticText
        Accessible.name: Tr.text("bet-roulette.intro_stake") + ": " + BetRoulette.ownStake

        Tick { anchors.horizontalCenter: parent.horizontalCenter; width: 24; height: 24 }
        Amount {
            y: 26
            width: 74
            text: BetRoulette.ownStake
            font.pixelSize: Theme.size.text
            horizontalAlignment: Text.AlignHCenter
        }
    }
}

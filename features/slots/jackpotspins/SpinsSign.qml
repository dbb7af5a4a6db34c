import QtQuick
import Casino.JackpotSpins
import Casino.Ui

/// The sign of a jackpot that only bought spins can win: its amount, how many are left, and the way to more.
Row {
    id: sign

    property string game
    property int jackpotIndex: 0
    property spinsOffer offer
    readonly property bool empty: offer.remaining <= 0

    function refresh() {
        offer = JackpotSpins.offer(game);
    }

    height: 56
    spacing: Theme.space.tile
    onGameChanged: refresh()

    Connections {
        target: GamesManager
        function onJackpotChanged(game) {
            if (game === sign.game)
                sign.refresh();
        }
    }
    JackpotSign {
        height: parent.height
        game: sign.game
        place: sign.jackpotIndex

        TapPlate {
            id: plate
            anchors.fill: parent
            onTapped: ScenesManager.showOverlayScene("jackpotinfo/scenes/jackpotinfo", {game: sign.game})

            Accessible.role: Accessible.Button
            Accessible.name: Tr.text("jackpotinfo.title")
            Accessible.onPressAction: plate.click()
        }
    }
    Plate {
        visible: !sign.empty
        look: "pill"
        width: count.implicitWidth + 34
        height: parent.height

        Accessible.role: Accessible.StaticText
        Accessible.name: Tr.text("jackpotspins.left", {spins: sign.offer.left})

        Caption {
            id: count
            anchors.centerIn: parent
            text: sign.offer.left
            color: Ink.value
            size: Theme.size.popup
        }
    }
    IconButton {
        id: more
        visible: sign.empty || sign.offer.forJokers
        width: parent.height
        icon: "icons/free spins"
        name: Tr.text("jackpotspins.more")
        onClicked: JackpotSpins.showOffer(sign.game)

        Timer {
            interval: 4000
            repeat: true
            triggeredOnStart: true
            running: sign.visible && sign.empty
            onTriggered: call.restart()
        }
        SequentialAnimation {
            id: call
            ScaleAnimator { target: more; to: 1.18; duration: 140; easing.type: Easing.OutQuad }
            RotationAnimator { target: more; to: 14; duration: 90 }
            RotationAnimator { target: more; to: -14; duration: 150 }
            RotationAnimator { target: more; to: 8; duration: 120 }
            RotationAnimator { target: more; to: 0; duration: 90 }
            ScaleAnimator { target: more; to: 1; duration: 200; easing.type: Easing.OutBack }
        }
    }
}

import QtQuick
import Casino.Play
import Casino.Ui

/// The jackpots of the game. Three of them take turns.
JackpotSign {
    id: bar

    readonly property int count: PlayScene.jackpots
    /// Two, or more than three, have no place here.
    readonly property bool hasSign: count === 1 || count === 3

    function takeTurn() {
        if (count === 3) // another game may have come meanwhile
            turnTo((place + 1) % 3);
    }

    height: 56
    game: PlayScene.game
    withMissingBet: true
    onCountChanged: place = 0

    TapPlate {
        id: plate
        anchors.fill: parent
        onTapped: ScenesManager.showOverlayScene("jackpotinfo/scenes/jackpotinfo", {game: bar.game})

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("jackpotinfo.title")
        Accessible.onPressAction: plate.click()
    }
    Timer {
        interval: 5000
        repeat: true
        running: bar.visible && bar.count === 3
        onTriggered: turn.start()
    }
    SequentialAnimation {
        id: turn
        NumberAnimation { target: bar; property: "opacity"; to: 0; duration: Theme.motion.tab }
        ScriptAction { script: bar.takeTurn() }
        OpacityAnimator { target: bar; to: 1; duration: Theme.motion.tab }
    }
}

import QtQuick
import Casino.BetRoulette
import Casino.Racing
import Casino.Ui

/// The pot beside the game: its chips above, the wheel of stakes, and the player's own stake below.
RacePanel {
    id: panel

    readonly property var palette: AssetManager.palette("betroulette")

    view: BetRoulette.view
    online: BetRoulette.online
    title: Tr.text("bet-roulette.title")
    help: "betroulette/scenes/helpscene"
    backdrop: "betroulette/panel"
    swipes: false
    Component.onCompleted: BetRoulette.enter()
    Component.onDestruction: BetRoulette?.leave()

    Jukebox {
        id: jukebox
        associatedFeature: BetRoulette.name
        Track { name: "bet"; address: "betroulette/sounds/bet" }
        Track { name: "hit"; address: "betroulette/sounds/hit" }
        Track { name: "spin"; address: "betroulette/sounds/spin" }
        Track { name: "spinloop"; address: "betroulette/sounds/spinloop"; loop: true }
        Track { name: "win"; address: "betroulette/sounds/win" }
        Track { name: "lose"; address: "betroulette/sounds/lose" }
        Track { name: "someone-won"; address: "betroulette/sounds/someone-won" }
        Track { name: "countdown"; address: "betroulette/sounds/countdown" }
        Track { name: "countdown-end"; address: "betroulette/sounds/countdown-end" }
        Track { name: "button"; address: "betroulette/sounds/button" }
        Track { name: "bet-add"; address: "betroulette/sounds/bet-add" }
        Track { name: "bet-sub"; address: "betroulette/sounds/bet-sub" }
        Track { name: "join"; address: "betroulette/sounds/join" }
        Track { name: "chips-rain"; address: "betroulette/sounds/chips-rain" }
    }
    Connections {
        target: BetRoulette
        function onBetCame(huge) {
            jukebox.playTrack("bet");
            if (huge)
                wheel.shake();
        }
        function onViewerCame() {
            jukebox.playTrack("join");
            viewerBump.restart();
        }
    }

    Item {
        visible: BetRoulette.line.live
        anchors.fill: parent

        RouletteCounter {
            id: players
            readonly property bool full: BetRoulette.currentPlayers > 0 && BetRoulette.currentPlayers === BetRoulette.maxPlayers
            x: 12
            y: 66
            picture: "betroulette/people"
            text: BetRoulette.currentPlayers + "/" + BetRoulette.maxPlayers
            name: Tr.text("bet-roulette.players")
            onFullChanged: if (full) fullBump.restart()
            Bump { id: fullBump; target: players }
        }
        RouletteCounter {
            id: viewers
            x: 388 - width
            y: 66
            picture: "betroulette/eye"
            text: BetRoulette.viewers
            name: Tr.text("bet-roulette.viewers")
            Bump { id: viewerBump; target: viewers }
        }
        SkinableImage {
            id: pot
            address: "betroulette/pot"
            x: 78
            y: 104
            width: 244
            height: 58

            Accessible.role: Accessible.StaticText
            Accessible.name: Tr.text("bet-roulette.pot", {amount: potSize.text})

            SkinableImage { x: 10; y: 9; width: 40; height: 40; address: "icons/chips" }
            Amount {
                x: 56
                width: 172
                height: 58
                color: panel.palette.value
                text: potSize.text
                font.pixelSize: Theme.size.popup
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
            }
            ChipCounter { id: potSize; target: BetRoulette; property: "potSize"; duration: 500; easing.type: Easing.InQuad }
            Bump { id: potBump; target: pot; times: 6 }
        }
        Roulette {
            id: wheel
            x: 20
            y: 156
            jukebox: jukebox
            onWinnerShown: userWon => {
                if (!userWon)
                    return;
                potBump.restart();
                jukebox.playTrack("chips-rain");
                rain.play();
                RewardFlights.send(RewardHelper.of([{type: "chips", amount: "1"}]), pot);
            }
        }
        StakeBar { y: 478; jukebox: jukebox }
        ParticleFlight {
            id: rain
            width: 400
            height: 620
            mode: ParticleFlight.Falling
            points: [Qt.point(20, 90), Qt.point(380, 90)]
            pictures: ["icons/chips"]
            spawnCount: 40
            interval: 60
            size: 44
        }
    }
    LiveWait { line: BetRoulette.line }
}

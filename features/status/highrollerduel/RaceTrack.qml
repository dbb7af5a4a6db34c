import QtQuick
import Casino.HighrollerDuel
import Casino.Ui

/// Two stacks of chips that grow, the two who race, and the lights of the last minutes.
Item {
    id: track

    readonly property duelRacer player: HighrollerDuel.player
    readonly property duelRacer rival: HighrollerDuel.rival
    /// The lights stay on the leader when the time is up, until the result is told.
    readonly property int lights: HighrollerDuel.finalRank > 0 || isNaN(HighrollerDuel.roundEnd.getTime()) ? HighrollerDuel.Off
        : HighrollerDuel.lightsFor(Math.max(1, time.left))
    readonly property bool leads: player.place === 1

    signal chipLanded

    /// A new round, or a round that is joined: the stacks stand as they are.
    function refresh() {
        // Its own properties may still tell of the last round.
        ownStack.initialize(HighrollerDuel.player.chips);
        rivalStack.initialize(HighrollerDuel.rival.chips);
    }

    width: 272

    Countdown { id: time; until: HighrollerDuel.roundEnd }
    DuelLight { home: 44; lights: track.lights; toTheLeft: track.leads; poses: [[20.64, 13.8, 0.35], [-68, -20, 1]]; y: 96 }
    DuelLight { home: 136; lights: track.lights; toTheLeft: track.leads; poses: [[37.7, 16.6, 0.35], [-37.7, -16.6, 0.35]]; y: 96 }
    DuelLight { home: 228; lights: track.lights; toTheLeft: track.leads; poses: [[68, 20, 1], [-20.64, -13.8, 0.35]]; y: 96 }

    Item { // chips fall from behind the arena's upper edge
        y: 100
        width: parent.width
        height: 392
        clip: true

        ChipsStack {
            id: ownStack
            x: 18
            y: -32
            color: "blue"
            chips: track.player.chips
            sparkles: track.player.place === 1
            onChipLanded: track.chipLanded()

            Accessible.role: Accessible.StaticText
            Accessible.name: Tr.text(
                "highrollerduel.stack",
                {name: track.player.name, place: track.player.place, chips: track.player.chips}
            )
        }
        ChipsStack {
            id: rivalStack
            x: 150
            y: -32
            color: "red"
            chips: track.rival.chips
            sparkles: track.rival.place === 1
            onChipLanded: track.chipLanded()

            Accessible.role: Accessible.StaticText
            Accessible.name: Tr.text(
                "highrollerduel.stack",
                {name: track.rival.name || Tr.text("highrollerduel.rival"), place: track.rival.place, chips: track.rival.chips}
            )
        }
    }
    TimeLeft {
        visible: track.lights !== HighrollerDuel.Off
        anchors.horizontalCenter: parent.horizontalCenter
        y: 104
        size: Theme.size.tile
        urgent: track.lights === HighrollerDuel.OnLeader
        text: time.text
    }
    DuelFace { x: 22; y: 512; own: true; racer: track.player }
    DuelFace { x: 158; y: 512; racer: track.rival }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 536
        look: "moon"
        size: 34
        text: Tr.text("highrollerduel.vs")
    }
    SkinableImage {
        id: result
        visible: HighrollerDuel.finalRank > 0
        anchors.horizontalCenter: parent.horizontalCenter
        y: 230
        address: visible ? "highrollerduel/images/win_duels/drv_rank" + Math.min(2, HighrollerDuel.finalRank) : ""
        onVisibleChanged: if (visible) pop.restart()

        NumberAnimation {
            id: pop
            target: result
            property: "scale"
            from: 0.2
            to: 1
            duration: 520
            easing.type: Easing.OutBack
        }
    }
}

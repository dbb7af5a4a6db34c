pragma ComponentBehavior: Bound

import QtQuick
import Casino.JackpotLeaderboard
import Casino.League
import Casino.Ui

/// The round beside the game: rivals and goals around the player. Overtaking is the moment.
GameTeaserPanel {
    id: panel

    property int rank: 0
    property date rankedUntil

    function follow() {
        const now = JackpotLeaderboard.ownRank;
        // A new round begins with everybody's places, and nobody has overtaken anybody.
        const sameRound = round.running && Math.abs(JackpotLeaderboard.roundEnd - rankedUntil) < 60000;
        if (sameRound && rank > 0 && now > 0 && now !== rank) {
            const up = now < rank;
            arrow.address = "personaljackpotleague/" + (up ? "rise" : "fall");
            climb.from = up ? list.height * 0.75 : list.height * 0.2;
            climb.to = up ? list.height * 0.1 : list.height * 0.75;
            overtaking.restart();
            (up ? whoosh : fall).play();
        }
        rank = now;
        rankedUntil = JackpotLeaderboard.roundEnd;
    }

    width: 300
    onOpened: follow()
    Component.onCompleted: JackpotLeaderboard.refresh()

    Headline {
        width: parent.width - panel.buttonsWidth
        height: 40
        text: Tr.text("personaljackpotleague.title")
        font.pixelSize: Theme.size.tile
        verticalAlignment: Text.AlignVCenter
    }
    Row {
        y: 52
        height: 44
        spacing: Theme.space.tile

        LeagueMiniButton { width: 44; height: 44 }
        IconButton {
            width: 44
            height: 44
            glyph: "info"
            name: Tr.text("personaljackpotleague.info")
            onClicked: ScenesManager.showOverlayScene("personaljackpotleague/scenes/info")
        }
        TimeLeft {
            height: 44
            width: panel.width - 2 * Theme.space.inner - x
            visible: round.running
            text: round.text
            urgent: round.left < 60
            size: Theme.size.text
        }
    }
    Countdown { id: round; until: JackpotLeaderboard.roundEnd; onEnded: JackpotLeaderboard.refresh() }
    ListView {
        id: list
        y: 108
        width: parent.width
        height: parent.height - y - (more.visible ? 18 : 0)
        clip: true
        interactive: contentHeight > height
        spacing: 6
        model: RecordModel { records: JackpotLeaderboard.rows; key: "key" }

        /// The players' rows share what the panel has to give.
        readonly property real tall: Math.max(58, Math.min(96, height / Math.max(1, count) - spacing))

        delegate: LeaderboardEntry {
            id: line
            required property leaderboardRow record

            row: record
            width: list.width
            height: row.isGoal ? Math.min(70, list.tall) : list.tall
            z: row.own ? 2 : 1
            scale: row.own ? lift.value : 1
            Behavior on shownRank { enabled: line.row.own; NumberAnimation { duration: 2000; easing.type: Easing.InQuad } }
        }
        // News may come while a row still comes in: its fading ends then, and these go on with it.
        move: Transition {
            NumberAnimation { property: "y"; duration: 700; easing.type: Easing.InOutQuad }
            NumberAnimation { property: "opacity"; to: 1; duration: 400 }
        }
        displaced: Transition {
            NumberAnimation { property: "y"; duration: 700; easing.type: Easing.InOutQuad }
            NumberAnimation { property: "opacity"; to: 1; duration: 400 }
        }
        add: Transition { NumberAnimation { property: "opacity"; from: 0; to: 1; duration: 400 } }

        QtObject { id: lift; property real value: 1 }
    }
    Glyph {
        id: more
        visible: JackpotLeaderboard.goesOn
        x: (parent.width - width) / 2
        y: parent.height - height + 4
        width: 22
        height: 22
        name: "down"
        color: Ink.soft
    }
    SkinableImage {
        id: arrow
        x: (parent.width - width) / 2
        width: 130
        height: 180
        opacity: 0
        address: "personaljackpotleague/rise"
    }
    SequentialAnimation {
        id: overtaking
        ParallelAnimation {
            NumberAnimation { id: climb; target: arrow; property: "y"; duration: 1400 }
            SequentialAnimation {
                NumberAnimation { target: arrow; property: "opacity"; to: 0.9; duration: 200 }
                PauseAnimation { duration: 700 }
                NumberAnimation { target: arrow; property: "opacity"; to: 0; duration: 500 }
            }
            SequentialAnimation {
                NumberAnimation { target: lift; property: "value"; to: 1.06; duration: 250; easing.type: Easing.OutCubic }
                PauseAnimation { duration: 600 }
                NumberAnimation { target: lift; property: "value"; to: 1; duration: 400; easing.type: Easing.OutBounce }
            }
        }
    }
    Connections {
        target: JackpotLeaderboard
        function onUpdated() { panel.follow(); }
    }
    SkinableAudioInjector { id: whoosh; address: "personaljackpotleague/overtake"; feature: "personaljackpotleague" }
    SkinableAudioInjector { id: fall; address: "personaljackpotleague/overtaken"; feature: "personaljackpotleague" }
}

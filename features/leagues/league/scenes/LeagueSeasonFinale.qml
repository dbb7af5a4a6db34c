pragma ComponentBehavior: Bound

import QtQuick
import Casino.League
import Casino.Ui

/// A season has ended: up, down or held, and what it pays.
FeatureScene {
    id: scene

    // What it opened with: the next heartbeat may tell of the next season.
    property int result: League.divisionProgression
    property int division: League.division
    property int previous: League.previousDivision
    property bool rewarded: League.rankingReward > 0
    property bool paid: false
    readonly property bool moved: result !== League.Stagnant
    readonly property bool up: result === League.Better
    readonly property string word: up ? "promote" : moved ? "relegate" : "hold"
    readonly property color light: Theme.inkOn("tile violet").main
    readonly property color tone: up ? "#30CD6B" : "#F52983"

    function offer() {
        button.visible = true;
    }

    backdrop: up ? "league/hall bright" : "league/hall"
    world: [
        Rays { visible: scene.up; x: 640 - 600; y: 290 - 600; width: 1200; height: 1200; opacity: 0.5 },
        Confetti { visible: scene.up; anchors.fill: parent },
        Lettering { id: headline; anchors.horizontalCenter: parent.horizontalCenter; y: 46; width: Math.min(implicitWidth, 900); size: 84; arc: 0.06; look: scene.up ? "gold" : "moon"; text: Theme.buttonText(Tr.text("league.result_title_" + scene.word)) },
        Item {
            id: left
            x: (scene.moved ? 430 : 640) - width / 2
            y: 170
            width: 200
            height: 290

            LeagueCrest { width: parent.width; division: scene.moved ? scene.previous : scene.division }
            Label { y: 228; width: parent.width; text: Tr.text("league.league"); color: scene.light; font.pixelSize: Theme.size.small; horizontalAlignment: Text.AlignHCenter }
            Headline { y: 248; width: parent.width; text: Tr.text("league.division_" + (scene.moved ? scene.previous : scene.division)); color: scene.light; horizontalAlignment: Text.AlignHCenter }
        },
        Item {
            visible: scene.moved
            x: 640 - width / 2
            y: 248
            width: 150
            height: 70

            Repeater {
                model: 3

                Caption {
                    id: arrow
                    required property int index
                    x: index * 50
                    width: 50
                    height: 70
                    size: 60
                    text: "›"
                    color: scene.tone

                    SequentialAnimation on opacity {
                        loops: 12
                        PauseAnimation { duration: arrow.index * 160 }
                        NumberAnimation { from: 0.2; to: 1; duration: 240 }
                        NumberAnimation { to: 0.2; duration: 360 }
                        PauseAnimation { duration: 480 - arrow.index * 160 }
                    }
                }
            }
        },
        Item {
            id: right
            visible: scene.moved
            x: 850 - width / 2
            y: 170
            width: 200
            height: 290

            Glow { id: flash; x: -150; y: -140; width: 500; height: 500; color: Theme.color.glowValue; opacity: scene.up ? 0.7 : 0 }
            LeagueCrest { id: crest; width: parent.width; division: scene.division }
            Label { y: 228; width: parent.width; text: Tr.text("league.league"); color: scene.light; font.pixelSize: Theme.size.small; horizontalAlignment: Text.AlignHCenter }
            Headline { y: 248; width: parent.width; text: Tr.text("league.division_" + scene.division); color: scene.light; horizontalAlignment: Text.AlignHCenter }
        },
        Plate {
            look: "panel"
            x: 290
            y: 478
            width: 700
            height: 222

            Paragraph { x: 28; y: 14; width: parent.width - 2 * x; text: Tr.text("league.result_text_" + scene.word); horizontalAlignment: Text.AlignHCenter }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 66
                spacing: 28

                Label { text: Tr.text("league.division_" + scene.division); font.pixelSize: Theme.size.tile }
                Label { text: Tr.text("league.place", {rank: League.rankText}); font.pixelSize: Theme.size.tile }
                Label { text: League.leaguePoints + " " + Tr.text("league.league_points"); font.pixelSize: Theme.size.tile }
            }
            Row {
                visible: scene.paid
                x: 32
                y: 112
                height: 82
                spacing: 12

                SkinableImage { anchors.verticalCenter: parent.verticalCenter; width: 64; height: 64; address: "icons/chips" }
                Amount { anchors.verticalCenter: parent.verticalCenter; width: 250; text: chips.text; font.pixelSize: 52 }
            }
            DefaultButton {
                id: button
                visible: false
                x: scene.rewarded ? parent.width - width - 32 : (parent.width - width) / 2
                y: 112
                width: 280
                hero: true
                text: scene.rewarded ? Tr.text("league.collect") : Tr.text("div.ok")
                follows: League.collecting
                onClicked: League.collect()
            }
        }
    ]
    Component.onCompleted: {
        result = result;
        division = division;
        previous = previous;
        rewarded = rewarded;
        button.visible = !rewarded;
    }

    NumberTicker { id: chips; duration: 2000; easing.type: Easing.InQuad }
    SequentialAnimation {
        running: scene.entered

        ScriptAction { script: sound.play() }
        ParallelAnimation {
            NumberAnimation { target: headline; property: "scale"; from: 0.4; to: 1; duration: 420; easing.type: Easing.OutBack }
            // The old crest sinks, the new one lands.
            NumberAnimation { target: left; property: "opacity"; from: 1; to: scene.moved ? 0.55 : 1; duration: 700 }
            NumberAnimation { target: left; property: "scale"; from: 1; to: scene.moved ? 0.86 : 1; duration: 700 }
            NumberAnimation { target: crest; property: "y"; from: scene.up ? -260 : 0; to: 0; duration: 700; easing.type: Easing.OutBounce }
            SequentialAnimation {
                PauseAnimation { duration: 260 }
                NumberAnimation { target: flash; property: "scale"; from: 0.2; to: 1; duration: 440; easing.type: Easing.OutCubic }
            }
        }
        PauseAnimation { duration: 300 }
        ScriptAction {
            script: {
                if (!scene.rewarded)
                    return;
                scene.paid = true;
                chips.run(0, League.rankingReward);
            }
        }
        PauseAnimation { duration: scene.rewarded ? 2000 : 0 }
        ScriptAction { script: scene.offer() }
    }
    Connections {
        target: League.collecting

        function onSucceeded() {
            scene.seeThrough = true; // the chips fly to the wallet below
            scene.closeScene();
        }
    }
    Connections {
        target: League

        /// It was paid, though nobody heard of it.
        function onUpdated() {
            if (League.rewardCollected && !League.collecting.busy)
                scene.closeScene();
        }
    }
    SkinableAudioInjector { id: sound; address: scene.up ? "league/promotion" : scene.moved ? "league/relegation" : "league/hold"; feature: "league" }
}

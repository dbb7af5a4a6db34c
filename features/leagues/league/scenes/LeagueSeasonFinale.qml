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
    /// On a tablet the headline takes two lines, so that it leaves the close button its place.
    readonly property bool narrow: width < 1120
    readonly property color light: Theme.inkOn("on world").main
    readonly property color tone: up ? "#30CD6B" : "#F52983"

    component Fact: Plate {
        id: fact

        property string picture
        property string value
        property string label

        look: "card"
        width: scene.narrow ? 276 : 250
        height: 86

        SkinableImage { x: 14; y: 12; width: 62; height: 62; address: fact.picture }
        Headline { x: 90; y: 14; width: parent.width - x - 12; text: fact.value; color: Ink.value }
        Label { x: 90; y: 48; width: parent.width - x - 12; text: fact.label; color: Ink.soft }
    }

    function inTwoLines(text: string): string {
        const middle = Math.floor(text.length / 2), before = text.lastIndexOf(" ", middle), after = text.indexOf(" ", middle);
        const place = after < 0 || (before >= 0 && middle - before < after - middle) ? before : after;
        return place < 0 ? text : text.slice(0, place) + "\n" + text.slice(place + 1);
    }
    function offer() {
        button.visible = true;
    }

    backdrop: up ? "league/hall bright" : "league/hall"
    needed: 960
    enlarged: narrow ? 1.08 : 1 // so that no column is cut at the edge
    onClosing: {
        if (!League.rewardCollected && !League.collecting.busy)
            League.collect(); // else it would come back with each heartbeat
    }
    world: [
        Rays { visible: scene.up; x: 640 - 600; y: 290 - 600; width: 1200; height: 1200; opacity: 0.5 },
        Confetti { visible: scene.up; anchors.fill: parent },
        Lettering {
            id: headline
            anchors.horizontalCenter: parent.horizontalCenter
            y: scene.narrow ? 88 - height / 2 : 34
            width: Math.min(implicitWidth, scene.narrow ? 720 : 900)
            size: scene.narrow ? 80 : 88
            arc: scene.narrow ? 0 : 0.06
            look: scene.up ? "gold" : "moon"
            text: scene.narrow ? scene.inTwoLines(words) : words

            readonly property string words: Theme.buttonText(Tr.text("league.result_title_" + scene.word))
        },
        Item {
            id: left
            x: (scene.moved ? 410 : 640) - width / 2
            y: scene.narrow ? 170 : 146
            width: scene.narrow ? 224 : 240
            height: 310

            LeagueCrest { width: parent.width; division: scene.moved ? scene.previous : scene.division }
            Headline {
                y: scene.narrow ? 250 : 272
                width: parent.width
                font.pixelSize: Theme.size.popup
                text: Tr.text("league.division_" + (scene.moved ? scene.previous : scene.division))
                color: scene.light
                horizontalAlignment: Text.AlignHCenter
            }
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
            x: 870 - width / 2
            y: scene.narrow ? 170 : 146
            width: scene.narrow ? 224 : 240
            height: 310

            Glow {
                id: flash
                x: -130
                y: -120
                width: 500
                height: 500
                color: Theme.color.glowValue
                opacity: scene.up ? 0.7 : 0
            }
            LeagueCrest { id: crest; width: parent.width; division: scene.division }
            Headline {
                y: scene.narrow ? 250 : 272
                width: parent.width
                font.pixelSize: Theme.size.popup
                text: Tr.text("league.division_" + scene.division)
                color: scene.light
                horizontalAlignment: Text.AlignHCenter
            }
        },
        Plate {
            look: "pill plain"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 470
            width: reason.width + 48
            height: 42

            Label {
                id: reason
                anchors.centerIn: parent
                text: Tr.text("league.result_text_" + scene.word)
                font.pixelSize: Theme.size.tile
            }
        },
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 524
            spacing: Theme.space.card

            Fact {
                picture: "icons/trophy"
                value: Tr.text("league.place", {rank: League.rankText})
                label: Tr.text("league.new_season")
            }
            Fact { picture: "icons/star"; value: League.leaguePoints; label: Tr.text("league.starting_points") }
            Fact {
                visible: scene.rewarded
                width: scene.narrow ? 276 : 320
                picture: "icons/chips"
                value: chips.text
                label: Tr.text("div.chips", {count: chips.text})
                opacity: scene.paid ? 1 : 0

                Behavior on opacity { NumberAnimation { duration: 300 } }
            }
        },
        DefaultButton {
            id: button
            visible: false
            anchors.horizontalCenter: parent.horizontalCenter
            y: 624
            width: 340
            hero: true
            text: scene.rewarded ? Tr.text("league.collect") : Tr.text("div.ok")
            follows: League.collecting
            onClicked: League.collect()

            NumberAnimation on scale { running: button.visible; from: 0.7; to: 1; duration: 320; easing.type: Easing.OutBack }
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
            scene.finishVisit();
        }
    }
    Connections {
        target: League

        /// The season's reward was paid, though nobody heard of it.
        function onUpdated() {
            if (League.rewardCollected && !League.collecting.busy)
                scene.closeScene();
        }
    }
    SkinableAudioInjector {
        id: sound
        address: scene.up ? "league/promotion" : scene.moved ? "league/relegation" : "league/hold"
        feature: "league"
    }
}

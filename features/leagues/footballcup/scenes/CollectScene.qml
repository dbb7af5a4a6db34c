import QtQuick
import Casino.FootballCup
import Casino.Ui

/// The match is over: its score, and what came of the chips that were bought before it.
PopupScene {
    id: scene

    readonly property cupView match: FootballCup.resultIn(parameter.collectData)
    property bool tapped: false

    needs: ["collectData"]
    panelWidth: 860
    panelHeight: match.won ? 620 : 536
    light: match.won ? 1 : 0.25
    Component.onCompleted: {
        (match.won ? cheer : whistle).play();
        entry.restart();
    }
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text(scene.match.won ? "worldcup.collect" : "worldcup.ok")
        follows: FootballCup.collecting
        onClicked: {
            scene.tapped = true;
            FootballCup.collect(scene.match.id);
        }
    }
    ornaments: [
        SkinableImage {
            x: 12
            y: 12
            width: 836
            height: 316
            address: scene.match.won ? "worldcup/goal" : "worldcup/night"

            Rays {
                visible: scene.match.won
                x: 168
                y: -70
                width: 500
                height: 500
                opacity: 0.5
                clip: false
            }
            TeamFlag { id: home; x: 18; y: 70; width: 206; height: 166; team: scene.match.left }
            TeamFlag { x: 612; y: 70; width: 206; height: 166; team: scene.match.right }
            Caption {
                x: 18
                y: 244
                width: 206
                height: 40
                text: scene.match.left.caption
                size: 34
                color: Theme.inkOn("well").main
            }
            Caption {
                x: 612
                y: 244
                width: 206
                height: 40
                text: scene.match.right.caption
                size: 34
                color: Theme.inkOn("well").main
            }
            SkinableImage {
                id: ball
                x: 373
                y: 8
                width: 90
                height: 90
                address: "worldcup/ball"
            }
            Scoreboard {
                id: score
                anchors.horizontalCenter: parent.horizontalCenter
                y: 116
                size: 96
                text: `${scene.match.left.goals}:${scene.match.right.goals}`
            }
            Lettering {
                visible: scene.match.won || scene.match.lost
                anchors.horizontalCenter: parent.horizontalCenter
                y: 252
                width: Math.min(implicitWidth, 380)
                size: 48
                look: scene.match.won ? "gold" : "moon"
                text: Theme.buttonText(Tr.text(scene.match.won ? "worldcup.scored" : "worldcup.failed"))
            }
        }
    ]

    Item { width: parent.width; height: 312 }
    Paragraph {
        visible: scene.match.won
        width: parent.width
        text: Tr.text(
            scene.match.left.goals === 1 ? "worldcup.goal_info" : "worldcup.goals_info",
            {amount: scene.match.left.goals, country: home.country}
        )
            + ` +${scene.match.bonus}%`
        color: Ink.main
        font.pixelSize: Theme.size.tile
        horizontalAlignment: Text.AlignHCenter
    }
    Label {
        visible: scene.match.won
        width: parent.width
        text: Tr.text("worldcup.stake_info", {amount: scene.match.stakeText})
        color: Ink.soft
        horizontalAlignment: Text.AlignHCenter
    }
    Row {
        visible: scene.match.won
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 14

        Headline { height: 60; text: Tr.text("worldcup.you_win"); font.pixelSize: Theme.size.popup; verticalAlignment: Text.AlignVCenter }
        SkinableImage { width: 60; height: 60; address: "icons/chips" }
        Amount { height: 60; text: scene.match.winText; font.pixelSize: 50; verticalAlignment: Text.AlignVCenter }
    }
    Paragraph {
        visible: scene.match.lost
        width: parent.width
        text: Tr.text("worldcup.you_lost")
        color: Ink.main
        font.pixelSize: Theme.size.title
        horizontalAlignment: Text.AlignHCenter
    }

    ParallelAnimation {
        id: entry

        NumberAnimation { target: score; property: "scale"; from: 0.3; to: 1; duration: 600; easing.type: Easing.OutBack }
        NumberAnimation {
            target: ball
            property: "y"
            from: scene.match.won ? 300 : -60
            to: scene.match.won ? 22 : 8
            duration: 700
            easing.type: Easing.OutCubic
        }
        NumberAnimation {
            target: ball
            property: "scale"
            from: scene.match.won ? 2.2 : 1
            to: 1
            duration: 700
            easing.type: Easing.OutCubic
        }
        NumberAnimation { target: ball; property: "rotation"; from: -270; to: 12; duration: 900; easing.type: Easing.OutCubic }
    }
    Connections {
        target: FootballCup.collecting

        function onSucceeded() { if (scene.tapped) scene.closeScene(true); }
        function onFailed() { scene.tapped = false; }
    }
    SkinableAudioInjector { id: cheer; address: "worldcup/win"; feature: FootballCup.name }
    SkinableAudioInjector { id: whistle; address: "worldcup/lost"; feature: FootballCup.name }
}

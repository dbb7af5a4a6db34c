import QtQuick
import Casino.HighrollerDuel
import Casino.Ui

/// What the duel is about, and when it is open. Its button leads into a game, or back to the one that is played.
FeatureScene {
    id: scene

    readonly property bool open: HighrollerDuel.open
    readonly property bool isGame: parameter.isGame === true
    readonly property string from: Format.time(HighrollerDuel.start)
    readonly property string to: Format.time(HighrollerDuel.end)

    title: Tr.text("highrollerduel.title")
    backdrop: "highrollerduel/hall"
    night: barred ? "transparent" : "#0A0424"

    component Step: Column {
        property alias picture: picture.address
        property alias text: words.text

        width: 280
        spacing: Theme.space.card

        SkinableImage { id: picture; anchors.horizontalCenter: parent.horizontalCenter; width: 200; height: 200 }
        Plate {
            look: "panel"
            width: parent.width
            height: 96

            Label {
                id: words
                anchors { fill: parent; margins: Theme.space.tile }
                font.pixelSize: Theme.size.text
                fontSizeMode: Text.Fit
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
            }
        }
    }

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 20
        spacing: Theme.space.edge
        scale: Math.min(1, parent.width / width)

        Step { picture: "highrollerduel/step stake"; text: Tr.text("highrollerduel.step_stake") }
        Step { picture: "highrollerduel/step race"; text: Tr.text("highrollerduel.step_race") }
        Step { picture: "highrollerduel/step win"; text: Tr.text("highrollerduel.step_win") }
    }
    Plate {
        anchors.horizontalCenter: parent.horizontalCenter
        y: scene.open ? 382 : 370
        look: "pill"
        width: Math.min(parent.width, line.implicitWidth + 60)
        height: 52

        Label {
            id: line
            anchors { fill: parent; leftMargin: 24; rightMargin: 24 }
            text: !scene.open ? Tr.text("highrollerduel.inactive")
                : scene.from === scene.to ? Tr.text("highrollerduel.all_day")
                : Tr.text("highrollerduel.hours", {startTime: scene.from, endTime: scene.to})
            font.pixelSize: Theme.size.tile
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
    }
    TimeLeft {
        visible: !scene.open && wait.line !== ""
        anchors.horizontalCenter: parent.horizontalCenter
        y: 432
        size: Theme.size.tile
        text: wait.line

        DuelWait { id: wait }
    }
    DefaultButton {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        width: Math.max(340, implicitWidth)
        hero: true
        disabled: !scene.open && !scene.isGame
        text: Tr.text(scene.isGame ? "div.ok" : scene.open ? "highrollerduel.play" : "highrollerduel.coming_soon")
        onClicked: {
            scene.closeSceneWithoutHistory();
            if (!scene.isGame)
                HighrollerDuel.play();
        }
    }
}

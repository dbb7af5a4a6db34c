import QtQuick
import Casino.Clubs
import Casino.Ui

/// The club has reached another level: the number turns over.
StagePopup {
    id: scene

    readonly property int level: parameter.clubLevel ?? 0

    needs: ["clubRank", "clubLevel"]
    title: Tr.text("clubs.level_up_title")
    text: Tr.text("clubs.level_up_text", {number: level})
    stage: "clubs/stage"
    actors: [
        RankBadge { x: 39; y: 75; width: 230; height: 230; rank: scene.parameter.clubRank ?? 0 },
        Lettering {
            id: number

            property int shown: scene.level - 1

            anchors.horizontalCenter: parent.horizontalCenter
            y: 300
            look: "gold"
            text: shown
            size: Theme.size.hero
            transform: Scale { id: turn; origin.y: number.height / 2 }
        }
    ]
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.ok"); onClicked: scene.closeScene() }
    Component.onCompleted: Clubs.setLastLevel(level)

    RankOverviewCard { width: parent.width; height: Math.min(220, scene.room - parent.y); enabled: false }
    SkinableAudioInjector { id: sound; address: "clubs/level" }
    SequentialAnimation {
        running: true

        PauseAnimation { duration: 1000 }
        ScriptAction { script: sound.play() }
        NumberAnimation { target: turn; property: "yScale"; to: 0; duration: 200 }
        PropertyAction { target: number; property: "shown"; value: scene.level }
        NumberAnimation { target: turn; property: "yScale"; to: 1; duration: 200 }
    }
}

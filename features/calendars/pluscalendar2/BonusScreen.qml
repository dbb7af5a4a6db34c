import Casino.PlusCalendar2
import Casino.Ui
import QtQuick

/// What waits at the end of the season, and how many days are still missing. A season without a bonus has no such screen.
SeasonScreen {
    id: scene

    default property alias gifts: stage.gifts
    readonly property seasonDay special: calendar.special
    /// The season can be finished at once: that takes the place of what it has come to.
    property bool finishes: false
    property alias buttons: stage.buttons
    readonly property alias cellWidth: stage.cellWidth
    readonly property alias cellHeight: stage.cellHeight
    readonly property alias buttonHeight: stage.buttonHeight

    needed: 960
    heading: Tr.text("pluscalendar2.season_bonus")
    Component.onCompleted: {
        if (!calendar.exists || calendar.hasSpecial)
            return;
        console.warn("No special stage, SeasonBonusScene");
        closeScene();
    }

    SeasonStage {
        id: stage
        anchors.fill: parent
        theme: scene.theme
        light: 0.9
        first: scene.special.collectable || scene.special.freeTaken
            ? Tr.text("pluscalendar2.bonus_earned")
            : Tr.text("pluscalendar2.bonus_text", {date: Qt.formatDate(scene.calendar.lastGoal, "dd.MM.yyyy")})
        thing: [
            SkinableImage { x: 56; y: 250; width: 230; height: 230; address: "chips/4" },
            SkinableImage { x: 440; y: 264; width: 220; height: 220; address: "chips/5"; mirror: true },
            SkinableImage { x: 158; y: 50; width: 384; height: 384; address: `pluscalendar2/${scene.theme}/hero` },
            SkinableImage { x: 236; y: 394; width: 60; height: 60; rotation: -12; address: "icons/gem" },
            Plate {
                look: "card"
                visible: !scene.finishes && !scene.special.collectable && !scene.special.freeTaken
                x: 120
                y: 474
                width: 460
                height: 72

                SkinableImage { x: -12; y: -16; width: 92; height: 92; address: "icons/trophy" }
                ProgressBar {
                    x: 90
                    y: 20
                    width: parent.width - 110
                    height: 32
                    progress: scene.calendar.seasonProgress
                    progressText: scene.calendar.seasonLabel
                }
            },
            Plate {
                look: "pill done"
                visible: !scene.finishes && !scene.special.collectable && scene.special.freeTaken
                x: 350 - width / 2
                y: 484
                width: collected.implicitWidth + 96
                height: 56

                Tick { x: 10; y: 8; width: 40; height: 40 }
                Headline {
                    id: collected
                    x: 62
                    height: parent.height
                    verticalAlignment: Text.AlignVCenter
                    text: Tr.text("pluscalendar2.collected")
                }
            }
        ]
    }
}

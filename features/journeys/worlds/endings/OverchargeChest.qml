import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// How full the chest is that gathers all that is won beyond the journey.
StagePopup {
    id: scene

    readonly property journeyOverchargeChest chest: JourneyWorlds.overchargeChest

    objectName: "overcharge"
    title: Tr.text("journey-worlds.overcharge")
    text: Tr.text("journey-worlds.overcharge_text")
    stage: "stages/violet"
    actors: [
        Glow {
            x: 4
            y: 120
            width: 300
            height: 280
            color: Theme.color.glowValue
            opacity: 0.3 + 0.7 * Math.min(1, scene.chest.progress)
        },
        SkinableSkeletonGraphic {
            objectName: "chest-card"
            address: "journeyworlds/chapter/great-chest-2-unchained"
            startingAnimation: "idle"
            x: 34
            y: 130
        }
    ]
    rewards: chest.rewards
    buttons: DefaultButton {
        objectName: "chest-close"
        kind: DefaultButton.Primary
        text: Tr.text("div.got_it")
        onClicked: scene.closeScene()
    }
    Component.onCompleted: JourneyGuide.overchargeOpened()

    ProgressBar {
        width: parent.width
        height: 28
        progress: scene.chest.progress
        // The sign between the two numbers is this chest's own.
        progressText: scene.chest.points + " \\ " + scene.chest.goal
    }
}

import QtQuick
import Casino.TreasureQuest
import Casino.Ui

/// Names the treasure of the stage that begins.
StagePopup {
    id: scene

    readonly property int number: TreasureQuest.data.stage
    readonly property var treasure: RewardHelper.of(TreasureQuest.data.finalRewards)

    title: Tr.text("treasurequest.next_title")
    text: Tr.text("treasurequest.next_task", {type: Tr.text("treasurequest.layer_goal_treasure_" + number)})
    stage: "treasurequest/stage"
    rewards: treasure.slice(0, 2)
    actors: SkinableImage {
        id: chest
        x: 4
        y: 130
        address: `treasurequest/boardgamev2default/next_stage_layer/treasure_${scene.number}`

        SequentialAnimation {
            running: !scene.waiting

            ScriptAction { script: { jukebox.playTrack("wush"); jukebox.playTrack("treasure_flight_up"); } }
            NumberAnimation { target: chest; property: "y"; from: -260; to: 130; duration: 620; easing.type: Easing.OutBounce }
            ScriptAction { script: jukebox.playTrack("treasurefall") }
        }
    }
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("treasurequest.next"); onClicked: scene.closeScene() }

    Jukebox {
        id: jukebox
        associatedFeature: TreasureQuest.name
        Track { name: "wush"; address: "treasurequest/Audio/Layers/wush" }
        Track { name: "treasurefall"; address: "treasurequest/Audio/Layers/treasurefall" }
        Track { name: "treasure_flight_up"; address: "treasurequest/Audio/Layers/treasure_flight_up" }
    }
}

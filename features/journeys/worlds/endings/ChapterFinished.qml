import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// A chapter is explored, or has given all it had: on to the next one.
StagePopup {
    id: scene

    readonly property bool completed: parameter.completed
    readonly property int next: parameter.nextChapterIndex

    needs: ["completed", "nextChapterIndex", "openCollectables"]
    title: Tr.text(completed ? "journey-worlds.chapter_completed" : "journey-worlds.chapter_finished")
    text: Tr.text(completed ? "journey-worlds.chapter_completed_text" : "journey-worlds.chapter_finished_text", {number: next})
    stage: completed ? "stages/sun" : "stages/forest"
    hero: completed ? "journeyworlds/chapter/great-chest-3-opened" : "journeyworlds/journey-finished/visual-journey-finished"
    perks: [
        {picture: "journeyworlds/flag", text: Tr.text("journey-worlds.chapter_number", {number: next})},
        {picture: "journeyworlds/general/star-full", text: Tr.text("journey-worlds.stars")}
    ]
    actors: Tick { visible: scene.completed; x: 214; y: 300; width: 64; height: 64 }
    buttons: [
        DefaultButton {
            text: Tr.text("journey-worlds.open_journey")
            onClicked: {
                scene.closeScene();
                JourneyWorlds.openMainScene();
            }
        },
        DefaultButton {
            kind: DefaultButton.Primary
            text: Tr.text("journey-worlds.next_chapter")
            follows: JourneyEndings.leaving
            onClicked: JourneyEndings.goOn(scene.next, scene.parameter.openCollectables)
        }
    ]

    Connections {
        target: JourneyEndings.leaving
        function onSucceeded() {
            scene.closeScene();
        }
    }
}

import QtQuick
import Casino.TreasureQuest
import Casino.Ui

/// What both popups about extra throws have in common.
StagePopup {
    id: scene

    stage: "treasurequest/stage"
    hero: "treasurequest/cup"
    Component.onCompleted: jukebox.playTrack("wush")

    Jukebox {
        id: jukebox
        associatedFeature: TreasureQuest.name
        Track { name: "wush"; address: "treasurequest/Audio/Layers/wush" }
    }
}

import QtQuick
import Casino.TreasureQuest
import Casino.Ui

HelpScene {
    id: scene

    function finish() {
        TreasureQuest.openGameScene();
        closeScene();
    }

    mood: "forest"
    lastWord: Tr.text("treasurequest.play_now")
    steps: [
        {picture: "treasurequest/help roll", text: Tr.text("treasurequest.help_roll")},
        {picture: "treasurequest/help jump", text: Tr.text("treasurequest.help_jump")},
        {picture: "treasurequest/help treasure", text: Tr.text("treasurequest.help_treasure")}
    ]
    Component.onCompleted: jukebox.playTrack("boardgamefaq")

    Jukebox {
        id: jukebox
        associatedFeature: TreasureQuest.name
        Track { name: "boardgamefaq"; address: "treasurequest/Audio/boardgamefaq" }
    }
}

import QtQuick
import Casino.Penthouse
import Casino.Ui

/// Explains the lift with a floor that plays by itself, and leads there.
HelpScene {
    function finish() {
        closeSceneWithoutHistory();
        PenthouseParty.openPanel();
    }

    title: Tr.text("penthouseparty.achieve_target", {amount: 100})
    mood: "violet"
    numbered: false
    seeThrough: true // it opens as an overlay
    lastWord: Tr.text("teaser.play")
    steps: [
        {view: "penthouseparty/demonstration", text: Tr.text("penthouseparty.info_floor")},
        {picture: "penthouseparty/up", text: Tr.text("penthouseparty.info_choice")},
        {picture: "penthouseparty/down", text: Tr.text("penthouseparty.info_fail")}
    ]

    Jukebox {
        associatedFeature: "penthouseparty"
        Component.onCompleted: playTrack("music")
        Track {
            name: "music"
            address: "penthouseparty/audio/info_layer_background_music"
            channel: AudioChannels.Music
            loop: true
            volume: 0.5
        }
    }
}

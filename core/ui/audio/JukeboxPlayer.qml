import QtQuick
import Casino.Ui

/// Plays a track when the screen it stands in starts or comes into sight.
Item {
    id: player

    property Jukebox jukebox
    /// The name of the track.
    property string soundIndex
    property bool playOnAwake: false
    property bool playOnEnable: false
    /// In seconds.
    property real playWithDelay: 0

    /// Does nothing without such a track.
    function play() {
        if (!jukebox?.track(soundIndex))
            return;
        if (playWithDelay > 0)
            waiting.restart();
        else
            jukebox.playTrack(soundIndex);
    }
    function playInstant() {
        if (jukebox?.track(soundIndex))
            jukebox.playTrack(soundIndex);
    }

    onVisibleChanged: if (visible && playOnEnable) play()
    Component.onCompleted: if (playOnAwake || (playOnEnable && visible)) play()

    Timer {
        id: waiting
        interval: player.playWithDelay * 1000
        onTriggered: player.playInstant()
    }
}

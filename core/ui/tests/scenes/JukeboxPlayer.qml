import QtQuick
import Casino.Ui

Item {
    visible: false

    Jukebox {
        id: box
        Track { name: "song"; address: "sounds/sfx/win"; loop: true }
    }
    JukeboxPlayer { jukebox: box; soundIndex: "song"; playOnEnable: true; playWithDelay: 0.05 }
}

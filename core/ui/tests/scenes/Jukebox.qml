import Casino.Ui

Jukebox {
    Track { name: "song"; address: "sounds/sfx/win"; channel: AudioChannels.Music; volume: 0.8; loop: true }
    Track { name: "tap"; address: "sounds/sfx/click_button" }
}

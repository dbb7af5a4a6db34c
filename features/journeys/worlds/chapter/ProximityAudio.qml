pragma ComponentBehavior: Bound

import QtQml
import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// A sound of the scenery: full within 50 units of the middle, silent beyond 300.
Item {
    id: audio

    property string sound
    property real distance: 0
    property real minDistance: 50
    property real maxDistance: 300
    readonly property real nearness: sound ? Math.max(0, Math.min(1, (maxDistance - distance) / (maxDistance - minDistance))) : 0

    Instantiator {
        active: audio.nearness > 0

        delegate: Jukebox {
            id: box
            readonly property real level: audio.nearness
            associatedFeature: JourneyWorlds.name
            onLevelChanged: if (level > 0) setVolume("near", level)
            Component.onCompleted: playTrackWithVolume("near", audio.nearness)
            Track { name: "near"; address: "journeyworlds/sounds/" + audio.sound; loop: true; volume: 0.4 }
        }
    }
}

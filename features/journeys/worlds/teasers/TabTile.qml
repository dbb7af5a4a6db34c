import QtQuick
import QtSensors
import Casino.JourneyWorlds
import Casino.Ui

/// The way to the task beside the game. Its needle swings when the device is moved.
TeaserTile {
    id: tile

    property real sensitivity: 5
    property real power: 1
    property real speed: 0

    tone: TeaserTile.Sea
    title: Tr.text("journey-worlds.title")
    picture: "journeyworlds/compass bare"

    SkinableImage {
        id: needle
        visible: !tile.locked
        address: "journeyworlds/compass/needle"
        x: (tile.width - width) / 2
        y: 19
        height: 52
        width: 8
        rotation: 30
    }
    FrameAnimation {
        running: Math.abs(tile.speed) > 0.05
        onTriggered: {
            const time = Math.min(0.05, frameTime);
            tile.speed *= Math.exp(-time);
            needle.rotation += tile.speed * time * 20;
        }
    }
    Gyroscope {
        active: tile.visible
        onReadingChanged: {
            const move = Math.hypot(reading.x, reading.y, reading.z) / 10;
            if (move > tile.sensitivity)
                tile.speed += move * tile.power;
        }
    }
}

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
    badge: JourneyWorlds.hasNotification ? "!" : ""

    Gyroscope {
        active: tile.visible
        onReadingChanged: {
            const move = Math.hypot(reading.x, reading.y, reading.z) / 10;
            if (move > tile.sensitivity)
                tile.speed += move * tile.power;
        }
    }
}

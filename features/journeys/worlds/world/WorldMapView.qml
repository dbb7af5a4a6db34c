pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.MapKit
import Casino.Ui

/// An island in the sea of worlds. Its chapters come out when the player is there.
Item {
    id: view

    required property WorldMap map
    /// How near the view is, from 0 to 1: the island is heard as it is seen.
    property real proximity: 0
    /// The player is on the way into a chapter.
    property bool leaving: false
    /// Where the player is, and never behind a game or another screen.
    readonly property bool heard: visible && map.active && !leaving

    /// Its picture is there, or never will be.
    readonly property bool ready: grounds.count === 0 || (grounds.itemAt(0) as Image)?.status !== Image.Loading

    signal chapterTapped(int number)
    signal islandTapped

    x: map.bounds.x
    y: map.bounds.y
    width: map.bounds.width
    height: map.bounds.height
    onProximityChanged: if (heard) sounds.setVolume("Ambience", proximity)
    onHeardChanged: heard ? sounds.fadeIn("Ambience", 1) : sounds.fadeOut("Ambience", leaving ? 1.5 : 1)
    onVisibleChanged: if (!visible) sounds.stopTrack("Ambience")

    Jukebox {
        id: sounds
        associatedFeature: JourneyWorlds.name
        Track {
            name: "Ambience"
            address: "journeyworlds/worlds/"
                + (AssetManager.doesAddressableExist("journeyworlds/worlds/" + view.map.world.worldSlug) ? view.map.world.worldSlug : "sea")
            channel: AudioChannels.Music
            loop: true
            volume: 0.5
        }
    }
    Repeater {
        id: grounds
        model: view.map.ground
        MapPictureView { required property mapPicture modelData; picture: modelData }
    }
    TapPlate {
        id: island
        visible: !view.map.active
        anchors { fill: parent; margins: 120 }
        animate: false
        onTapped: view.islandTapped()
        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("journey-worlds.island", {world: view.map.world.worldName})
        Accessible.onPressAction: island.click()
    }
    Item {
        id: chapters
        anchors.fill: parent
        enabled: view.map.active
        opacity: view.map.active ? 1 : 0
        visible: opacity > 0

        Behavior on opacity { NumberAnimation { duration: 500 } }
        Repeater {
            model: RecordModel { records: view.map.paths; key: "key" }
            MapDashes { required property mapPath record; path: record }
        }
        Repeater {
            model: view.map.scenery
            MapPictureView { required property mapPicture modelData; picture: modelData }
        }
        Totem {
            visible: view.map.totem.width > 0
            x: view.map.totem.x - width / 2
            y: view.map.totem.y - height
        }
        Repeater {
            model: RecordModel { records: view.map.stops; key: "number" }
            WorldNode {
                required property worldStop record
                stop: record
                onTapped: view.chapterTapped(record.number)
            }
        }
        MapMarker { marker: view.map.marker; feature: JourneyWorlds.name; lift: 84 }
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.MapKit
import Casino.Ui

/// A chapter and its stops.
JourneyOverlay {
    id: scene

    /// The chosen stop lies left of the middle, and its card on the right of it.
    readonly property bool cardOnRight: {
        const map = journey.map;
        return map !== null && map.placeOf(journey.selected.index).x < map.size.width - (camera.width / 2 + 100);
    }
    readonly property ChapterMapView view: maps.count > 0 ? maps.itemAt(0) as ChapterMapView : null
    readonly property real side: 380 + Stage.notch

    function fly(place: point, duration: int) {
        camera.leftMargin2 = journey.card !== "" && !cardOnRight ? side : 0;
        camera.rightMargin2 = journey.card !== "" && cardOnRight ? side : 0;
        camera.flyTo(place, camera.zoom, duration, Easing.InOutQuad);
    }

    onBackWanted: JourneyWorlds.leaveChapter()

    Jukebox {
        id: tune
        associatedFeature: JourneyWorlds.name
        Track {
            name: "music"
            address: "journeyworlds/worlds/"
                + (AssetManager.doesAddressableExist("journeyworlds/worlds/" + journey.worldSlug) ? journey.worldSlug : "sea")
            channel: AudioChannels.Music
            loop: true
            volume: 0.5
        }
        Track { name: "start-task"; address: "journeyworlds/sounds/start-task" }
    }
    ChapterSceneController {
        id: journey
        world: scene.parameter.world
        chapter: scene.parameter.chapter
        nodes: scene.parameter.nodes
        current: scene.parameter.current ?? false
        chestInSight: {
            const place = map ? map.placeOf(map.endpoint.index).x * camera.zoom - camera.contentX : 0;
            return place > -100 && place < camera.width + 100;
        }
        onMapChanged: tune.fadeIn("music", 2)
        onJumpWanted: place => {
            camera.leftMargin2 = camera.rightMargin2 = 0;
            camera.jumpTo(place);
        }
        onFlightWanted: (place, milliseconds) => scene.fly(place, milliseconds)
        onChestHops: scene.view.endpoint.hop()
        onChestUnlocks: scene.view.endpoint.unlock()
        onUnlockWanted: number => scene.view.unlock(number)
        onStarsWanted: (fresh, from, chestBefore, chestAfter) => {
            const place = map.placeOf(from);
            teaser.fresh = fresh;
            teaser.from = Qt.point(place.x * camera.zoom - camera.contentX, place.y * camera.zoom);
            teaser.chestBefore = chestBefore;
            teaser.chestAfter = chestAfter;
            teaser.tease();
        }
        onCloseWanted: withHistory => withHistory ? scene.closeScene() : scene.closeSceneWithoutHistory()
    }
    MapCamera {
        id: camera
        anchors.fill: parent
        mapSize: journey.map ? journey.map.size : Qt.size(1280, 720)
        zoom: scene.height / 720
        free: journey.touchable
        following: journey.following
        followed: journey.map ? journey.map.marker.place : Qt.point(0, 0)

        Repeater {
            id: maps
            model: journey.map ? [journey.map] : []

            ChapterMapView {
                required property ChapterMap modelData
                map: modelData
                enabled: journey.touchable
                middle: (camera.contentX + camera.width / 2) / camera.zoom
                onTapped: number => journey.select(number)
            }
        }
    }
    NodeCard {
        kind: journey.card
        node: journey.selected
        map: journey.map
        starting: journey.starting
        atRight: scene.cardOnRight
        x: atRight ? scene.width - width - Theme.space.edge - Stage.notch : Theme.space.edge + Stage.notch
        y: Math.max(104, 104 + (scene.height - 104 - Theme.space.edge - height) / 2)
        onPlayWanted: {
            tune.playTrack("start-task");
            journey.play();
        }
        onCloseWanted: journey.hideCard()

        Behavior on x { NumberAnimation { duration: 500; easing.type: Easing.InOutQuad } }
    }
    Totem {
        openChapterSceneOnBack: true
        x: scene.cardOnRight ? Theme.space.edge + Stage.notch : scene.width - width - Theme.space.edge - Stage.notch
        y: scene.height - height - 10

        Behavior on x { NumberAnimation { duration: 500; easing.type: Easing.InOutQuad } }
    }
    Darkener { anchors.fill: parent; level: scene.view?.ready ? journey.dimming : 1; time: journey.dimming > 0 ? 200 : 1000 }
    ChestTeaser { id: teaser; anchors.fill: parent; map: journey.map; onOver: journey.presentationOver() }
    JourneyLoader { anchors.fill: parent; active: journey.map === null; onLeaveWanted: scene.closeSceneWithoutHistory() }
    JourneyHeader {
        title: Tr.text("journey-worlds.chapter_number", {number: journey.number})
        onBack: JourneyWorlds.leaveChapter()
        onClose: scene.finishVisit()
    }
    IconButton {
        visible: journey.invalid
        glyph: "alert"
        name: Tr.text("journey-worlds.map_differs")
        x: (scene.width - width) / 2 // at the sides stand the card and the totem
        y: scene.height - height - Theme.space.edge
        onClicked: JourneyScenes.openNotification(Tr.text("journey-worlds.title"), name)
    }
}

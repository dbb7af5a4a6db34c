pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.MapKit
import Casino.Ui

/// The evening sea with all worlds: from above with their cards, or one island with its chapters.
Item {
    id: screen

    property alias goTo: journey.goTo
    property alias eventWorld: journey.eventWorld
    property alias eventChapters: journey.eventChapters
    property bool closable: true
    /// What lies over the map at the top, and at the left.
    property real headTop: 0
    property real covered: 0
    readonly property bool inWorld: journey.view === WorldSceneController.Chapters
    readonly property bool inMenu: journey.view === WorldSceneController.Overview || journey.view === WorldSceneController.World
    /// The music of the cards: never behind a game or another screen.
    readonly property bool heard: inMenu && visible
    /// The player is on his way into a chapter.
    readonly property bool entering: journey.entering

    signal closeWanted
    signal finishedByPlayer

    function goBack() {
        if (!journey.back())
            finishedByPlayer();
    }
    function comeBack(goTo: string) {
        journey.comeBack(goTo);
    }

    onHeardChanged: heard ? tune.fadeIn("Menu Music", 0.2) : tune.fadeOut("Menu Music", 1)
    onVisibleChanged: if (!visible) tune.stopTrack("Menu Music")

    Jukebox {
        id: tune
        associatedFeature: JourneyWorlds.name
        Track { name: "Menu Music"; address: "journeyworlds/sounds/menu"; channel: AudioChannels.Music; loop: true; volume: 0.5 }
    }
    WorldSceneController {
        id: journey
        onIntroWanted: longOne => intro.play(longOne)
        onCloudsPart: curtain.wanted = true
        onOverviewWanted: camera.flyOver(Qt.rect(0, 0, camera.mapSize.width, camera.mapSize.height), 1500)
        onWorldWanted: map => camera.flyOver(map.bounds, 1000)
        onChapterWanted: place => camera.goToChapter(place)
        onDiveWanted: place => camera.flyTo(place, 1.5, 1500, Easing.InCubic)
        onCloseWanted: screen.closeWanted()
    }
    Item {
        id: sea
        readonly property real nearness: Math.min(1, Math.max(0, (camera.zoom - 0.3) / 0.7))

        anchors.horizontalCenter: parent.horizontalCenter
        y: -46 * (1 - nearness)
        width: 1680
        height: 720
        scale: Math.max(1, screen.width / width) * (1.16 - 0.04 * nearness)

        SkinableImage { anchors.fill: parent; address: "journeyworlds/worlds/sea" }
    }
    // Below the islands: over them they would hide what the stops say.
    DriftingClouds { anchors.fill: parent; enabled: false; cloudDensity: 180; opacity: 0.9 }
    MapCamera {
        id: camera

        /// What may be seen once the flight to a chapter is over.
        property rect reach

        /// The sea goes on beyond the map, as far as an island at its edge needs to come to the middle.
        readonly property rect openSea: Qt.rect(-mapSize.width, -mapSize.height, 3 * mapSize.width, 3 * mapSize.height)

        /// The view itself stays where it is.
        function allow(part: rect) {
            const here = middle();
            area = part;
            look(here, zoom);
        }
        /// A frame that all of an area fits into.
        function flyOver(part: rect, duration: int) {
            // In a world the other islands are hidden: nobody drags the view out to the empty sea.
            reach = screen.inWorld ? part : openSea;
            allow(reach);
            bottomMargin2 = screen.inMenu ? 240 : 0;
            topMargin2 = screen.headTop + 70;
            rightMargin2 = 0;
            flyTo(Qt.point(part.x + part.width / 2, part.y + part.height / 2), zoomFor(part), duration, Easing.InOutQuart);
        }
        /// The island moves out from under the chapter's card, as far as the chapter stays in sight.
        function goToChapter(place: point) {
            const bounds = journey.activeMap.bounds, card = 330;
            const near = Math.max(1, width / bounds.width, height / bounds.height);
            const side = (width - card) / near / 2 - 140, half = height / near / 2;
            const x = Math.max(place.x - side, Math.min(place.x + side, bounds.x + bounds.width / 2));
            const y = Math.max(bounds.y + half, Math.min(bounds.y + bounds.height - half, place.y));
            allow(openSea);
            bottomMargin2 = topMargin2 = 0;
            rightMargin2 = card;
            reach = Qt.rect(bounds.x, bounds.y, bounds.width + card / near, bounds.height);
            flyTo(Qt.point(x, y), near, zoom < 0.9 ? 1000 : 500, Easing.InOutQuad);
        }

        anchors.fill: parent
        mapSize: journey.seaSize
        free: screen.inWorld && !journey.dark
        following: journey.following
        onArrived: if (screen.inWorld) allow(reach)
        followed: {
            const world = journey.activeMap;
            return world ? Qt.point(world.bounds.x + world.marker.place.x, world.bounds.y + world.marker.place.y) : Qt.point(0, 0);
        }
        Component.onCompleted: { zoom = 0.28; look(Qt.point(2250, 770), 0.28); }

        Repeater {
            id: islands
            model: journey.maps

            WorldMapView {
                required property WorldMap modelData
                map: modelData
                proximity: sea.nearness
                leaving: journey.dark
                visible: !screen.inWorld || map.active || camera.flying
                onChapterTapped: number => journey.selectChapter(number)
                onIslandTapped: {
                    const slug = map.world.worldSlug, world = journey.worlds.find(one => one.worldSlug === slug) ?? map.world;
                    slug === journey.focusedWorld && !world.locked && !world.waits ? journey.enterWorld(slug) : journey.focusWorld(slug);
                }
            }
        }
    }
    WorldSelectMenu {
        id: menu
        anchors { left: parent.left; leftMargin: screen.covered; right: parent.right; bottom: parent.bottom; bottomMargin: 10 }
        visible: opacity > 0
        enabled: screen.inMenu
        opacity: screen.inMenu ? 1 : 0
        worlds: journey.worlds
        focusedWorld: journey.focusedWorld
        onFocused: slug => journey.focusWorld(slug)
        onSelected: slug => journey.enterWorld(slug)

        Behavior on opacity { NumberAnimation { duration: Theme.motion.screen } }
    }
    ReplayButton {
        visible: screen.inMenu && JourneyWorlds.journeyFinished.finished
        x: screen.width - width - Theme.space.edge - Stage.notch
        y: screen.headTop + 80
    }
    ChapterCard {
        id: card
        visible: opacity > 0
        enabled: journey.cardShown
        opacity: journey.cardShown ? 1 : 0
        x: screen.width - width - Theme.space.edge - Stage.notch + (journey.cardShown ? 0 : Theme.motion.screenShift)
        y: screen.height - height - Theme.space.edge
        chapter: journey.chapter
        landmark: journey.activeMap?.stops.find(stop => stop.number === journey.chapter.index)?.picture ?? ""
        onPlayWanted: journey.play()

        Behavior on opacity { NumberAnimation { duration: Theme.motion.screen } }
        Behavior on x { NumberAnimation { duration: Theme.motion.screen; easing.type: Easing.OutCubic } }
    }
    CloudCurtain {
        id: curtain

        property bool wanted: false
        readonly property bool ready: {
            for (let i = 0; i < islands.count; ++i) {
                if (!(islands.itemAt(i) as WorldMapView)?.ready)
                    return false;
            }
            return wanted;
        }

        anchors.fill: parent
        onReadyChanged: if (ready) reveal()
        onRevealed: journey.cloudsParted()
    }
    Darkener { anchors.fill: parent; level: journey.dark ? 1 : 0; time: journey.dark ? 1500 : 500 }
    JourneyLoader {
        anchors.fill: parent
        active: journey.busy || (journey.entering && journey.dark) || journey.view === WorldSceneController.Loading
        onLeaveWanted: if (screen.closable) screen.closeWanted()
    }
    JourneyIntro { id: intro; anchors.fill: parent; onParting: journey.introParts() }
    Panel {
        visible: journey.view === WorldSceneController.Failed
        anchors.centerIn: parent
        width: 600
        height: failure.height + 2 * Theme.space.edge

        EmptyState {
            id: failure
            anchors.centerIn: parent
            icon: "common/offline"
            title: Tr.text("div.not_loaded")
            text: Tr.text("connection.check_connection")
            action: Tr.text("div.try_again")
            onClicked: journey.tryAgain()
        }
    }
    Image {
        visible: screen.inWorld
        source: journey.activeMap?.decoLeft ?? ""
        y: screen.headTop + 76
        width: 150
        height: 170
        asynchronous: true
    }
    Image {
        visible: screen.inWorld && !journey.cardShown
        source: journey.activeMap?.decoRight ?? ""
        x: screen.width - width
        y: screen.headTop + 76
        width: 150
        height: 170
        asynchronous: true
    }
    JourneyHeader {
        y: screen.headTop
        visible: !intro.visible
        hasBack: screen.inWorld || journey.view === WorldSceneController.World || journey.eventWorld !== undefined || (
            screen.closable && journey.view !== WorldSceneController.Overview
        )
        closable: screen.closable
        title: screen.inWorld ? journey.activeMap.world.worldName : Tr.text("journey-worlds.worlds")
        onBack: screen.goBack()
        onClose: screen.finishedByPlayer()
    }
}

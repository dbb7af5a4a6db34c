pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.MapKit
import Casino.Ui

/// The map of a chapter with all its stops, for the chapter's screen and for the small one beside a game.
Item {
    id: view

    required property ChapterMap map
    property bool mute: false
    property alias endpoint: chest
    /// What lies in the middle of the view: waterfalls and fires are heard from there.
    property real middle: 0

    /// The ground is there, or never will be.
    readonly property bool ready: {
        for (let i = 0; i < grounds.count; ++i) {
            if ((grounds.itemAt(i) as Image)?.status === Image.Loading)
                return false;
        }
        return true;
    }

    signal tapped(int number)

    function unlock(number: int) {
        for (let i = 0; i < stops.count; ++i) {
            const stop = stops.itemAt(i) as ChapterNode;
            if (stop?.stop.number === number)
                stop.unlock();
        }
    }

    width: map.size.width
    height: map.size.height

    Connections {
        target: view.map
        function onNodeChanged(number: int, change: nodeChange) {
            if (change.starWon && !view.mute)
                birds.append({number: number});
        }
    }
    Repeater {
        id: grounds
        model: view.map.ground
        MapPictureView { required property mapPicture modelData; picture: modelData }
    }
    Repeater {
        model: RecordModel { records: view.map.paths; key: "key" }
        MapTrail {
            id: trail
            required property mapPath record
            points: record.points
            color: view.map.trail
            rim: view.map.trailRim
            opacity: record.fresh ? 0 : 1
            OpacityAnimator on opacity { running: trail.record.fresh; from: 0; to: 1; duration: 900 }
        }
    }
    Repeater {
        model: RecordModel { records: view.map.paths; key: "key" }
        MapDashes { required property mapPath record; path: record }
    }
    Repeater {
        model: view.map.scenery
        MapPictureView {
            required property mapPicture modelData
            picture: modelData

            ProximityAudio { sound: view.mute ? "" : parent.picture.sound; distance: Math.abs(parent.x + parent.width / 2 - view.middle) }
        }
    }
    Endpoint {
        id: chest
        visible: node.kind === "endpoint"
        map: view.map
        mute: view.mute
        onTapped: view.tapped(node.index)
    }
    Repeater {
        id: stops
        model: RecordModel { records: view.map.stops; key: "number" }
        ChapterNode {
            required property chapterStop record
            stop: record
            map: view.map
            mute: view.mute
            onTapped: view.tapped(record.number)
        }
    }
    MapMarker { marker: view.map.marker; feature: JourneyWorlds.name; mute: view.mute; lift: 6 }
    ListModel { id: birds }
    Repeater {
        model: birds
        FlyingStar {
            required property int index
            required property int number
            readonly property point home: view.map.placeOf(number)
            target: Qt.point(chest.x + chest.width / 2, chest.y + 90)
            onPassed: birds.remove(index)
            Component.onCompleted: { x = home.x; y = home.y; }
        }
    }
}

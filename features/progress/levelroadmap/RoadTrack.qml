pragma ComponentBehavior: Bound

import QtQuick
import Casino.LevelRoadmap
import Casino.Ui

/// The road itself. The player's pin stands where it stood the last time, and hops on from level to level.
///
/// However long the road is, there are only as many stops and billboards as the screen has room for: those that leave
/// it on one side come back on the other as the next ones.
Item {
    id: track

    /// The road is known: the pin takes its place.
    property bool ready: false

    readonly property levelRoad road: LevelRoadmap.road
    readonly property int level: LevelRoadmap.level
    /// Nobody reads while the road flies past.
    property bool calm: true
    /// The first milestone that isn't past the middle of the screen.
    readonly property roadmapMilestone middle: road.milestone(road.milestoneFrom(view.contentX - 130))
    readonly property real wave: 1320 // of the road's drawing
    /// The level where the pin stands; all stops up to it are lit.
    property int reached: 0
    /// Where that is on the road.
    property real stand: 0

    function ring(index: int, count: int, first: int): int {
        return first + ((index - first) % count + count) % count;
    }
    function placeOf(level: int): real {
        return width / 2 + road.placeOf(level);
    }
    function heightAt(place: real): real {
        return 618 + Math.sin(place * 2 * Math.PI / wave) * 12;
    }
    function isAway(way: real): bool {
        return Math.abs(way - view.contentX) > width / 2 - 50;
    }
    function begin() {
        if (!ready || reached > 0)
            return;
        reached = LevelRoadmap.takeStart();
        place();
    }
    function place() {
        stand = pin.way = view.contentX = road.placeOf(reached);
        if (reached < level)
            start.restart();
    }
    function walk() {
        const hops = level - reached;
        if (hops <= 0)
            return;
        scroll.duration = hops * 500;
        scroll.easing = Easing.Linear;
        scroll.scrollTo(Qt.point(road.placeOf(level), 0), null);
        hop.start(); // it goes on when it runs already
    }
    function glide(way: real) {
        scroll.duration = 1000;
        scroll.easing = Easing.InOutQuad;
        scroll.scrollTo(Qt.point(way, 0), null);
    }

    onReadyChanged: begin()
    onLevelChanged: {
        if (reached === 0 || reached >= level)
            return;
        LevelRoadmap.takeStart(); // the next time it stands where it goes now
        start.restart();
    }
    onRoadChanged: {
        if (reached === 0 || road.placeOf(reached) === stand)
            return;
        hop.stop(); // the answer tells of another road than the one that was known
        pin.lift = 0;
        place();
    }
    Component.onCompleted: begin()

    // Delayed, for a billboard that goes from under a finger stops the road.
    Binding { target: track; property: "calm"; value: Math.abs(view.horizontalVelocity) < 900; delayed: true }
    Timer { id: start; interval: 500; onTriggered: track.walk() }
    ScrollTo { id: scroll; view: view }

    SkinableImage {
        address: "levelroadmap/horizon"
        x: -view.visibleArea.xPosition / Math.max(0.001, 1 - view.visibleArea.widthRatio) * (width - track.width)
        y: 120
    }
    Flickable {
        id: view
        anchors.fill: parent
        contentWidth: track.road.length + width
        contentHeight: height
        flickableDirection: Flickable.HorizontalFlick
        boundsBehavior: Flickable.StopAtBounds

        Repeater {
            model: 3

            Item {
                required property int index
                x: track.ring(index, 3, Math.floor(view.contentX / track.wave)) * track.wave
                y: 470
                width: track.wave + 1 // on other screens they meet between two pixels: a gap would show
                height: 250
                clip: true // where they overlap more, a stripe would show while the road fades in

                SkinableImage { x: -4; address: "levelroadmap/road" }
            }
        }
        Repeater {
            model: stops.count

            RoadWay {
                required property int index
                readonly property int level: track.ring(index, stops.count, stops.first)
                readonly property real start: track.placeOf(level - 1)

                visible: level > 1 && level <= track.road.top
                lit: level <= track.reached
                x: track.placeOf(level)
                y: track.heightAt(x)
                before: Qt.point(start - x, track.heightAt(start) - y)
            }
        }
        Repeater {
            id: stops

            readonly property int first: track.road.levelFrom(view.contentX - track.width / 2 - 120)

            model: Math.ceil((track.width + 240) / 81) + 1

            RoadStop {
                required property int index
                level: track.ring(index, stops.count, stops.first)
                visible: level <= track.road.top
                great: track.road.isMilestone(level)
                lit: level <= track.reached
                x: track.placeOf(level)
                y: track.heightAt(x)
            }
        }
        Repeater {
            id: boards

            readonly property int first: track.road.milestoneFrom(view.contentX - track.width / 2 - 290)

            model: Math.ceil((track.width + 580) / 324) + 1

            RoadBoard {
                required property int index
                milestone: track.road.milestone(track.ring(index, boards.count, boards.first))
                lit: milestone.level <= track.reached
                x: track.placeOf(milestone.level)
                told: story.visible && milestone.level === story.milestone.level
                onChosen: track.glide(track.road.placeOf(milestone.level))
            }
        }
        RoadStory {
            id: story
            visible: track.calm && milestone.level > 0 && !milestone.isFinal && track.road.placeOf(milestone.level) < view.contentX + 130
            x: track.placeOf(milestone.level)
            lit: milestone.level <= track.reached
        }
        Binding { target: story; property: "milestone"; value: track.middle; when: track.calm; restoreMode: Binding.RestoreNone }
        Item {
            id: pin

            /// How far it has come.
            property real way
            property real lift
            property real sway

            visible: track.reached > 0
            x: track.width / 2 + way
            y: track.heightAt(x) - 22 - lift - sway

            SkinableImage {
                x: -50
                y: -108
                address: "levelroadmap/pin"

                Avatar { x: 17; y: 15; width: 66; own: true }
            }
            SequentialAnimation on sway {
                loops: Animation.Infinite
                NumberAnimation { to: 10; duration: 1000; easing.type: Easing.InOutQuad }
                NumberAnimation { to: 0; duration: 1000; easing.type: Easing.InOutQuad }
            }
        }
    }
    ParallelAnimation {
        id: hop

        onFinished: {
            track.reached++;
            track.stand = pin.way = track.road.placeOf(track.reached);
            step.play();
            if (track.reached < track.level)
                hop.start();
        }

        NumberAnimation {
            target: pin
            property: "way"
            to: track.road.placeOf(track.reached + 1)
            duration: 500
            easing.type: Easing.OutQuad
        }
        SequentialAnimation {
            NumberAnimation { target: pin; property: "lift"; to: 40; duration: 250; easing.type: Easing.OutQuad }
            NumberAnimation { target: pin; property: "lift"; to: 0; duration: 250; easing.type: Easing.InQuad }
        }
    }
    SkinableAudioInjector { id: step; address: "levelroadmap/hop" }

    Row {
        visible: track.reached > 0
        anchors.horizontalCenter: parent.horizontalCenter
        y: 660
        spacing: Theme.space.card

        DefaultButton {
            // Where one is collected, its own button stands here.
            visible: LevelRoadmap.waiting.level > 0 && !(track.middle.pays && track.middle.level <= track.reached)
                && track.isAway(track.road.placeOf(LevelRoadmap.waiting.level))
            width: Math.max(220, implicitWidth)
            text: Tr.text("levelroadmap.to_reward")
            onClicked: track.glide(track.road.placeOf(LevelRoadmap.waiting.level))
        }
        DefaultButton {
            visible: track.isAway(pin.way)
            width: Math.max(220, implicitWidth)
            text: Tr.text("levelroadmap.to_me")
            onClicked: track.glide(pin.way)
        }
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Racing
import Casino.SlotRace
import Casino.Ui

/// A figure of eight whose second half passes under its first.
Item {
    id: track

    property bool racing: false
    readonly property RaceField field: SlotRace.field
    readonly property var own: field.own
    readonly property var colors: AssetManager.palette("slotrace")

    FrameAnimation {
        running: track.field.running && track.visible
        onTriggered: track.field.advance(frameTime)
    }
    Path {
        id: course
        startX: 75.3
        startY: 469.4

        PathArc { x: 291.9; y: 359.9; radiusX: 140.4; radiusY: 90; useLargeArc: true; direction: PathArc.Counterclockwise }
        PathLine { x: 108.1; y: 258.1 }
        PathArc { x: 291.9; y: 258.1; radiusX: 140.4; radiusY: 90; useLargeArc: true }
        PathLine { x: 108.1; y: 359.9 }
        PathArc { x: 75.3; y: 469.4; radiusX: 140.4; radiusY: 90; direction: PathArc.Counterclockwise }
    }

    SkinableImage { x: 80; y: 215; z: 2; address: SlotRace.world + "/bridge" }
    Repeater {
        model: track.field

        Item {
            id: car

            required property var figure
            required property int index
            /// Where the way leads under the bridge.
            readonly property bool below: figure.way > 0.265 && figure.way < 0.42
            readonly property real size: figure.own ? 1.25 : 0.95

            /// Everybody has a lane.
            readonly property real aside: figure.own ? 0 : [-15, 13, -6, 17, -11, 6][figure.color]
            readonly property real turn: place.angle * Math.PI / 180

            x: place.x - Math.sin(turn) * aside
            y: place.y + Math.cos(turn) * aside
            z: (below ? 0 : 3) + (figure.own ? 1 : 0)

            PathInterpolator { id: place; path: course; progress: Math.max(0.0005, car.figure.way) } // it has no place at 0
            SkinableImage {
                x: -width / 2
                y: -height / 2
                address: `${SlotRace.world}/car ${car.figure.own ? "own" : car.figure.color}`
                rotation: place.angle
                scale: car.size
            }
            RaceDriver { x: -width / 2; y: -height / 2; width: 32 * car.size; userId: car.figure.userId; own: car.figure.own }
            Plate {
                look: "pill"
                x: -24
                y: 26 * car.size
                width: 48
                height: 20

                Badge { x: -4; y: -1; kind: car.figure.place < 4 ? Badge.Best : Badge.Rank; text: car.figure.place || ""; size: 13 }
                Caption {
                    x: 20
                    width: 26
                    height: 20
                    text: Tr.text("slotrace.lap_short", {lap: car.figure.lap})
                    size: 13
                    color: Ink.soft
                }
            }
            Connections {
                target: car.figure.own ? car.figure : null
                property int before: 0
                function onPlaceChanged() {
                    if (before > car.figure.place)
                        whoosh.play();
                    before = car.figure.place;
                }
            }
        }
    }
    PlaceSign {
        visible: track.racing && track.own !== null && track.own.progress > 0
        anchors.horizontalCenter: parent.horizontalCenter
        y: 152
        z: 1
        look: "gold"
        size: 66
        text: SlotRace.placeText(track.own?.place ?? 0)
    }
    Column {
        visible: track.racing && track.own !== null
        anchors.horizontalCenter: parent.horizontalCenter
        y: 404
        z: 1
        spacing: 6

        Headline {
            anchors.horizontalCenter: parent.horizontalCenter
            text: Tr.text("racing.lap", {lap: track.own?.lap ?? 1, laps: 5})
            color: track.colors.text
            font.pixelSize: Theme.size.section
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 4

            Repeater {
                model: 5

                Rectangle {
                    required property int index
                    readonly property int lap: track.own?.lap ?? 1

                    width: 20
                    height: 8
                    radius: 4
                    color: index + 1 < lap ? track.colors.done : index + 1 === lap ? track.colors.text : track.colors.night
                }
            }
        }
    }
    SkinableAudioInjector { id: whoosh; address: "slotrace/sounds/whoosh"; feature: "slotrace" }
}

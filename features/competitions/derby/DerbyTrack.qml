pragma ComponentBehavior: Bound

import QtQuick
import Casino.Derby
import Casino.Racing
import Casino.Ui

/// One lap round the pond, with the rewards of the way.
Item {
    id: track

    property bool racing: false
    readonly property RaceField field: Derby.field
    readonly property var own: field.own
    readonly property var colors: AssetManager.palette("derby")
    /// What the way has brought stands left of the score: in a second row, too, where there is more.
    readonly property int slotsInRow: Math.max(3, Math.ceil(Derby.steps.length / 2))
    readonly property real slotSize: 162 / slotsInRow

    /// The oval as it is drawn, in the middle between its rails. It begins at the finish, at the far end.
    function oval(): list<point> {
        const points = [], even = u => Math.sign(u) * Math.pow(Math.abs(u), 0.8);
        for (let i = 0; i <= 120; ++i) {
            const s = Math.sin(i / 60 * Math.PI), c = Math.cos(i / 60 * Math.PI);
            points.push(Qt.point(200 - even(s) * 147 * (0.86 + 0.11 * (1 - even(c))), 340 - even(c) * 134));
        }
        return points;
    }

    FrameAnimation {
        running: track.field.running && track.visible
        onTriggered: track.field.advance(frameTime)
    }
    Path {
        id: course
        startX: 200
        startY: 206
        PathPolyline { path: track.oval() }
    }
    Headline {
        x: 160
        y: 136
        width: 80
        height: 26
        text: Theme.buttonText(Tr.text("derby.finish"))
        color: track.colors.sign
        font.pixelSize: 17
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        fontSizeMode: Text.Fit
    }
    PlaceSign {
        visible: track.racing && track.own !== null
        x: 200 - width / 2
        y: 288 - height / 2
        look: "gold"
        size: 50
        text: Derby.placeText(track.own?.place ?? 0)
    }
    Repeater {
        model: RecordModel { records: Derby.steps; key: "progress" }

        SkinableImage {
            visible: track.racing
            required property int index
            x: 14 + index % track.slotsInRow * track.slotSize
            y: 609 - Math.floor(index / track.slotsInRow + 1) * track.slotSize
            width: track.slotSize - 4
            height: width
            address: "derby/slot"
        }
    }
    Repeater {
        model: RecordModel { records: Derby.steps; key: "progress" }

        Item {
            id: marker

            required property raceStep record
            required property int index
            readonly property bool passed: index < Derby.passed
            readonly property var reward: RewardHelper.of(record.reward)[0]
            /// Only one that has stood on the track flies.
            property bool stood: false

            visible: track.racing && record.gives && index <= Derby.passed
            x: passed ? 12 + (index % track.slotsInRow + 0.5) * track.slotSize : place.x
            y: passed ? 607 - (Math.floor(index / track.slotsInRow) + 0.5) * track.slotSize : place.y - 34
            z: passed ? 1500 : place.y
            transform: Scale { xScale: marker.passed ? track.slotSize / 54 : 1; yScale: xScale }
            onVisibleChanged: {
                stood = visible && index === Derby.passed;
                if (stood)
                    punch.restart();
            }

            Behavior on x { enabled: marker.stood; NumberAnimation { duration: 1000; easing.type: Easing.InOutQuad } }
            Behavior on y { enabled: marker.stood; NumberAnimation { duration: 1000; easing.type: Easing.InOutQuad } }
            PathInterpolator { id: place; path: course; progress: marker.record.share }
            ScaleAnimator { id: punch; target: marker; from: 0.3; to: 1; duration: 500; easing.type: Easing.OutBack }
            SkinableImage { visible: !marker.passed; x: -40; y: -40; address: "derby/marker" }
            RewardPicture { x: -20; y: -24; width: 40; height: 40; reward: marker.reward }
            Badge { x: -width / 2; y: 10; kind: Badge.Best; size: 13; text: marker.reward?.amountPlain ?? "" }
            Tick { visible: marker.passed; x: 10; y: -30; width: 20; height: 20 }
        }
    }
    Repeater {
        model: track.field

        Horse {
            id: horse
            required property var figure
            /// Everybody has a lane.
            readonly property real aside: 1 + [0.03, 0.14, -0.1, -0.2][figure.color]
            x: 200 + (spot.x - 200) * aside
            y: 340 + (spot.y - 340) * aside + 12
            z: figure.own ? 1000 : y
            userId: figure.userId
            own: figure.own
            color: figure.color
            number: figure.place
            gallops: figure.running
            // The horse runs to the left on the far side.
            toTheLeft: figure.progress < 0.2 || figure.progress > 0.8 && figure.progress < 1
            scale: (0.72 + 0.2 * (spot.y - 206) / 268) * (own ? 1.15 : 1)

            PathInterpolator { id: spot; path: course; progress: Math.max(0.0005, horse.figure.progress) } // it has no place at 0
        }
    }
}

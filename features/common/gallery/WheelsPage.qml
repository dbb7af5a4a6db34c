pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The one wheel in four uses: with a snap, in the opposite order, as two rings, and as a needle over slices.
Item {
    id: page

    readonly property var colors: AssetManager.palette("gallery/wheel")

    function any(count: int): int {
        return Math.floor(Math.random() * count);
    }

    component Disc: Wheel {
        id: disc

        property real hole: 0

        anchors.centerIn: parent
        width: 260
        height: width
        duration: 4000

        WheelSlices {
            anchors.fill: parent
            rotation: -180 / disc.fieldCount
            weights: Array(disc.fieldCount).fill(1)
            colors: page.colors.slices.slice(0, disc.fieldCount % 4 ? 5 : 4)
            lineColor: page.colors.line
            hole: disc.hole
        }
        Repeater {
            model: disc.fieldCount

            WheelField {
                id: field
                wheel: disc
                lit: disc.spinning && disc.currentField === index

                Glow { x: -40; y: -disc.width / 2 - 16; width: 80; height: 80; color: page.colors.line; opacity: field.light }
                Caption {
                    x: -15
                    y: -disc.width / 2 + 10
                    width: 30
                    height: 24
                    text: field.index + 1
                    size: Theme.size.text
                    color: page.colors.line
                }
            }
        }
    }
    component Stand: Panel {
        id: stand

        default property alias wheels: middle.data
        property alias action: button.text
        property bool pointer: true

        signal clicked

        width: 292
        height: 400

        Item { id: middle; y: 20; width: 292; height: 280 }
        Rectangle {
            visible: stand.pointer
            x: 137
            y: 16
            width: 18
            height: 18
            rotation: 45
            antialiasing: true
            color: Ink.value
        }
        DefaultButton { id: button; x: 26; y: 320; width: 240; onClicked: stand.clicked() }
    }

    Row {
        anchors.centerIn: parent
        spacing: Theme.space.card

        Stand {
            action: Words.say(snapping.spinning ? "Finish" : "Spin")
            onClicked: snapping.spinning ? snapping.finish() : snapping.spinTo(page.any(20))

            Disc { id: snapping; fieldCount: 20; jitter: 1; snapDuration: 300 }
        }
        Stand {
            action: Words.say("Spin")
            onClicked: opposite.spinTo(page.any(12))

            Disc { id: opposite; fieldCount: 12; reversed: true; jitter: 0.8 }
            Timer { running: !opposite.spinning; repeat: true; interval: 700; onTriggered: opposite.flash(page.any(12)) }
        }
        Stand {
            action: Words.say("Spin")
            onClicked: outer.spinTo(page.any(10))

            Disc { id: outer; fieldCount: 10; hole: 0.62; duration: 2000; onStopped: inner.spinTo(page.any(5)) }
            Disc { id: inner; fieldCount: 5; width: 156; clockwise: false; duration: 2000 }
        }
        Stand {
            pointer: false
            action: Words.say("Spin")
            onClicked: {
                slices.weights = Array.from({length: 3 + page.any(3)}, () => 1 + page.any(9));
                needle.spinToShare(Math.random());
            }

            WheelSlices {
                id: slices
                anchors.centerIn: parent
                width: 260
                height: 260
                weights: [5, 2, 3]
                colors: page.colors.slices
                lineColor: page.colors.line
                hole: 0.3
            }
            Wheel {
                id: needle
                anchors.fill: slices
                needle: true
                weights: slices.weights
                duration: 4000
                Component.onCompleted: idle()

                Rectangle {
                    x: 126
                    y: 24
                    width: 8
                    height: 116
                    radius: 4
                    antialiasing: true
                    color: Ink.value
                }
            }
        }
    }
}

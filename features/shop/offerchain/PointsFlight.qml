pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Points fly from a step into the chain's bar.
Item {
    id: flight

    property string url
    property point start
    property point end
    property int count: 0

    function send(from: Item, to: Item, points: int) {
        start = from.mapToItem(flight, from.width / 2, from.height / 2);
        end = to.mapToItem(flight, to.width / 2, to.height / 2);
        count = 0;
        count = Math.min(10, points);
    }

    Repeater {
        model: flight.count

        RemoteImage {
            id: one

            required property int index

            url: flight.url
            width: 58
            height: 58
            x: flight.start.x - width / 2
            y: flight.start.y - height / 2
            scale: 0

            SequentialAnimation {
                running: true

                PauseAnimation { duration: 100 * one.index }
                NumberAnimation { target: one; property: "scale"; to: 1; duration: 120 }
                ParallelAnimation {
                    NumberAnimation {
                        target: one
                        property: "x"
                        to: flight.end.x - one.width / 2
                        duration: 450
                        easing.type: Easing.InOutQuad
                    }
                    NumberAnimation {
                        target: one
                        property: "y"
                        to: flight.end.y - one.height / 2
                        duration: 450
                        easing.type: Easing.OutQuad
                    }
                }
                ScriptAction { script: Sounds.playOneShot("offerchain/point") }
                PropertyAction { target: one; property: "visible"; value: false }
            }
        }
    }
}

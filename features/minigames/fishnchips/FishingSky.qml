pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// What lies above the water: the evening sky with clouds and gulls, and the boat with the angler.
Item {
    id: sky

    property bool lively: true
    /// Where the line begins, in the sky's own place.
    readonly property point rodTip: Qt.point(218, boat.y + 13)

    width: 400
    height: 206

    function between(from: int, to: int): int {
        return from + Math.floor(Math.random() * (to - from + 1));
    }

    component Cloud: SkinableImage {
        id: cloud

        function fly() {
            const late = x <= -width;
            wait.duration = late ? sky.between(0, 9) * 1000 : 0;
            if (late)
                x = sky.width;
            drift.to = -width;
            drift.duration = sky.between(60, 119) * 1000;
            flight.restart();
        }

        address: "fishnchips/cloud"
        Component.onCompleted: fly()

        SequentialAnimation {
            id: flight
            paused: running && !sky.lively
            onFinished: cloud.fly()
            PauseAnimation { id: wait }
            NumberAnimation { id: drift; target: cloud; property: "x" }
        }
    }
    component Gull: SkinableImage {
        id: gull

        property real height0: 80
        property real hop: 0

        function fly() {
            const toRight = Math.random() < 0.5;
            mirror = !toRight;
            pass.from = toRight ? -2 * width : sky.width + width;
            pass.to = toRight ? sky.width + width : -2 * width;
            pass.duration = sky.between(4, 5) * 1000;
            rest.duration = sky.between(10, 19) * 1000;
            height0 = Math.max(50, Math.min(110, height0 + sky.between(-10, 4)));
            x = pass.from;
            flight.restart();
        }

        y: height0 - 18 * Math.abs(Math.sin(hop))
        address: "fishnchips/gull"

        SequentialAnimation {
            id: flight
            paused: running && !sky.lively
            onFinished: gull.fly()
            PauseAnimation { id: rest }
            ParallelAnimation {
                NumberAnimation { id: pass; target: gull; property: "x" }
                NumberAnimation { target: gull; property: "hop"; from: 0; to: 3 * Math.PI; duration: pass.duration }
            }
        }
    }

    SkinableImage { address: "fishnchips/sky"; width: 400; height: 206 }
    Cloud { x: 158; y: 8; width: 68; height: 45 }
    Cloud { x: 20; y: 108; width: 42; height: 28; opacity: 0.7 }
    Gull { width: 30; height: 16; Component.onCompleted: fly() }
    Gull { width: 22; height: 12; height0: 66; Component.onCompleted: fly() }
    SkinableImage {
        id: boat
        x: 60
        address: "fishnchips/boat"

        SequentialAnimation on y {
            loops: Animation.Infinite
            paused: running && !sky.lively
            NumberAnimation { from: 112; to: 106.5; duration: 3000; easing.type: Easing.OutQuad }
            NumberAnimation { from: 106.5; to: 112; duration: 3000; easing.type: Easing.InQuad }
        }
    }
}

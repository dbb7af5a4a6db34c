import QtQuick
import Casino.Shop
import Casino.Ui

/// Runs along the button that it lies on, a little later on each card.
Glow {
    id: glint

    property int number

    y: -4
    width: 70
    height: parent.height
    color: "white"
    opacity: 0

    Clock {
        initialDelay: 0.25 * glint.number - delay + 1
        delay: 6
        running: true
        onTriggered: if (glint.visible) run.restart()
    }
    ParallelAnimation {
        id: run

        NumberAnimation {
            target: glint
            property: "x"
            from: -10
            to: glint.parent.width - 60
            duration: 600
            easing.type: Easing.InOutSine
        }
        NumberAnimation { target: glint; property: "opacity"; from: 0; to: 0.7; duration: 600; easing.type: Easing.SineCurve }
    }
}

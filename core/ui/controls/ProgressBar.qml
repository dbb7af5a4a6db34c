import QtQuick
import Casino.Ui

/// Fills up to a share. The first value is there at once, later ones take their time. The number stands beside it.
Item {
    id: bar

    enum Kind { Value, Chosen, Done }

    property int kind: progress >= 1 ? ProgressBar.Done : ProgressBar.Value
    /// From 0 to 1.
    property real progress: 0
    /// Where progress 0 and 1 lie on the bar.
    property real preProgress: 0
    property real postProgress: 1
    property bool showPercent: false
    /// On a dark ground it has a lighter track: an empty one can be seen, too.
    property bool inWell: false
    property string progressText
    property color textColor: Ink.value
    /// Seconds that a change takes.
    property real moveSpeed: 1

    readonly property int progressInPercent: percentOf(limited)

    /// What isn't reached yet doesn't count, but 0.29 * 100 is a hair less than 29.
    function percentOf(share: real): int {
        return Math.floor(share * 100 + 0.00001);
    }

    function snapToProgress(value: real) {
        mover.stop();
        progress = value;
        mover.complete();
        shown = limited;
    }

    implicitWidth: 200
    implicitHeight: 16

    Accessible.role: Accessible.ProgressBar
    Accessible.name: number.text || progressInPercent + "%"

    readonly property real limited: Math.min(1, Math.max(0, progress)) || 0
    property real shown: 0
    property bool started: false

    onLimitedChanged: {
        if (!started)
            return;
        mover.complete();
        mover.to = limited;
        mover.start();
    }
    Component.onCompleted: {
        shown = limited;
        started = true;
    }

    NumberAnimation {
        id: mover
        target: bar
        property: "shown"
        duration: bar.moveSpeed * 1000
        easing.type: Easing.InOutQuad
    }
    Plate {
        id: track
        look: bar.inWell ? "track in well" : "track"
        width: bar.width - (number.text ? number.width + 12 : 0)
        height: bar.height

        Plate {
            look: ["fill value", "fill chosen", "fill done"][bar.kind]
            readonly property real edge: Math.max(2, track.height * 0.16)
            x: edge
            y: edge
            height: track.height - 2 * edge
            width: Math.max(height, (track.width - 2 * edge) * (bar.preProgress + (bar.postProgress - bar.preProgress) * bar.shown))
            visible: bar.preProgress + bar.shown > 0
        }
    }
    Caption {
        id: number
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        text: bar.showPercent ? bar.percentOf(bar.shown) + "%" : bar.progressText
        color: bar.textColor
        size: Theme.size.tile
    }
}

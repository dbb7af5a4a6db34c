pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The face of a tile among all features: a booth in its tone, with one line on how things stand.
Item {
    id: face

    required property TeaserTile tile
    readonly property var colors: AssetManager.palette("teasers")
    readonly property bool isOpen: !tile.locked && !tile.claimable
    readonly property bool hasAmount: isOpen && tile.amount !== ""
    readonly property bool isEnding: tile.lastDay && !tile.locked && !hasAmount && tile.time !== ""
    readonly property bool hasBar: isOpen && !hasAmount && !isEnding && tile.progress >= 0
    readonly property bool hasClock: isEnding || (isOpen && !hasAmount && !hasBar && tile.time !== "")
    readonly property string status: tile.locked ? tile.levelText
        : hasAmount ? tile.amount
        : hasBar ? tile.progressLabel || bar.progressInPercent + "%"
        : hasClock ? tile.time
        : tile.brief !== tile.title ? tile.brief
        : tile.line.length < 20 ? tile.line : "" // a sentence could not be read here

    /// A long title stands in two lines, where one would be too small to read.
    readonly property int gap: {
        const title = tile.title;
        if (whole.implicitWidth * 0.8 <= width - 12 || !title.includes(" "))
            return -1;
        const middle = title.length / 2, before = title.lastIndexOf(" ", middle), after = title.indexOf(" ", middle);
        return before < 0 || (after >= 0 && after - middle < middle - before) ? after : before;
    }

    SkinableImage {
        address: "teasers/booth " + (face.tile.locked ? "locked" : face.tile.tone)
        anchors { fill: parent; margins: -2; bottomMargin: -8 }
    }
    SkinableImage {
        address: face.tile.picture
        anchors.horizontalCenter: parent.horizontalCenter
        y: face.gap < 0 ? 18 : 15
        width: face.gap < 0 ? 88 : 80
        height: width
        shape: face.tile.locked ? face.colors.veil : "transparent"
    }
    SkinableImage {
        address: face.tile.locked ? "icons/lock" : ""
        anchors.horizontalCenter: parent.horizontalCenter
        y: 52
        width: 46
        height: 46
    }
    // The upper of two lines reaches into the light of the booth.
    Rectangle {
        visible: face.gap >= 0
        y: 80
        width: parent.width
        height: 46
        gradient: Gradient {
            GradientStop { position: 0; color: "transparent" }
            GradientStop { position: 0.5; color: "#73000000" }
            GradientStop { position: 1; color: "transparent" }
        }
    }
    Caption {
        id: whole
        visible: face.gap < 0
        x: 6
        y: 118 - height / 2
        width: face.width - 12
        text: face.tile.title
        color: face.tile.locked ? face.colors.quiet : face.colors.main
        size: Theme.size.tile
    }
    Repeater {
        model: face.gap < 0 ? [] : [face.tile.title.slice(0, face.gap), face.tile.title.slice(face.gap + 1)]

        Caption {
            required property string modelData
            required property int index

            x: 6
            y: 103 + 17 * index - height / 2
            width: face.width - 12
            text: modelData
            color: whole.color
            size: Theme.size.text
        }
    }
    SkinableImage {
        address: face.tile.claimable && !face.tile.locked ? "teasers/foot ready" : "teasers/foot"
        visible: face.status !== ""
        x: 9
        y: 132
        width: face.width - 18
        height: 24

        ProgressBar {
            id: bar
            visible: face.hasBar
            x: 8
            y: 6
            width: Math.max(height, label.x - 14)
            height: 12
            inWell: true
            progress: face.tile.progress
        }
        Glyph {
            name: face.hasClock ? "clock" : ""
            color: face.colors.main
            thickness: 0.13
            x: label.x - 20
            y: 4.5
            width: 15
            height: 15
        }
        Caption {
            id: label
            x: face.hasBar ? parent.width - width - 9 : (parent.width - width + (face.hasClock ? 20 : 0)) / 2
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, face.hasBar ? 62 : parent.width - (face.hasClock ? 36 : 16))
            text: face.status
            color: face.hasAmount ? face.colors.value : face.colors.main
            family: face.hasAmount ? Theme.font.display : Theme.font.text
            size: face.hasAmount ? Theme.size.text : Theme.size.small
        }
    }
}

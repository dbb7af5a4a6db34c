pragma ComponentBehavior: Bound

import QtQuick
import Casino.Profile
import Casino.Ui

/// A cosmetic by itself: a hat as it is, a frame as its wreath, an effect as a few of its motifs.
Item {
    id: picture

    property string slug
    /// "hat", "frame" or "effect": for a bundle that doesn't say what it is.
    property string kind

    readonly property var contents: bundle.contents
    readonly property string shape: ({2: "hat", 4: "frame", 8: "effect", 16: "hat"})[contents.group] ?? kind
    /// The middle and the size of each motif, as shares of the side, and its turn.
    readonly property var motifs: {
        if (shape === "effect")
            return [[0.4, 0.56, 0.7, 0], [0.8, 0.24, 0.4, 12], [0.84, 0.76, 0.28, -12]];
        if (shape !== "frame")
            return [[0.5, 0.5, 1, 0]];
        return Array.from(
            {length: 8},
            (_, i) => [0.5 + 0.36 * Math.sin(i * Math.PI / 4), 0.5 - 0.36 * Math.cos(i * Math.PI / 4), 0.32, i * 45]
        );
    }
    readonly property bool ready: bundle.ready
    readonly property real side: Math.min(width, height)

    DlcBundle { id: bundle; address: picture.slug ? "avatar-cosmetics/" + picture.slug : "" }
    Repeater {
        model: bundle.ready ? picture.motifs.length : 0

        // Read at once: beside the main thread, the bundle could be given back before its file is open.
        Image {
            required property int index
            readonly property var motif: picture.motifs[index] ?? [0, 0, 0, 0]

            source: picture.contents.cosmetic ?? ""
            sourceSize.width: picture.shape === "frame" ? 72 : 176
            sourceSize.height: picture.shape === "frame" ? 72 : 176
            width: picture.side * motif[2]
            height: width
            x: (picture.width - width) / 2 + picture.side * (motif[0] - 0.5)
            y: (picture.height - height) / 2 + picture.side * (motif[1] - 0.5)
            rotation: motif[3]
        }
    }
}

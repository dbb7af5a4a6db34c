import QtQuick
import Casino.Ui

/// The full screen of a feature: its world behind everything, and a head with title, countdown, help and close button.
OverlayScene {
    id: scene

    /// Address of a drawing of 1680 x 720, whose middle is always seen.
    property string backdrop
    /// Items in the coordinates of the backdrop's middle, 1280 x 720. On a narrower screen they shrink with it, until
    /// what must be seen fits: so much around that place.
    property alias world: world.data
    property real needed: 1280
    property real middle: 640
    /// The world has things up to the upper edge: below a skin's bar the whole world is a little smaller.
    property bool high: false
    readonly property real lowered: high && barred ? 0.9 : 1
    /// The world's parts stand on their own: on a tablet they keep their size and move together by what it is narrower than a
    /// phone. The world is so wide then.
    property bool apart: false
    readonly property real narrower: apart ? Math.max(0, 1280 - width) : 0
    /// And so far its drawing moves to the left.
    property real drawingShift: narrower / 2
    /// Its parts stand on nothing that is drawn: on a tablet they hang in the middle, and only they shrink.
    property bool floats: false
    /// And so much larger it is, about its floor.
    property real enlarged: 1
    /// Calm ground for the head in this colour, along the screen's upper edge.
    property color night: "transparent"
    /// A curtain or a wall hangs from its upper edge, and goes on above it as it is.
    property bool draped: false
    /// The countdown shows until then.
    property alias until: countdown.until
    /// Address of its help screen.
    property alias help: helpButton.address
    property alias helpParameter: helpButton.parameter

    /// The countdown has run out.
    signal ended

    inRoom: backdrop === ""
    ground: Item {
        readonly property real fit: Math.min(scene.lowered, scene.width / Math.min(width, scene.needed))
        readonly property real shift: (scene.middle - 640) * Math.min(1, Math.max(0, 1280 - scene.width) / Math.max(1, 1280 - scene.needed))

        x: (scene.width - width) / 2 - shift * scale
        transformOrigin: Item.Bottom
        width: 1280 - scene.narrower
        height: 720
        scale: scene.floats ? scene.lowered : fit

        // On a tablet it goes on up to the screen's edge: with a drawing of its own, or with its first lines.
        SkinableImage {
            id: above
            x: picture.x
            y: -240
            visible: address !== ""
            address: parent.scale < 1 && AssetManager.doesAddressableExist(scene.backdrop + " above") ? scene.backdrop + " above" : ""
        }
        SkinableImage {
            id: picture
            x: -200 - scene.drawingShift
            width: 1680
            height: 720
            y: 280 * (1 - scene.enlarged)
            scale: Math.max(scene.enlarged, scene.width / width / scene.lowered)
            address: scene.backdrop
        }
        SkyAbove {
            visible: parent.scale < 1 && above.address === ""
            x: picture.x
            y: 1 - height
            width: picture.width
            height: visible ? 720 / parent.scale - 720 + 1 : 0
            address: visible ? scene.backdrop : ""
            soft: !scene.draped
        }
        Rectangle {
            visible: scene.night.a > 0
            x: -200
            y: 720 - 720 / parent.scale
            width: 1680
            height: 116 / parent.scale
            gradient: Gradient {
                GradientStop { position: 0; color: Qt.alpha(scene.night, 0.62 * scene.night.a) }
                GradientStop { position: 0.5; color: Qt.alpha(scene.night, 0.34 * scene.night.a) }
                GradientStop { position: 1; color: Qt.alpha(scene.night, 0) }
            }
        }
        Item {
            id: world
            y: (1 - scale) * 80
            width: parent.width
            height: parent.height
            scale: scene.floats ? parent.fit / scene.lowered : 1
        }
    }
    tools: [
        TimeLeft {
            visible: countdown.running
            y: 2
            height: Theme.measure.close - 2 * y
            size: Theme.size.tile
            text: countdown.text
            urgent: countdown.left < 60

            Countdown { id: countdown; onEnded: scene.ended() }
        },
        HelpButton { id: helpButton }
    ]
}

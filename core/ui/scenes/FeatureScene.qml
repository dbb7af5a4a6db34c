import QtQuick
import Casino.Ui

/// The full screen of a feature: its world behind everything, and a head with title, countdown, help and close button.
OverlayScene {
    id: scene

    /// Address of a drawing of 1680 x 720, whose middle is always seen.
    property string backdrop
    /// Items in the coordinates of the backdrop's middle, 1280 x 720. On a narrower screen they shrink with it.
    property alias world: world.data
    /// The countdown shows until then.
    property alias until: countdown.until
    /// Address of its help screen.
    property alias help: helpButton.address
    property alias helpParameter: helpButton.parameter

    /// The countdown has run out.
    signal ended

    inRoom: backdrop === ""
    ground: Item {
        x: (scene.width - width) / 2
        transformOrigin: Item.Bottom
        width: 1280
        height: 720
        scale: Math.min(1, scene.width / width)

        SkinableImage {
            id: picture
            anchors.centerIn: parent
            width: 1680
            height: 720
            scale: Math.max(1, scene.width / width)
            address: scene.backdrop
        }
        // On a tablet its first lines go on up to the screen's edge: sky, wall or curtain.
        Item {
            id: above

            readonly property real lines: 6

            visible: scene.width < 1280
            x: picture.x
            y: -height
            width: picture.width
            height: scene.width < 1280 ? 720 / parent.scale - 720 + 1 : 0
            clip: true

            SkinableImage {
                width: picture.width
                height: picture.height
                address: above.visible ? scene.backdrop : ""
                transform: Scale { yScale: above.height / above.lines }
            }
        }
        Item { id: world; anchors.fill: parent }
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

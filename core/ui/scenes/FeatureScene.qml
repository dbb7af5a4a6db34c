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

            // On a tablet it fades into the night above it.
            Rectangle {
                visible: scene.width < 1280
                y: 1 - height
                width: picture.width
                height: picture.height
                color: AssetManager.color("stages/palette/night")
            }
            Rectangle {
                visible: scene.width < 1280
                width: picture.width
                height: 110
                gradient: Gradient {
                    GradientStop { position: 0; color: AssetManager.color("stages/palette/night") }
                    GradientStop { position: 1; color: Qt.alpha(AssetManager.color("stages/palette/night"), 0) }
                }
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

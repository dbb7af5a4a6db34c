import QtQuick
import Casino.MapKit
import Casino.Ui

/// The player's picture in a pin. It hops from stop to stop, with a soft boing at the top of each hop.
Item {
    id: pin

    required property PlayerMarker marker
    /// The feature whose volume counts.
    property string feature
    property bool mute: false
    /// How high the pin floats over a stop.
    property real lift: 0
    property real hop: 0

    x: marker.place.x
    y: marker.place.y - lift
    visible: marker.stop >= 0

    SkinableImage {
        id: shape
        x: -width / 2
        y: -height - pin.hop
        address: "mapkit/pin"

        Avatar { own: true; x: 9; y: 8; width: 62 }
    }
    SequentialAnimation {
        id: hopping
        running: pin.marker.moving
        loops: Animation.Infinite
        onStopped: landing.restart()
        NumberAnimation { target: pin; property: "hop"; to: 26; duration: 200; easing.type: Easing.OutQuad }
        ScriptAction {
            script: if (!pin.mute) Sounds.playOneShot(
                "mapkit/jump",
                AudioChannels.SFX,
                0.15 + Math.random() * 0.05,
                0.8 + Math.random() * 0.4,
                pin.feature
            )
        }
        NumberAnimation { target: pin; property: "hop"; to: 0; duration: 200; easing.type: Easing.InQuad }
    }
    NumberAnimation { id: landing; target: pin; property: "hop"; to: 0; duration: 200; easing.type: Easing.OutBounce }
}

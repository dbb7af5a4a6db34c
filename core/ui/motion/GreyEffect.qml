import QtQuick
import Casino.Ui

/// A picture that can lose its colours and get them back.
Item {
    id: effect

    property string address
    /// From 0, in full colour, to 1.
    property real greyAmount: 0

    /// Does nothing when it is grey already.
    function fadeToGrey(duration: int) {
        fade(greyAmount, 1, duration);
    }
    /// Reveals a picture: it begins grey, even if it was in colour.
    function fadeFromGrey(duration: int) {
        fade(greyAmount > 0 ? greyAmount : 1, 0, duration);
    }
    function fade(from: real, to: real, duration: int) {
        fading.stop();
        greyAmount = duration > 0 ? from : to;
        fading.to = to;
        fading.duration = duration;
        if (greyAmount !== to)
            fading.start();
    }

    implicitWidth: picture.implicitWidth
    implicitHeight: picture.implicitHeight

    NumberAnimation { id: fading; target: effect; property: "greyAmount"; easing.type: Easing.OutQuad }

    SkinableImage {
        anchors.fill: parent
        address: effect.greyAmount > 0 ? effect.address : ""
        grey: true
    }
    SkinableImage {
        id: picture
        anchors.fill: parent
        address: effect.address
        opacity: 1 - effect.greyAmount
    }
}

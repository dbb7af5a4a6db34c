import QtQuick
import Casino.Ui

/// A key on the bar: won, missed, or still to be won.
Plate {
    id: field

    look: "disc"
    width: 46
    height: 46

    SkinableImage {
        anchors.centerIn: parent
        width: 0.74 * field.width
        height: width
        address: field.state === "fail" ? "clubs/icons/fail" : "icons/key"
        grey: field.state === "preview"
        opacity: field.state === "preview" ? 0.55 : 1
    }
    SequentialAnimation {
        id: won
        NumberAnimation { target: field; property: "scale"; to: 1.5; duration: 160; easing.type: Easing.OutQuad }
        NumberAnimation { target: field; property: "scale"; to: 1; duration: 320; easing.type: Easing.OutBounce }
    }
    onStateChanged: if (state === "key") won.start()
}

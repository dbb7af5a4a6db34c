import QtQuick
import Casino.Ui

/// One of the beetles beside the game: here already, on its way, or still missing.
Item {
    id: slot

    property bool collected: false
    /// From 0 to 1.
    property real progress: 0
    property bool animated: false
    property real shown: collected ? 0.99 : Math.max(0, Math.min(0.99, progress))

    width: 96
    height: 116

    Behavior on shown { enabled: slot.animated; NumberAnimation { duration: 500 } }

    SkinableImage { x: 8; width: 80; height: 88; address: "zudezuziv/beetle outline" }
    SkinableImage {
        id: bug
        x: 8
        width: 80
        height: 88
        address: "zudezuziv/beetle"
        scale: slot.collected ? 1 : 0

        Behavior on scale { enabled: slot.animated; NumberAnimation { duration: 600; easing.type: Easing.OutBack } }
    }
    Headline {
        y: 88
        width: parent.width
        text: `${Math.round(slot.shown * 100)}%`
        font.pixelSize: Theme.size.tile
        color: AssetManager.palette("zudezuziv")[slot.collected ? "full" : "light"]
        horizontalAlignment: Text.AlignHCenter
    }
}

import QtQuick
import Casino.Ui

/// The player's own dig: the shovel scrapes until the bar is full. Meanwhile there is no menu.
Item {
    id: dig

    required property var field
    readonly property bool running: filling.running

    function dig(tile: int) {
        x = field.placeX(tile);
        y = field.placeY(tile);
        filling.restart();
    }

    width: 78
    height: 67
    visible: running
    onVisibleChanged: {
        if (visible)
            field.jukebox.playTrack("shovel_opponent");
        else
            field.jukebox.stopTrack("shovel_opponent");
    }

    SkinableImage { width: 78; height: 67; address: "dinodigger/dirt" }
    SkinableImage {
        id: shovel
        x: 20
        y: -6
        width: 46
        height: 46
        address: "dinodigger/shovel"

        SequentialAnimation {
            running: dig.visible
            loops: Animation.Infinite
            RotationAnimator { target: shovel; from: -24; to: 14; duration: 260; easing.type: Easing.InOutQuad }
            RotationAnimator { target: shovel; from: 14; to: -24; duration: 260; easing.type: Easing.InOutQuad }
        }
    }
    Plate {
        look: "track"
        x: 5
        y: 50
        width: 68
        height: 15

        Plate { id: fill; look: "fill value"; x: 2; y: 2; height: 11; width: 11 }
    }
    NumberAnimation { id: filling; target: fill; property: "width"; from: 11; to: 64; duration: 2000 }
}

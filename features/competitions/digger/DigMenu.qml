import QtQuick
import Casino.Digger
import Casino.Ui

/// What can be done at a place: dig it up, or scan around it. It stays inside the field.
Item {
    id: menu

    required property var field
    property int tile: -1
    readonly property bool below: tile < 4
    /// A second tap of a quick finger doesn't close it again.
    readonly property alias opening: fresh.running

    function act(tool) {
        const chosen = tile;
        tile = -1;
        tool(chosen);
    }

    visible: tile >= 0
    x: Math.max(-34, Math.min(field.width - width + 34, field.placeX(tile) + 39 - width / 2))
    y: field.placeY(tile) + (below ? 76 : -88)
    width: 152
    height: 80
    onTileChanged: {
        if (tile < 0)
            return;
        growing.restart();
        fresh.restart();
    }

    Timer { id: fresh; interval: 350 }

    SkinableImage {
        x: menu.field.placeX(menu.tile) + 39 - menu.x - 17
        y: menu.below ? -19 : 75
        z: 1
        rotation: menu.below ? 180 : 0
        address: "dinodigger/arrow"
    }
    Item {
        id: body
        width: 152
        height: 80

        SkinableImage { address: "dinodigger/bubble" }
        IconButton {
            x: 9
            y: 9
            width: 62
            height: 62
            look: "secondary"
            icon: "dinodigger/shovel"
            name: Tr.text("dinodigger.dig")
            follows: Digger.acting
            costs: true
            onClicked: menu.act(Digger.digUp)
        }
        IconButton {
            x: 81
            y: 9
            width: 62
            height: 62
            look: "done"
            icon: "dinodigger/detector"
            name: Tr.text("dinodigger.scan")
            follows: Digger.acting
            costs: true
            onClicked: {
                if (Digger.detectors > 0)
                    menu.field.jukebox.playTrack("detector01");
                menu.act(Digger.scan);
            }
        }
    }
    ScaleAnimator { id: growing; target: body; from: 1.3; to: 1; duration: 220; easing.type: Easing.OutBack }
}

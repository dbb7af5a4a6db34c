pragma ComponentBehavior: Bound

import QtQuick
import Casino.Decoration
import Casino.Ui

/// What hangs from the lobby's upper bar and lies on its lower one, in the gaps beside the tiles.
Item {
    id: dress

    /// 0 where there is no lower bar.
    property real floorHeight: Theme.measure.bottomBar

    Repeater {
        model: ["winter", "halloween"]

        Decoration {
            id: season
            required property string modelData
            theme: modelData
            anchors.fill: parent

            SkinableImage {
                x: (dress.width - width) / 2
                y: Theme.measure.topBar - 2 // below the player's level
                address: season.visible ? "appdecoration/" + season.theme + " eaves" : ""
            }
            SkinableImage {
                x: (dress.width - width) / 2
                y: dress.height - dress.floorHeight - height + 8
                address: season.visible && dress.floorHeight > 0 ? "appdecoration/" + season.theme + " floor" : ""
            }
        }
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Decoration
import Casino.Ui

/// The season's figure in the top bar, where that has room for one.
Row {
    visible: Stage.width >= 1280

    Repeater {
        model: ["winter", "halloween"]

        Decoration {
            id: season
            required property string modelData
            theme: modelData
            width: 56 // any wider, and the shop's button has no room
            height: 52 // as the buttons beside it, which a higher row would move

            SkinableImage { x: -12; y: -10; address: season.visible ? "appdecoration/" + season.theme + " figure" : "" }
        }
    }
}

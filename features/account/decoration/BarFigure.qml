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
            width: 76
            height: 72

            SkinableImage { address: season.visible ? "appdecoration/" + season.theme + " figure" : "" }
        }
    }
}

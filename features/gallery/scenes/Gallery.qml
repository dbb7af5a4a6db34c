pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

Scene {
    id: scene
    anchors.fill: parent

    Rectangle { anchors.fill: parent; color: "#2A1880" }
    Flow {
        anchors.fill: parent
        anchors.margins: 24
        spacing: 24
        Repeater {
            model: ["primary", "price", "secondary", "hero", "panel", "well", "best"]
            Plate {
                id: plate
                required property string modelData
                look: modelData
                width: 200
                height: 72
                Label {
                    anchors.centerIn: parent
                    text: plate.modelData + " text"
                    color: Ink.value
                }
            }
        }
        Repeater {
            model: ["icons/chips", "icons/joker", "icons/trophy", "common/chest", "icons/music"]
            SkinableImage {
                required property string modelData
                address: modelData
                width: 56
                height: 56
            }
        }
        SkinableImage { address: "common/chest"; width: 200; height: 100 }
        SkinableImage { address: "common/empty"; shape: Theme.color.missing }
        Label { text: "You get 20 <img src='image://icons/chips' width='22' height='22' align='middle'> now"; textFormat: Text.StyledText }
        Panel {
            width: 240; height: 140
            Label { x: 16; y: 16; width: 208; text: "A much too long line, which wraps in the end" }
            Label { x: 16; y: 76; width: 208; text: "Almost too long to fit in it" }
            Label { x: 16; y: 106; width: 208; text: "Short" }
        }
    }
}

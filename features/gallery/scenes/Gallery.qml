pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

Scene {
    id: scene
    anchors.fill: parent

    Plate { look: "room"; anchors.fill: parent }
    Panel {
        x: 24
        y: 24
        width: 812
        height: 330

        Repeater {
            model: [
                { kind: DefaultButton.Primary, text: "Collect", small: "Go" },
                { kind: DefaultButton.Price, text: "$4.99", small: "$0.99" },
                { kind: DefaultButton.Secondary, text: "Later", small: "Info" },
                { kind: DefaultButton.Danger, text: "Leave", small: "Block" }
            ]
            Column {
                id: column
                required property var modelData
                required property int index
                x: 122 + index * 170
                y: 38
                spacing: 16
                DefaultButton { kind: column.modelData.kind; text: column.modelData.text; width: 156 }
                DefaultButton { kind: column.modelData.kind; text: column.modelData.text; width: 156; pressed: true }
                DefaultButton { kind: column.modelData.kind; text: column.modelData.text; width: 156; disabled: true }
                DefaultButton { kind: column.modelData.kind; text: column.modelData.small; width: 112; height: 44; anchors.horizontalCenter: parent.horizontalCenter }
            }
        }
    }
    Panel {
        x: 852
        y: 24
        width: 404
        height: 330

        DefaultButton { x: 28; y: 30; width: 212; height: 72; text: "Spin"; hero: true }
        CloseButton { x: 268; y: 38 }
        IconButton { x: 332; y: 38; glyph: "back"; name: "Back"; badge: "3" }
        ToggleSlider { x: 118; y: 126; isOn: true; name: "Sound" }
        ToggleSlider { x: 308; y: 126; name: "Music" }
        Tabs { x: 24; y: 182; width: 356; height: 56; model: ["Race", "Prizes", "Rules"]; dots: [1] }
        Row {
            x: 24
            y: 258
            spacing: 14
            Badge { text: "3"; size: 15 }
            Badge { text: "HOT"; size: 15 }
            Badge { text: "NEW"; kind: Badge.New; size: 15 }
            Badge { text: "BEST VALUE"; kind: Badge.Best; size: 15 }
            Badge { text: "VIP 4"; kind: Badge.Rank; size: 15 }
        }
    }
    Row {
        x: 24
        y: 380
        spacing: 20
        DefaultButton { kind: DefaultButton.Done; text: "Claimed" }
        DefaultButton { text: "Gift"; icon: "icons/gift" }
        DefaultButton { text: "Kostenlos weiterspielen"; width: 200 }
        DefaultButton { text: "Jetzt sofort kostenlos weiterspielen"; width: 200 }
        DefaultButton { kind: DefaultButton.Price; text: "Shop"; icon: "icons/shop"; width: 158; height: 52 }
        Lettering { text: "RUBY LEAGUE" }
        ProgressRing { width: 60; height: 60; progress: 0.7 }
        Glow { width: 100; height: 100 }
    }
}

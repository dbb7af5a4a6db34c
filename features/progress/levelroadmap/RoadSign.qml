import QtQuick
import Casino.LevelRoadmap
import Casino.Ui

/// The end of the road: a great neon sign with the last level.
Item {
    id: sign

    required property roadmapMilestone milestone
    property bool lit: false

    SkinableImage { x: -200; y: 90; address: "levelroadmap/sign" }
    Lettering { x: -width / 2; y: 276; width: Math.min(implicitWidth, 180); text: String(sign.milestone.level); size: 88 }
    Caption {
        x: -124
        y: 384
        width: 248
        height: 34
        text: Theme.buttonText(sign.milestone.name)
        size: 27
        color: AssetManager.color("levelroadmap/palette/light")
    }
    RoadReward { visible: sign.milestone.pays; y: 436; milestone: sign.milestone }
    DefaultButton {
        visible: sign.lit && sign.milestone.pays
        x: -120
        y: 654 // the pin may stand above the level
        width: 240
        kind: DefaultButton.Primary
        text: Tr.text("levelroadmap.collect")
        follows: LevelRoadmap.collecting
        onClicked: LevelRoadmap.collect(sign.milestone.level)
    }
}

import QtQuick
import Casino.LevelRoadmap
import Casino.Ui

/// What reaching a milestone pays, around its middle.
Plate {
    id: plate

    required property roadmapMilestone milestone
    property real size: Theme.size.tile
    readonly property var reward: RewardHelper.of(milestone.rewards)[0]

    opacity: reward ? 1 : 0
    look: "pill plain"
    width: content.width + size * 1.4
    height: size * 1.7
    x: -width / 2

    Row {
        id: content
        anchors.centerIn: parent
        spacing: 6

        RewardPicture { width: plate.size * 1.4; height: width; reward: plate.reward; anchors.verticalCenter: parent.verticalCenter }
        Caption {
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, plate.size * 9)
            text: plate.reward?.amountPlain ?? ""
            size: plate.size
            color: Ink.value
        }
    }
}

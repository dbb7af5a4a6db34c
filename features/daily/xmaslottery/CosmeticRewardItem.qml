import QtQuick
import Casino.Ui

/// A part of a consolation. It flies in from the group that was tapped, turning.
Item {
    id: item

    required property var reward
    property string name
    property point from
    property int delay: 0

    width: 230
    height: 250

    RewardTile {
        id: animated
        width: item.width
        height: item.height
        reward: item.reward
        amount: ""
        text: item.name
        opacity: 0
    }
    SequentialAnimation {
        running: true

        PauseAnimation { duration: item.delay }
        ParallelAnimation {
            NumberAnimation {
                target: animated
                property: "x"
                from: item.from.x - item.x
                to: 0
                duration: 500
                easing.type: Easing.OutBack
            }
            NumberAnimation {
                target: animated
                property: "y"
                from: item.from.y - item.y
                to: 0
                duration: 500
                easing.type: Easing.OutBack
            }
            NumberAnimation { target: animated; property: "scale"; from: 0.5; to: 1; duration: 500; easing.type: Easing.OutBack }
            NumberAnimation { target: animated; property: "rotation"; from: 90; to: 0; duration: 500; easing.type: Easing.OutBack }
            NumberAnimation { target: animated; property: "opacity"; from: 0.5; to: 1; duration: 500 }
        }
    }
}

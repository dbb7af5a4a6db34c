import QtQuick
import Casino.Ui

/// One of the goods beside the main one. It pops in after its delay.
Panel {
    id: extra

    required property var modelData
    property int delay: 0
    property alias running: entry.running

    width: 244
    height: 104
    scale: 0

    Glow { x: -6; y: (parent.height - height) / 2; width: 120; height: 120; color: Theme.color.art; opacity: 0.6 }
    RewardPicture {
        x: 58 - width / 2
        y: (parent.height - height) / 2
        width: Math.min(80, parent.height - 16)
        height: width
        reward: extra.modelData
    }
    Column {
        x: 110
        width: parent.width - x - 12
        anchors.verticalCenter: parent.verticalCenter

        Amount {
            width: parent.width
            visible: text !== ""
            text: extra.modelData.amountAdded
            font.pixelSize: Theme.size.big
        }
        Label { width: parent.width; text: extra.modelData.countedName; color: Ink.soft; font.pixelSize: Theme.size.small }
    }
    SequentialAnimation {
        id: entry

        PauseAnimation { duration: extra.delay }
        ScriptAction { script: Sounds.playOneShot("nativeoffers/pop") }
        NumberAnimation { target: extra; property: "scale"; to: 1; duration: 500; easing.type: Easing.OutBack }
    }
}

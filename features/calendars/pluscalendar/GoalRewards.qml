pragma ComponentBehavior: Bound

import QtQuick
import Casino.PlusCalendar
import Casino.Ui

/// One side of a leaf: up to four rewards, the first with its amount.
Item {
    id: side

    property var rewards: []
    property bool taken: false
    property bool locked: false
    readonly property var all: LocalizationManager.locale ? RewardHelper.of(rewards) : []
    readonly property var shown: all.slice(0, 4)
    readonly property bool single: shown.length < 2

    width: 140
    height: 92

    Grid {
        anchors.horizontalCenter: parent.horizontalCenter
        columns: side.single ? 1 : 2
        columnSpacing: 10

        Repeater {
            model: side.shown

            Item {
                id: gift

                required property var modelData

                width: side.single ? 110 : 62
                height: side.single ? 92 : 46
                opacity: side.taken ? 0.45 : 1

                RewardPicture { x: side.single ? 22 : 0; width: side.single ? 66 : 38; height: width; reward: gift.modelData }
                Caption {
                    x: side.single ? 0 : 26
                    y: side.single ? 64 : 24
                    width: side.single ? parent.width : 40
                    height: side.single ? 26 : 20
                    text: gift.modelData.amountShort
                    size: side.single ? 21 : 15
                    color: AssetManager.color("pluscalendar/palette/ink")
                }
            }
        }
    }
    SkinableImage { visible: side.locked && !side.taken; x: parent.width - 32; y: -2; width: 30; height: 30; address: "icons/lock" }
    SkinableImage {
        id: stamp
        visible: side.taken
        anchors.centerIn: parent
        width: 84
        height: 84
        address: "pluscalendar/stamp"
    }
    // The stamp comes down when the gift was taken before the player's eyes.
    NumberAnimation { id: press; target: stamp; property: "scale"; from: 2.2; to: 1; duration: 320; easing.type: Easing.OutBounce }
    property bool ready: false
    Component.onCompleted: ready = true
    onTakenChanged: if (ready && taken) press.restart()
}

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

    Item {
        id: first
        visible: side.shown.length > 0
        x: side.single ? 20 : 4
        width: side.single ? 100 : 92
        height: 92
        opacity: side.taken ? 0.45 : 1

        RewardPicture { x: (parent.width - width) / 2; y: -2; width: 66; height: 66; reward: side.shown[0] }
        Caption {
            y: 64
            width: parent.width
            height: 26
            text: side.shown[0]?.amountPlain ?? ""
            size: 21
            color: AssetManager.color("pluscalendar/palette/ink")
        }
    }
    // The others are told behind the info button.
    Column {
        x: 98
        y: side.locked ? 28 : 6
        spacing: 2
        opacity: side.taken ? 0.45 : 1

        Repeater {
            model: side.shown.slice(1, side.locked ? 3 : 4)

            RewardPicture {
                required property var modelData

                width: 32
                height: 32
                reward: modelData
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
    NumberAnimation {
        id: press
        target: stamp
        property: "scale"
        from: 2.2
        to: 1
        duration: 320
        easing.type: Easing.OutBounce
    }
    property bool ready: false
    Component.onCompleted: ready = true
    onTakenChanged: if (ready && taken) press.restart()
}

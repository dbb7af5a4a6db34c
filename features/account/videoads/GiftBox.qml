import QtQuick
import Casino.Ui

/// A wrapped box. The chosen one jumps forward and bursts open; the others sink, turn grey and open too.
TapPlate {
    id: box

    required property int index
    property var reward
    property bool isChosen: false
    property bool isRevealed: false
    readonly property bool isMissed: isRevealed && !isChosen
    readonly property alias prize: prize
    property real forward: 0
    property real opening: 0
    property real rise: 0
    property real sway

    width: 220
    height: 230
    z: isChosen ? 1 : 0

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("adgift.box", {number: index + 1})
    Accessible.onPressAction: box.click()

    SequentialAnimation on sway {
        loops: Animation.Infinite
        NumberAnimation { to: 1; duration: 620 + box.index * 90; easing.type: Easing.InOutSine }
        NumberAnimation { to: -1; duration: 620 + box.index * 90; easing.type: Easing.InOutSine }
    }
    SequentialAnimation {
        running: box.isRevealed
        NumberAnimation { target: box; property: "forward"; to: 1; duration: box.isChosen ? 450 : 1100; easing.type: Easing.OutBack }
        ParallelAnimation {
            NumberAnimation { target: box; property: "opening"; to: 1; duration: 550; easing.type: Easing.OutQuad }
            SequentialAnimation {
                PauseAnimation { duration: 200 }
                NumberAnimation { target: box; property: "rise"; to: 1; duration: 520; easing.type: Easing.OutBack }
            }
        }
    }

    Item {
        width: box.width
        height: box.height
        y: box.forward * (box.isChosen ? 22 : 10)
        transformOrigin: Item.Bottom
        scale: 1 + box.forward * (box.isChosen ? 0.15 : -0.1)
        rotation: box.isRevealed ? 0 : box.sway * (box.isChosen ? 8 : 3)

        Item {
            id: prize
            visible: box.rise > 0 && box.reward !== undefined
            x: 110 - width / 2
            y: 60 - box.rise * (box.isChosen ? 156 : 146)
            width: 172
            height: 176
            scale: box.rise

            Rays { visible: box.isChosen; anchors.centerIn: parent; width: 420; height: 420 }
            RewardItem { anchors.centerIn: parent; reward: box.reward; best: box.isChosen; opacity: box.isChosen ? 1 : 0.85 }
            SkinableImage { visible: box.isChosen; anchors.centerIn: parent; address: "adgift/burst" }
        }
        SkinableImage {
            y: 90
            address: "adgift/box " + box.index

            SkinableImage { address: "adgift/grey box " + box.index; opacity: box.isMissed ? box.forward : 0 }
        }
        SkinableImage {
            x: box.opening * 60
            y: -box.opening * (box.isChosen ? 260 : 90)
            rotation: box.opening * 50
            opacity: 1 - box.opening * box.opening
            address: "adgift/lid " + box.index
        }
    }
}

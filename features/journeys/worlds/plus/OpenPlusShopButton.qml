import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The way to the passes. Its lock breaks open with the first one.
DefaultButton {
    id: button

    readonly property bool owned: JourneyWorlds.plusPassActive
    property bool ready: false

    objectName: "plus-btn"
    kind: DefaultButton.Price
    costs: false
    height: Theme.measure.close
    text: Tr.text("journey-worlds.plus")
    onClicked: JourneyScenes.open(JourneyScenes.PlusShop)
    onOwnedChanged: {
        if (!ready)
            return;
        padlock.opacity = 1;
        padlock.setAnimation(0, owned ? "unlock" : "idle", !owned);
        if (owned)
            burst.restart();
    }
    Component.onCompleted: ready = true

    SkinableSkeletonGraphic {
        id: padlock
        address: "journeyworlds/padlock"
        startingAnimation: "idle"
        opacity: button.owned && !burst.running ? 0 : 1
        x: button.width - width * 0.62
        y: -height * 0.34
        width: 34
        height: 36
    }
    SkinableImage {
        id: shine
        visible: button.owned && !burst.running
        address: "journeyworlds/plus/spark"
        x: button.width - 26
        y: -10
        width: 34
        height: 34

        SequentialAnimation on opacity {
            running: shine.visible
            loops: Animation.Infinite
            OpacityAnimator { from: 0; to: 1; duration: 500 }
            OpacityAnimator { from: 1; to: 0; duration: 700 }
            PauseAnimation { duration: 1800 }
        }
    }
    SequentialAnimation {
        id: burst
        PauseAnimation { duration: 700 }
        ParallelAnimation {
            NumberAnimation { target: padlock; property: "scale"; from: 1; to: 1.9; duration: 350; easing.type: Easing.OutQuad }
            NumberAnimation { target: padlock; property: "opacity"; from: 1; to: 0; duration: 350 }
        }
        PropertyAction { target: padlock; property: "scale"; value: 1 }
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Suitcases
import Casino.Ui

/// The cellar beside the game: suitcases land under a swinging lamp, and with the last one the door opens.
GameTeaserPanel {
    id: panel

    /// From -1 to 1: where the lamp is. The shadows swing against it.
    property real swing: 0
    /// As many as are shown.
    property int landed: -1
    /// The door waits until the last suitcase has come down.
    property bool lastFalls: false
    readonly property bool collecting: RichSpoils.data.running || lastFalls
    readonly property int amount: RichSpoils.data.amount
    readonly property bool known: RichSpoils.data.max > 0

    function follow() {
        const newest = landed >= 0 && amount > landed ? cases.itemAt(Math.min(amount, cases.count) - 1) as CellarCase : null;
        if (newest) {
            lastFalls = !RichSpoils.data.running;
            newest.fall();
            RichSpoils.tellOfSuitcase();
        }
        landed = amount;
    }

    width: 400
    help: "richspoils/scenes/infoscene"
    backdrop: "richspoils/cellar"
    onOpened: landed = amount
    onClosed: {
        landed = -1;
        lastFalls = false;
    }
    onAmountChanged: if (visible) follow()

    Lettering {
        width: Math.min(implicitWidth, panel.width - panel.buttonsWidth - 30)
        size: 34
        text: Theme.buttonText(Tr.text("richspoils.title"))
    }
    SkinableImage { visible: panel.collecting; x: 94; y: 160; address: "richspoils/door closed" }
    TapPlate {
        id: door
        look: ""
        visible: !panel.collecting
        onVisibleChanged: if (visible) opening.restart()
        x: -6
        y: 118
        width: 380
        height: 420
        onTapped: if (!RichSpoils.opening.busy) RichSpoils.openGameScene()

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("richspoils.enter")
        Accessible.onPressAction: door.click()

        Glow {
            id: gold
            anchors.centerIn: parent
            width: 560
            height: 560
            color: AssetManager.color("richspoils/palette/offer")
            opacity: 0
        }
        SkinableImage { id: light; address: "richspoils/door open" }
        ParallelAnimation {
            id: opening
            OpacityAnimator { target: light; from: 0; to: 1; duration: 420 }
            NumberAnimation { target: gold; property: "opacity"; from: 1; to: 0; duration: 1100; easing.type: Easing.InQuad }
        }
    }
    Timer { id: pause; interval: 500; onTriggered: panel.lastFalls = false }
    SkinableImage {
        x: 94
        y: 52
        address: "richspoils/small lamp"
        transformOrigin: Item.Top
        rotation: 9 * panel.swing
    }
    SequentialAnimation {
        running: panel.visible && attention.paid
        loops: Animation.Infinite
        NumberAnimation { target: panel; property: "swing"; to: 1; duration: 1500; easing.type: Easing.InOutSine }
        NumberAnimation { target: panel; property: "swing"; to: -1; duration: 1500; easing.type: Easing.InOutSine }
    }
    Repeater {
        id: cases
        model: RichSpoils.data.max

        CellarCase {
            readonly property int perRow: Math.ceil(cases.count / 2)
            readonly property real pitch: 350 / Math.max(1, perRow)

            size: Math.min(1, pitch / 70)
            place: Qt.point(184 + (index % perRow - (perRow - 1) / 2) * pitch, index < perRow ? 440 : 520)
            visible: panel.collecting && index < panel.amount
            swing: panel.swing
            onLanded: {
                jukebox.playAsOneShot("thud");
                if (panel.lastFalls)
                    pause.restart();
            }
        }
    }
    Column {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        spacing: Theme.space.tile

        Row {
            visible: panel.collecting && panel.known
            width: parent.width
            spacing: Theme.space.tile

            ProgressBar { id: bar; y: 8; width: parent.width - 102; height: 22; progress: RichSpoils.data.progress }
            Amount {
                width: 90
                height: 38
                text: `${panel.amount}/${RichSpoils.data.max}`
                color: AssetManager.color("richspoils/palette/value")
                horizontalAlignment: Text.AlignRight
                verticalAlignment: Text.AlignVCenter
            }
        }
        Row {
            visible: panel.collecting && panel.known
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.space.tile

            Tick { visible: RichSpoils.data.progress >= 1 }
            Label {
                width: Math.min(implicitWidth, panel.width - 90)
                text: Tr.text("richspoils.collect_all", {amount: RichSpoils.data.max})
                color: AssetManager.color("richspoils/palette/light")
                horizontalAlignment: Text.AlignHCenter
            }
        }
        Label {
            visible: !panel.collecting
            width: parent.width
            text: Tr.text("richspoils.ready")
            color: AssetManager.color("richspoils/palette/light")
            horizontalAlignment: Text.AlignHCenter
        }
        DefaultButton {
            visible: !panel.known
            width: parent.width
            text: Tr.text("div.try_again")
            follows: RichSpoils.renewing
            onClicked: RichSpoils.renew()
        }
        DefaultButton {
            visible: !panel.collecting
            width: parent.width
            height: Theme.measure.big
            kind: DefaultButton.Primary
            text: Tr.text("richspoils.go_in")
            follows: RichSpoils.opening
            onClicked: RichSpoils.openGameScene()
        }
    }
    Jukebox {
        id: jukebox
        associatedFeature: RichSpoils.name
        Track { name: "thud"; address: "richspoils/sounds/case_drop1" }
    }
    Attention { id: attention }
}

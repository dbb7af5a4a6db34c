pragma ComponentBehavior: Bound

import QtQuick
import Casino.Racing
import Casino.SlotRace
import Casino.Ui

/// The ladder: a road that winds up to the horizon, with a reward at every bend. It fills the screen, and vanishes in
/// the haze below the head.
FeatureScene {
    id: scene

    readonly property bool beginning: SlotRace.reached < 0
    readonly property color night: AssetManager.color(SlotRace.world + "/palette/night")
    /// Below a skin's bar the horizon is lower, so that the gate is seen.
    readonly property real lower: barred ? 24 : 0

    title: Tr.text("slotrace.ladder")
    backdrop: SlotRace.world + "/ladder"
    floats: true
    header: Plate {
        look: "pill"
        y: 12
        width: 156
        height: 52

        SkinableImage { x: 4; y: -2; width: 56; height: 56; address: SlotRace.world + "/flag" }
        Amount {
            x: 60
            width: 84
            height: 52
            text: SlotRace.flagsText
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
    }
    Component.onCompleted: SlotRace.loadLadder()

    SkinableImage {
        anchors.horizontalCenter: parent.horizontalCenter
        y: scene.lower - parent.y
        z: view.phase === Loading.Ready ? 1 : 0
        address: SlotRace.world + "/ladder horizon"
    }
    LoadingView {
        id: view
        anchors.fill: parent
        loading: SlotRace.loading
        overArt: true

        ListView {
            id: road

            x: -view.parent.x
            y: -view.parent.y
            width: scene.width
            height: scene.height
            boundsBehavior: Flickable.StopAtBounds
            topMargin: 176 + scene.lower
            bottomMargin: Math.max(0, height - topMargin - contentHeight)
            model: RecordModel { records: SlotRace.ladder; key: "level" }
            // From the step that the player stands on, in the middle of what lies below the horizon.
            Component.onCompleted: {
                if (scene.beginning) {
                    positionViewAtEnd();
                    return;
                }
                positionViewAtIndex(SlotRace.reached, ListView.Center);
                contentY = Math.max(contentY - 40, originY + 150 * (SlotRace.reached + 1) - height); // all of it is seen
                returnToBounds();
            }

            delegate: Item {
                id: step

                required property raceLevel record
                required property int index
                readonly property bool toLeft: index % 2 === 0
                /// The player's car waits at the last bend that it has reached.
                readonly property bool here: index === (scene.beginning ? road.count - 1 : SlotRace.reached)
                /// Of what stands beside the road.
                readonly property real side: Math.min(400, width / 2 - 158)

                width: road.width
                height: 150
                z: here ? 1 : 0 // its light lies on the bends around it

                LadderBend { toLeft: step.toLeft }
                Glow { visible: step.here; anchors.centerIn: parent; width: 320; height: 240; color: Theme.color.glowValue; opacity: 0.75 }
                SkinableImage {
                    visible: step.here
                    anchors.centerIn: parent
                    width: 176
                    height: 106
                    rotation: step.toLeft ? -140 : -40
                    address: SlotRace.world + "/car own"
                }
                Plate {
                    id: card

                    readonly property bool due: step.record.collectable

                    look: due ? "best" : "card"
                    x: parent.width / 2 + (step.toLeft ? -width - 134 : 134)
                    y: 8
                    width: step.side
                    height: 134

                    LevelReward { look: "field"; x: 12; y: 12; width: 136; height: 110; level: step.record }
                    Row {
                        x: 148 + (card.width - 148 - width) / 2
                        y: card.due ? 6 : 36
                        height: 62
                        spacing: 10

                        SkinableImage { width: 62; height: 62; address: SlotRace.world + "/flag" }
                        Amount {
                            width: Math.min(implicitWidth, card.width - 148 - 92)
                            height: 62
                            text: step.record.flagsText
                            font.pixelSize: Theme.size.big
                            verticalAlignment: Text.AlignVCenter
                        }
                    }
                    DefaultButton {
                        visible: card.due
                        x: 162
                        y: 70
                        width: card.width - x - 14
                        height: 52
                        kind: DefaultButton.Primary
                        text: Tr.text("slotrace.collect")
                        follows: SlotRace.booking
                        onClicked: SlotRace.book(step.record.level)
                    }
                    Tick {
                        visible: step.record.reached && !card.due
                        x: step.toLeft ? -12 : card.width - 28
                        y: -10
                        width: 40
                        height: 40
                    }
                }
                Plate {
                    visible: scene.beginning && step.here
                    look: "tip"
                    x: parent.width / 2 + (step.toLeft ? 134 : -width - 134)
                    y: (parent.height - height) / 2 + 9
                    width: step.side
                    height: Math.max(104, hint.height + 36)

                    Plate {
                        look: "tip tail"
                        z: -1
                        x: step.toLeft ? -12 : parent.width - 14
                        y: (parent.height - height) / 2
                        width: 26
                        height: 26
                        rotation: 45
                    }
                    SkinableImage {
                        x: 18
                        anchors.verticalCenter: parent.verticalCenter
                        width: 68
                        height: 68
                        address: SlotRace.world + "/flag"
                    }
                    Label {
                        id: hint
                        x: 96
                        anchors.verticalCenter: parent.verticalCenter
                        width: parent.width - x - 18
                        text: Tr.text("slotrace.no_flags")
                        font.pixelSize: Theme.size.tile
                        horizontalAlignment: Text.AlignHCenter
                    }
                }
            }
        }
        // The road comes down out of the haze, and a short ladder's goes on to the edge.
        Item {
            parent: road.contentItem
            y: road.originY
            width: road.width

            Repeater {
                model: 1 + Math.ceil(road.bottomMargin / 150)

                LadderBend {
                    required property int index
                    y: index === 0 ? -150 : road.contentHeight + 150 * (index - 1)
                    toLeft: index > 0 && (road.count + index) % 2 === 1
                }
            }
        }
        Rectangle {
            visible: !road.atYEnd
            x: road.x
            y: road.y + road.height - height
            width: road.width
            height: 90
            gradient: Gradient {
                GradientStop { position: 0; color: Qt.alpha(scene.night, 0) }
                GradientStop { position: 1; color: Qt.alpha(scene.night, 0.7) }
            }
        }
    }
}

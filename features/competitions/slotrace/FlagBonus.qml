pragma ComponentBehavior: Bound

import QtQuick
import Casino.Racing
import Casino.SlotRace
import Casino.Ui

/// The ladder: a road that winds upwards, with a reward at every bend.
FeatureScene {
    id: scene

    title: Tr.text("slotrace.ladder")
    backdrop: SlotRace.world + "/ladder"
    header: Plate {
        look: "pill"
        y: 12
        width: 170
        height: 52

        SkinableImage { x: 6; y: 2; width: 48; height: 48; address: SlotRace.world + "/flag" }
        Amount {
            x: 58
            width: 100
            height: 52
            text: SlotRace.flagsText
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
    }
    Component.onCompleted: SlotRace.loadLadder()

    LoadingView {
        anchors.fill: parent
        loading: SlotRace.loading
        overArt: true

        ListView {
            id: road

            anchors.fill: parent
            clip: true
            model: RecordModel { records: SlotRace.ladder; key: "level" }
            // From the lowest step that is still ahead.
            Component.onCompleted: positionViewAtIndex(Math.max(0, (SlotRace.reached < 0 ? count : SlotRace.reached) - 1), ListView.Center)

            delegate: Item {
                id: step

                required property raceLevel record
                required property int index
                readonly property bool toLeft: index % 2 === 0
                /// Of what stands beside the road.
                readonly property real side: Math.min(360, width / 2 - 134)

                width: road.width
                height: 150

                SkinableImage {
                    anchors.horizontalCenter: parent.horizontalCenter
                    address: `${SlotRace.world}/bend ${step.toLeft ? "left" : "right"}`
                }
                // The player's car waits at the last bend that it has reached.
                SkinableImage {
                    visible: step.index === (SlotRace.reached < 0 ? road.count - 1 : SlotRace.reached)
                    anchors.centerIn: parent
                    width: 190
                    height: 114
                    rotation: step.toLeft ? -140 : -40
                    address: SlotRace.world + "/car own"
                }
                Plate {
                    id: card

                    readonly property bool due: step.record.collectable

                    look: step.record.reached ? "best" : "card"
                    x: parent.width / 2 + (step.toLeft ? -width - 130 : 130)
                    y: 6
                    width: step.side
                    height: 138

                    LevelReward { x: 12; y: 11; width: 140; height: 116; level: step.record }
                    SkinableImage { x: 168; y: card.due ? 6 : 35; width: 68; height: 68; address: SlotRace.world + "/flag" }
                    Amount {
                        x: 244
                        width: card.width - x - 10
                        height: card.due ? 80 : 138
                        text: step.record.flagsText
                        font.pixelSize: Theme.size.big
                        verticalAlignment: Text.AlignVCenter
                    }
                    DefaultButton {
                        visible: card.due
                        x: 164
                        y: 78
                        width: card.width - x - 12
                        height: 50
                        kind: DefaultButton.Primary
                        text: Tr.text("slotrace.collect")
                        follows: SlotRace.booking
                        onClicked: SlotRace.book(step.record.level)
                    }
                    Tick { visible: step.record.reached && !card.due; x: card.width - 26; y: -8 }
                }
                Plate {
                    visible: SlotRace.reached < 0 && step.index === road.count - 1
                    look: "tip"
                    x: parent.width / 2 + (step.toLeft ? 130 : -width - 130)
                    y: (parent.height - height) / 2
                    width: step.side
                    height: hint.height + 36

                    Label {
                        id: hint
                        x: step.toLeft ? 44 : 18
                        y: 18
                        width: parent.width - 62
                        text: Tr.text("slotrace.no_flags")
                        font.pixelSize: Theme.size.tile
                        horizontalAlignment: Text.AlignHCenter
                    }
                    Glyph {
                        name: step.toLeft ? "back" : "next"
                        color: hint.color
                        x: step.toLeft ? 14 : parent.width - width - 14
                        anchors.verticalCenter: parent.verticalCenter
                    }
                }
            }
        }
    }
}

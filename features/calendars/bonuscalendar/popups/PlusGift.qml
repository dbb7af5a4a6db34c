pragma ComponentBehavior: Bound

import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// The plus gift of a door, with all that it holds.
Item {
    id: gift

    required property bonusDoor door
    readonly property var contents: door.hasPlus ? RewardHelper.of(door.plusContents) : []

    width: 190
    height: 178
    visible: door.hasPlus

    RewardTile { visible: gift.contents.length === 1; anchors.fill: parent; reward: gift.contents[0] }
    Plate {
        visible: gift.contents.length > 1
        anchors.fill: parent
        look: "card"

        Column {
            id: list

            readonly property real lineHeight: Math.min(48, 140 / gift.contents.length)

            x: 10
            y: 14 + (parent.height - 14 - height) / 2
            width: parent.width - 2 * x

            Repeater {
                model: gift.contents

                Item {
                    id: line

                    required property var modelData
                    readonly property var told: LocalizationManager.locale ? RewardHelper.retold(modelData) : modelData

                    width: list.width
                    height: list.lineHeight

                    RewardPicture { y: 2; width: height; height: parent.height - 4; reward: line.modelData }
                    Label {
                        x: parent.height + 4
                        width: parent.width - x
                        height: parent.height
                        // Its picture says what has a unit.
                        text: /\d\s*[^\d\s.,]/.test(line.told.amountPlain) ? line.told.amountPlain : line.told.plainPhrase
                        font.pixelSize: Theme.size.small
                        wrapMode: Text.NoWrap
                        elide: Text.ElideRight // its picture tells the rest
                        verticalAlignment: Text.AlignVCenter
                    }
                }
            }
        }
    }
    Badge { x: 10; y: -8; kind: Badge.Best; text: Tr.text("dbc_default.plus") }
}

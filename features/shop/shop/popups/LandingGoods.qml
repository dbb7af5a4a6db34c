pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Goods that land one after the other, each with a higher note. Many stand in two rows.
Grid {
    id: goods

    /// Ready to be shown.
    property var rewards: []
    property size room
    property int step: 200
    readonly property int lines: rewards.length > 6 ? 2 : 1
    readonly property real tileHeight: Math.min(220, (room.height - spacing * (lines - 1)) / lines)
    readonly property real tileWidth: Math.min(196, (room.width - spacing * (columns - 1)) / columns)

    columns: Math.max(1, Math.ceil(rewards.length / lines))
    spacing: Theme.space.tile

    Repeater {
        model: goods.rewards

        RewardTile {
            id: tile

            required property var modelData
            required property int index

            width: goods.tileWidth
            height: goods.tileHeight
            reward: modelData
            amount: modelData.key === "chips" ? modelData.amountText : modelData.amountOnCard
            opacity: 0

            SequentialAnimation {
                running: true

                PauseAnimation { duration: goods.step * tile.index }
                ScriptAction { script: Sounds.playOneShot("shop/land", AudioChannels.SFX, 1, Math.pow(2, Math.min(tile.index, 9) / 6)) }
                ParallelAnimation {
                    NumberAnimation { target: tile; property: "opacity"; to: 1; duration: Theme.motion.release }
                    NumberAnimation {
                        target: tile
                        property: "scale"
                        from: 1.6
                        to: 1
                        duration: Theme.motion.popupIn
                        easing.type: Easing.OutBack
                    }
                }
            }
        }
    }
}

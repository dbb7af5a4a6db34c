pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// All rewards of a thing as tiles in a given frame: more than fit side by side stand in two rows.
Item {
    id: frame

    property var rewards: []
    /// So many fit in one row.
    property int most: 3
    property real widest: 148
    property real spacing: Theme.space.row
    property alias delegate: repeater.delegate
    readonly property int columns: rewards.length > most ? Math.ceil(rewards.length / 2) : Math.max(1, rewards.length)
    readonly property real tileWidth: Math.min(widest, (width - spacing * (columns - 1)) / columns)
    readonly property real tileHeight: rewards.length > most ? (height - spacing) / 2 : height

    Grid {
        anchors.horizontalCenter: parent.horizontalCenter
        columns: frame.columns
        spacing: frame.spacing

        Repeater {
            id: repeater
            model: frame.rewards
            delegate: RewardTile {
                required property var modelData

                width: frame.tileWidth
                height: frame.tileHeight
                reward: modelData
            }
        }
    }
}

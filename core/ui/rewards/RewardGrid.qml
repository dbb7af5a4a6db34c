pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// All rewards of a thing as tiles in a given frame: more than fit side by side stand in two rows, or in more.
Item {
    id: frame

    property var rewards: []
    /// So many fit in one row.
    property int most: 3
    property real widest: 148
    property real spacing: Theme.space.row
    property alias delegate: repeater.delegate
    property int rows: rewards.length > most ? 2 : 1
    readonly property int columns: Math.max(1, Math.ceil(rewards.length / rows))
    readonly property real tileWidth: Math.min(widest, (width - spacing * (columns - 1)) / columns)
    readonly property real tileHeight: (height - spacing * (rows - 1)) / rows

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

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// A card for each reward of a list, to stand in a Row or a Flow.
Repeater {
    id: spawner

    property bool longAmount: false
    /// The index of the one with the golden rim.
    property int best: -1

    RewardItem {
        required property var modelData
        required property int index

        reward: modelData
        longAmount: spawner.longAmount
        best: index === spawner.best
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// A card for each reward of a list, to stand in a Row or a Flow.
Repeater {
    id: spawner

    /// As the backend sent them.
    property var rewards
    property bool longAmount: false
    /// The index of the one with the golden rim.
    property int best: -1

    /// Each flies from its card to where it is kept.
    function sendHome() {
        for (let i = 0; i < count; ++i)
            RewardFlights.send([model[i]], itemAt(i));
    }

    model: rewards ? RewardHelper.of(rewards) : []

    RewardItem {
        required property var modelData
        required property int index

        // In a row they stand on one line.
        y: parent ? parent.height - height : 0
        reward: modelData
        longAmount: spawner.longAmount
        best: index === spawner.best
    }
}

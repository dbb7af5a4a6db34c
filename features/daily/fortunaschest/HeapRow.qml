pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Some of the prizes side by side.
Row {
    id: line

    property var prizes: []

    /// Each flies from its card to where it is kept.
    function sendHome() {
        for (let i = 0; i < cards.count; ++i)
            RewardFlights.send([prizes[i]], cards.itemAt(i));
    }

    Repeater {
        id: cards
        model: line.prizes

        RewardItem {
            required property var modelData

            reward: modelData
        }
    }
}

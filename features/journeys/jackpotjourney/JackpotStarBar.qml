pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// So many of five stars.
Row {
    id: bar

    property int rating: 0

    spacing: 2
    Repeater {
        model: 5

        SkinableImage {
            required property int index
            address: "jackpotjourney/common/star_1"
            width: 28
            height: 28
            opacity: index < Math.max(0, Math.min(5, bar.rating)) ? 1 : 0.3
        }
    }
}

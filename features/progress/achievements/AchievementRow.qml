pragma ComponentBehavior: Bound

import QtQuick
import Casino.Achievements
import Casino.Ui

/// Achievements side by side along the wall of the hall, a column between one and the next.
ListView {
    id: row

    property var achievements: []

    height: 446
    orientation: ListView.Horizontal
    boundsBehavior: Flickable.StopAtBounds
    reuseItems: true
    model: RecordModel { records: row.achievements; key: "id" }
    footer: Item {
        width: 64
        height: row.height

        SkinableImage { address: "achievements/column" }
    }
    delegate: Item {
        id: niche

        required property achievement record

        width: 230
        height: row.height

        AchievementCard { x: 33; y: 56; record: niche.record }
        SkinableImage { address: "achievements/column" }
    }
}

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
    model: RecordModel { records: row.achievements; key: "id" }
    rightMargin: 64
    delegate: Item {
        id: niche

        required property achievement record
        required property int index

        width: 230
        height: row.height

        AchievementCard { x: 33; y: 56; record: niche.record }
        SkinableImage { visible: niche.index === 0; address: "achievements/column" }
        SkinableImage { x: 230; address: "achievements/column" }
    }
}

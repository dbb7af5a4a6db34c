pragma ComponentBehavior: Bound

import QtQuick
import Casino.Achievements
import Casino.Ui

/// Achievements side by side along the wall of the hall, a column between one and the next. The wall goes on behind
/// the last one.
ListView {
    id: row

    property var achievements: []
    readonly property real rest: Math.max(0, width - 230 * count)

    height: 446
    orientation: ListView.Horizontal
    boundsBehavior: Flickable.StopAtBounds
    model: RecordModel { records: row.achievements; key: "id" }
    rightMargin: rest > 0 ? 0 : 64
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

    Repeater {
        model: Math.ceil(row.rest / 230)

        Item {
            required property int index

            x: 230 * (row.count + index)

            SkinableImage { x: 33; y: 56; opacity: 0.7; address: "achievements/niche bare" }
            SkinableImage { x: 230; address: "achievements/column" }
        }
    }
}

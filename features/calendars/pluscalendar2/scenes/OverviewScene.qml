pragma ComponentBehavior: Bound

import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The whole season as a table: a column a day, a row a tier.
SeasonScreen {
    id: scene

    heading: Tr.text("pluscalendar2.overview")
    airs: false
    middle: OverloadBar {
        visible: scene.calendar.hasChest
        width: Math.min(340, parent.width)
        anchors.horizontalCenter: parent.horizontalCenter
        calendar: scene.calendar
    }
    Component.onCompleted: {
        list.positionViewAtIndex(days.rowOf(calendar.current), ListView.Center);
        list.positionViewAtIndex(list.indexAt(list.contentX + 76, 100), ListView.Beginning); // with a whole column beside the menu
    }

    Rectangle {
        id: veil

        readonly property color shade: Theme.measure.worldBar ? scene.colors[scene.theme + "Veil"] : Theme.color.cover // by day it is warm

        x: -parent.x
        y: -92
        width: scene.width
        height: scene.height
        opacity: Theme.measure.worldBar ? 0.45 : 0.7
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(veil.shade, 0) }
            GradientStop { position: 0.25; color: veil.shade }
            GradientStop { position: 0.8; color: veil.shade }
            GradientStop { position: 1; color: Qt.alpha(veil.shade, 0) }
        }
    }
    TierMenu { id: menu; y: 62; calendar: scene.calendar }
    ListView {
        id: list
        x: menu.width + Theme.space.tile
        y: 62
        width: scene.width - parent.x - x
        height: 500
        orientation: ListView.Horizontal
        spacing: Theme.space.row
        clip: true
        snapMode: ListView.SnapToItem
        cacheBuffer: 500
        model: RecordModel { id: days; records: scene.calendar.columns; key: "key" }
        delegate: Item {
            id: place

            required property seasonDay record

            width: record.kind === SeasonKind.Day ? 152 : record.kind === SeasonKind.End ? 300 : 240
            height: 500

            Repeater {
                model: place.record.kind === SeasonKind.Day ? 1 : 0

                OverviewColumn { day: place.record; calendar: scene.calendar }
            }
            Repeater {
                model: place.record.kind === SeasonKind.End ? 1 : 0

                OverviewEnd { day: place.record; calendar: scene.calendar }
            }
            Repeater {
                model: place.record.kind === SeasonKind.Chest ? 1 : 0

                EdgeTile { x: 14; y: 24; day: place.record; calendar: scene.calendar }
            }
        }
    }
}

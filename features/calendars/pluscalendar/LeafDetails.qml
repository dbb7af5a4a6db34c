pragma ComponentBehavior: Bound

import QtQuick
import Casino.PlusCalendar
import Casino.Ui

/// All rewards of a day.
Panel {
    id: details

    property goalLeaf day

    signal closed

    component Side: Column {
        id: side

        property string title
        property var rewards: []

        width: parent.width
        spacing: Theme.space.row

        Headline { text: side.title; width: parent.width }
        Flow {
            width: parent.width
            spacing: Theme.space.row

            Repeater {
                model: RewardHelper.of(side.rewards)

                RewardTile {
                    required property var modelData

                    width: 104
                    height: 130
                    reward: modelData
                }
            }
        }
    }

    TapArea {}
    Headline {
        x: 16
        y: 18
        width: parent.width - 90
        text: Tr.text(PlusCalendar.key("day"), {number: details.day.number})
        font.pixelSize: Theme.size.amount
    }
    Flickable {
        x: 16
        y: 74
        width: parent.width - 32
        height: parent.height - y - 16
        contentHeight: sides.height
        clip: true

        Column {
            id: sides
            width: parent.width
            spacing: Theme.space.card

            Side { title: Tr.text(PlusCalendar.key("pass")); rewards: details.day.plus }
            Side { title: Tr.text(PlusCalendar.key("free")); rewards: details.day.free }
        }
    }
    CloseButton { x: parent.width - width - 12; y: 12; width: Theme.measure.small; height: width; onClicked: details.closed() }
}

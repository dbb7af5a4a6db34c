pragma ComponentBehavior: Bound

import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// A wheel of dates: the one in the middle is chosen, the others shrink to the sides.
ListView {
    id: wheel

    orientation: ListView.Horizontal
    height: 84
    model: RecordModel { records: BonusRaffle.draws; key: "slug" }
    preferredHighlightBegin: (width - 132) / 2
    preferredHighlightEnd: (width + 132) / 2
    highlightRangeMode: ListView.StrictlyEnforceRange
    highlightMoveDuration: 500
    highlightMoveVelocity: -1
    snapMode: ListView.SnapToItem
    onCurrentIndexChanged: BonusRaffle.select(currentIndex)
    Component.onCompleted: {
        currentIndex = BonusRaffle.next;
        positionViewAtIndex(currentIndex, ListView.Center);
        BonusRaffle.select(currentIndex);
    }
    delegate: TapPlate {
        id: day

        required property bonusDraw record
        required property int index
        readonly property real near: 1 - Math.abs(x + width / 2 - wheel.contentX - wheel.width / 2) / (wheel.width / 2)

        look: ListView.isCurrentItem ? "pill value" : "pill plain"
        width: 132
        height: 76
        scale: Math.max(0.5, Math.min(1, near + 0.5)) * 0.94
        opacity: Math.max(0, Math.min(1, 3 * near)) // all but what is about to leave can be read
        animate: false
        onTapped: wheel.currentIndex = index

        Accessible.role: Accessible.RadioButton
        Accessible.name: record.day + " " + Tr.text(record.monthKey)
        Accessible.onPressAction: day.click()

        Headline {
            y: 8
            width: parent.width
            text: day.record.day
            font.pixelSize: Theme.size.amount
            horizontalAlignment: Text.AlignHCenter
        }
        Label {
            y: 46
            width: parent.width
            text: Tr.text(day.record.monthKey)
            font.pixelSize: Theme.size.text
            horizontalAlignment: Text.AlignHCenter
        }
    }
}

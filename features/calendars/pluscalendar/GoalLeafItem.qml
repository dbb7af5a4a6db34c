pragma ComponentBehavior: Bound

import QtQuick
import Casino.PlusCalendar
import Casino.Ui

/// A leaf of the calendar: free on the left, the pass on the right. Today's has its goal and its time.
Item {
    id: view

    property goalLeaf day
    readonly property bool isToday: day.form === GoalForm.Today
    readonly property bool isGift: day.form === GoalForm.Gift
    readonly property bool hasButton: day.collects || day.jokerPrice > 0 && !isToday
    readonly property color ink: AssetManager.color("pluscalendar/palette/ink")

    signal told

    width: 364
    height: isToday ? 168 : isGift ? 168 : hasButton ? 168 : 112

    Accessible.role: Accessible.Grouping
    Accessible.name: Tr.text(PlusCalendar.key("day"), {number: day.number})

    SkinableImage {
        x: -8
        y: -8
        width: 380
        height: view.height + 20
        address: `pluscalendar${PlusCalendar.theme}/`
            + (view.isGift ? "gift" : view.isToday ? "leaf today" : view.hasButton ? "leaf tall" : "leaf")
    }
    Caption {
        visible: !view.isGift
        y: 16
        width: 64
        height: 44
        text: view.day.number
        size: 34
        color: AssetManager.color("pluscalendar/palette/" + (view.isToday ? "todayNumber" : "number"))
    }
    IconButton {
        visible: !view.isGift
        x: 14
        y: 66
        width: 36
        height: 36
        touch: 52
        glyph: "info"
        name: Tr.text(PlusCalendar.key("info"), {number: view.day.number})
        onClicked: view.told()
    }
    GoalRewards { visible: !view.isGift; x: 70; y: 10; rewards: view.day.free; taken: view.day.freeTaken }
    GoalRewards { visible: !view.isGift; x: 220; y: 10; rewards: view.day.plus; taken: view.day.plusTaken; locked: view.day.plusLocked }

    Column {
        visible: view.isGift
        x: 168
        y: 14
        width: 186
        spacing: 4

        Headline { width: parent.width; text: Tr.text(PlusCalendar.key("gift")); color: Ink.value }
        Label {
            width: parent.width
            text: PlusCalendar.giftCount + " " + Tr.text(PlusCalendar.key("gift_days"))
            font.pixelSize: Theme.size.small
        }
        TimeLeft {
            visible: view.day.waits && gift.running
            text: Format.readable(gift.left, 2)

            Countdown { id: gift; until: PlusCalendar.lastGoalEnd }
        }
    }
    Tick { visible: view.isGift && view.day.freeTaken; x: 168; y: 96; width: 56; height: 56 }
    Item {
        visible: view.isToday && !view.day.collects
        x: 76
        y: 110
        width: 280

        ProgressBar {
            visible: view.day.progress < 1
            width: 170
            height: 28
            progress: view.day.progress
            kind: PlusCalendar.boosted ? ProgressBar.Chosen : ProgressBar.Value
        }
        Caption {
            x: 176
            width: 100
            height: 28
            text: view.day.progress < 1 ? Math.floor(view.day.progress * 100 + 0.001) + "%" : ""
            size: 24
            color: view.ink
        }
        Caption {
            y: 30
            width: Math.min(implicitWidth, 276)
            height: 22
            text: Tr.text(PlusCalendar.key("time_left"), {time: Format.clock(today.left)})
            family: Theme.font.text
            size: 16
            color: view.ink
        }
        SkinableImage { visible: PlusCalendar.boosted; x: -8; y: -8; width: 30; height: 30; address: "icons/bolt" }
        Countdown { id: today; until: view.day.end }
    }
    Repeater {
        model: view.hasButton ? 1 : 0

        DefaultButton {
            x: view.isGift ? 168 : 76
            y: view.isGift ? 104 : 108
            width: view.isGift ? 180 : 280
            height: 50
            kind: view.day.collects ? DefaultButton.Primary : DefaultButton.Secondary
            icon: view.day.collects ? "" : "icons/joker"
            text: view.day.collects ? Tr.text(PlusCalendar.key("collect")) : Tr.text(PlusCalendar.key("unlock")) + " " + view.day.jokerPrice
            name: view.isGift ? Tr.text(PlusCalendar.key("collect_gift"))
                : Tr.text(PlusCalendar.key(view.day.collects ? "collect_day" : "unlock_day"), {number: view.day.number})
            follows: PlusCalendar.acting
            onClicked: view.day.collects ? PlusCalendar.collectLeaf(view.day.number) : PlusCalendar.showUnlockRewardScene(view.day.number)
        }
    }
}

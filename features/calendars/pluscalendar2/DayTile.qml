pragma ComponentBehavior: Bound

import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// A day as a slab of stone: its three tiers one above the other, and below them how it stands.
Item {
    id: tile

    property seasonDay day
    required property SeasonCalendar calendar
    readonly property real slotHeight: day.hasPlus ? 96 : 147
    readonly property bool isRunning: day.tile === SeasonTile.Running

    /// The rewards fan out.
    property bool fansOut: false

    Component.onCompleted: if (fansOut) fan.start()

    width: 208
    height: 420

    Accessible.role: Accessible.Grouping
    Accessible.name: Tr.text("pluscalendar2.day", {number: day.number})

    SkinableImage {
        x: -14
        y: -12
        width: 236
        height: 470
        address: `pluscalendar2/${tile.calendar.theme}/tile` + (tile.day.running ? " today" : "")
    }
    Caption {
        y: 14
        width: parent.width
        height: 32
        text: Tr.text("pluscalendar2.day", {number: tile.day.number})
        size: 25
        color: AssetManager.color("pluscalendar2/palette/" + (tile.day.running ? "gold" : "light"))
    }
    SlotGift {
        id: ultimate
        x: 14
        y: 50
        width: 180
        height: tile.slotHeight
        tier: "ultimate"
        reward: tile.day.ultimate
        locked: tile.day.ultimateLocked
        sells: tile.calendar
        taken: tile.day.ultimateTaken
    }
    SlotGift {
        id: plus
        visible: tile.day.hasPlus
        x: 14
        y: 50 + tile.slotHeight + 5
        width: 180
        height: tile.slotHeight
        tier: "plus"
        reward: tile.day.plus
        locked: tile.day.plusLocked
        sells: tile.calendar
        taken: tile.day.plusTaken
    }
    SlotGift {
        id: free
        x: 14
        y: 50 + (tile.day.hasPlus ? 2 : 1) * (tile.slotHeight + 5)
        width: 180
        height: tile.slotHeight
        tier: "free"
        reward: tile.day.free
        taken: tile.day.freeTaken
    }

    Repeater {
        model: tile.day.collectable || (tile.day.tile === SeasonTile.Missed && tile.day.act === SeasonAct.Finish) ? 1 : 0

        SeasonButton {
            readonly property bool finishes: tile.day.act === SeasonAct.Finish

            x: 12
            y: 354
            width: 184
            height: 56
            kind: finishes ? DefaultButton.Secondary : DefaultButton.Primary
            icon: finishes ? "icons/joker" : ""
            text: finishes ? `${Tr.text("pluscalendar2.finish")}\u00a0${tile.day.jokerPrice}` : Tr.text("pluscalendar2.collect")
            name: Tr.text(finishes ? "pluscalendar2.finish_day" : "pluscalendar2.collect_day", {number: tile.day.number})
            follows: PlusCalendar2.acting
            onClicked: finishes ? PlusCalendar2.jokerFinish(tile.calendar.slug, tile.day.number)
                : PlusCalendar2.collectStage(tile.calendar.slug, tile.day.number)
        }
    }
    Repeater {
        model: tile.isRunning && tile.day.act !== SeasonAct.Collect ? 1 : 0

        Column {
            x: 14
            y: 352
            width: 180
            spacing: 4

            Item {
                visible: !tile.day.allTaken
                width: parent.width
                height: 28

                ProgressBar { width: 124; height: 28; moveSpeed: 0.5; progress: tile.day.progress }
                Caption {
                    x: 126
                    width: 54
                    height: 28
                    text: tile.day.percent
                    size: 21
                    color: AssetManager.color("pluscalendar2/palette/gold")
                }
            }
            Label {
                width: parent.width
                text: Tr.text("pluscalendar2.day_left", {hours: time.hours, minutes: time.minutes})
                font.pixelSize: Theme.size.small
                color: AssetManager.color("pluscalendar2/palette/light")
                maximumLineCount: 1
                horizontalAlignment: Text.AlignHCenter
            }
            NextDayItem { id: time }
        }
    }
    Label {
        visible: tile.day.tile === SeasonTile.Locked
        x: 12
        y: 354
        width: parent.width - 24
        height: 54
        text: tile.day.next ? next.start : Tr.text("pluscalendar2.locked")
        color: AssetManager.color("pluscalendar2/palette/light")
        font.pixelSize: Theme.size.small
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter

        NextDay { id: next }
    }
    SequentialAnimation {
        id: fan

        PropertyAction { targets: [ultimate, plus, free]; property: "scale"; value: 0 }
        PauseAnimation { duration: 500 }
        NumberAnimation { target: ultimate; property: "scale"; to: 1; duration: 500; easing.type: Easing.OutBack }
        NumberAnimation { target: free; property: "scale"; to: 1; duration: 250; easing.type: Easing.OutBack }
        NumberAnimation { target: plus; property: "scale"; to: 1; duration: 250; easing.type: Easing.OutBack }
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Boosters
import Casino.PlusCalendar2
import Casino.Ui

/// The season as a row of cards. The one in the middle is the largest.
SeasonScreen {
    id: scene

    readonly property boosterData booster: PlusCalendar2.booster

    function showToday() {
        const row = days.rowOf(calendar.current);
        list.currentIndex = row < 0 ? list.count - 1 : row;
    }

    /// Changes at midnight, and when a new season begins.
    readonly property string today: calendar.current

    isMain: true
    onTodayChanged: turn.restart()
    middle: SeasonBanner { width: Math.min(parent.width, 720); calendar: scene.calendar; anchors.horizontalCenter: parent.horizontalCenter }
    Component.onCompleted: {
        showToday();
        list.highlightMoveDuration = 500;
    }

    // The days come a moment later.
    Timer { id: turn; interval: 1; onTriggered: scene.showToday() }
    SeasonSounds { }
    ListView {
        id: list

        readonly property real pitch: 200

        x: -parent.x
        y: 6
        width: scene.width
        height: 552
        orientation: ListView.Horizontal
        model: RecordModel { id: days; records: scene.calendar.cards; key: "key" }
        preferredHighlightBegin: (width - pitch) / 2
        preferredHighlightEnd: (width + pitch) / 2
        highlightRangeMode: ListView.StrictlyEnforceRange
        highlightMoveDuration: 0
        highlightMoveVelocity: -1
        snapMode: ListView.SnapToItem
        cacheBuffer: 400
        displayMarginBeginning: 60
        displayMarginEnd: 60
        delegate: Item {
            id: place

            required property seasonDay record
            required property int index
            readonly property bool focused: ListView.isCurrentItem

            width: list.pitch
            height: list.height
            z: focused ? 1 : 0

            Item {
                x: (list.pitch - 232) / 2 + (place.focused ? 0 : place.index < list.currentIndex ? -28 : 28)
                y: 78

                Behavior on x { NumberAnimation { duration: 250; easing.type: Easing.OutQuad } }

                Repeater {
                    model: place.record.kind === SeasonKind.Day ? 1 : 0

                    DayCard { day: place.record; calendar: scene.calendar; focused: place.focused }
                }
                Repeater {
                    model: place.record.kind === SeasonKind.End ? 1 : 0

                    SeasonEndCard { day: place.record; calendar: scene.calendar; focused: place.focused }
                }
            }
        }
    }
    Row {
        y: parent.height - height
        spacing: Theme.space.tile

        SeasonDoor {
            visible: !scene.calendar.isCollecting && Boosters.active
            title: Tr.text("pluscalendar2.booster")
            line: scene.booster.spinCount > 0
                ? scene.booster.spinCount + " " + Tr.text("pluscalendar2.spins", {count: scene.booster.spinCount})
                : Tr.text("pluscalendar2.booster_line")
            good: scene.booster.spinCount > 0
            picture: "icons/bolt"
            onClicked: PlusCalendar2.show("boosterpopupscene", scene.calendar.slug)
        }
        SeasonDoor {
            visible: scene.calendar.hasChest
            title: Tr.text("pluscalendar2.chest")
            line: !scene.calendar.chestOpen ? Tr.text("pluscalendar2.chest_locked")
                : scene.calendar.chestFull ? Tr.text("pluscalendar2.chest_full")
                : Math.floor(scene.calendar.chestProgress * 100 + 0.001) + "%"
            good: scene.calendar.chestOpen
            onClicked: PlusCalendar2.show("overchargescene2", scene.calendar.slug)

            ChestPicture { width: 62; height: 58; calendar: scene.calendar }
        }
    }
    Row {
        x: parent.width - width
        y: parent.height - height
        spacing: Theme.space.tile

        SeasonDoor {
            width: 176
            title: Tr.text("pluscalendar2.offer")
            line: Tr.text("pluscalendar2.offer_line")
            picture: "icons/gift"
            onClicked: PlusCalendar2.triggerOffer(scene.calendar.slug)
        }
        UltimateButton { width: 216; height: 64; calendar: scene.calendar }
    }
}

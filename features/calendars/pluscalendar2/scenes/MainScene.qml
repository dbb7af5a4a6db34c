pragma ComponentBehavior: Bound

import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The season as slabs of stone in a row.
SeasonScreen {
    id: scene

    readonly property int todayRow: days.rowOf(calendar.current)
    readonly property real todayX: list.originX + todayRow * list.pitch
    readonly property bool todayInView: list.contentX <= todayX && list.contentX + list.width >= todayX + 208

    function scrollToToday() {
        way.from = list.contentX;
        way.to = Math.max(
            list.originX - list.leftMargin,
            Math.min(list.originX + list.contentWidth + list.rightMargin - list.width, todayX + 104 - list.width / 2)
        );
        way.restart();
    }

    /// Once, while it opens.
    property bool fansOut: !PlusCalendar2.isFirstVisit()

    /// Changes at midnight, and when a new season begins.
    readonly property string today: calendar.current

    isMain: true
    daysRoundedUp: true // as the season's bonus beside them tells them
    onTodayChanged: if (entered) turn.restart()
    onEnteredChanged: {
        if (!entered)
            return;
        fansOut = false;
        if (begins && calendar.exists)
            PlusCalendar2.show("helpscene2", calendar.slug);
    }
    middle: Row {
        id: head

        /// Both share the width that the title and the buttons leave.
        readonly property real cell: Math.min(
            280,
            (
                parent.width - (scene.calendar.hasSpecial && scene.calendar.hasChest ? spacing : 0)
            ) / (scene.calendar.hasSpecial && scene.calendar.hasChest ? 2 : 1)
        )

        anchors.horizontalCenter: parent.horizontalCenter
        spacing: Theme.space.tile

        BonusDoor { visible: scene.calendar.hasSpecial; width: head.cell; calendar: scene.calendar }
        OverloadBar { visible: scene.calendar.hasChest; width: head.cell; calendar: scene.calendar }
    }
    Component.onCompleted: {
        if (!calendar.exists)
            return;
        list.positionViewAtIndex(begins ? 1 : todayRow, ListView.Center);
    }

    // The days come a moment later.
    Timer { id: turn; interval: 1; onTriggered: scene.scrollToToday() }
    SeasonSounds { id: sounds; opens: true }
    Connections {
        target: ScenesManager

        function onSceneRemoved(address: string) {
            if (address === "pluscalendar2/scenes/helpscene2" && scene.begins) {
                scene.begins = false;
                firstWay.start();
            }
        }
    }
    property bool begins: PlusCalendar2.isFirstVisit()
    Timer { id: firstWay; interval: 500; onTriggered: scene.scrollToToday() }
    NumberAnimation { id: way; target: list; property: "contentX"; duration: 500; easing.type: Easing.InOutQuad }
    ListView {
        id: list

        readonly property real pitch: 224

        x: -parent.x
        y: 30
        width: scene.width
        height: 470
        orientation: ListView.Horizontal
        leftMargin: Theme.space.edge
        rightMargin: Theme.space.edge
        spacing: 16
        cacheBuffer: 500
        displayMarginBeginning: 40
        displayMarginEnd: 40
        model: RecordModel { id: days; records: scene.calendar.days; key: "key" }
        onDragStarted: way.stop()
        delegate: Item {
            id: place

            required property seasonDay record
            readonly property bool isDay: record.kind === SeasonKind.Day

            y: 14
            width: 208
            height: 420

            Repeater {
                model: place.isDay ? 1 : 0

                DayTile { day: place.record; calendar: scene.calendar; fansOut: scene.fansOut && place.record.running }
            }
            Repeater {
                model: place.isDay ? 0 : 1

                EdgeTile { day: place.record; calendar: scene.calendar }
            }
        }
    }
    Row {
        y: parent.height - height
        spacing: Theme.space.tile

        SeasonDoor {
            title: Tr.text("pluscalendar2.overview")
            line: Tr.text("pluscalendar2.overview_line")
            picture: "pluscalendar2/overview"
            onClicked: PlusCalendar2.show("overviewscene", scene.calendar.slug)
        }
        SeasonDoor {
            visible: scene.calendar.boosterPrice > 0
            title: Tr.text("pluscalendar2.booster")
            line: PlusCalendar2.boosted ? Tr.text("pluscalendar2.booster_runs") : Tr.text("pluscalendar2.booster_line")
            good: PlusCalendar2.boosted
            picture: "icons/bolt"
            onClicked: {
                PlusCalendar2.buyBoosters(scene.calendar.slug);
                appear.start();
            }

            Timer { id: appear; interval: 500; onTriggered: sounds.play("Booster Appear") }
        }
    }
    FinishAll { x: (parent.width - width) / 2; y: parent.height - 68; height: 64; calendar: scene.calendar }
    SeasonButton {
        x: parent.width - width + (scene.todayInView ? 260 : 0)
        y: parent.height - height
        width: 200
        height: 64
        text: Tr.text("pluscalendar2.today")
        onClicked: scene.scrollToToday()

        Behavior on x { NumberAnimation { duration: 250; easing.type: Easing.InOutQuad } }
    }
}

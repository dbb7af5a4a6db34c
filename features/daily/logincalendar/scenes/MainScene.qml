pragma ComponentBehavior: Bound

import QtQuick
import Casino.DailyCommon
import Casino.LoginCalendar
import Casino.Ui

/// The calendar: it drops in, scrolls to today, and goes by itself a while after the reward was collected.
FeatureScene {
    id: scene

    readonly property loginCalendar calendar: DailyLoginBonusV2.calendar()
    readonly property int today: calendar.today
    /// The card whose reward was asked for.
    property CalendarEntry chosen: null

    function entryAt(place: int): CalendarEntry {
        return entries.itemAt(place) as CalendarEntry;
    }
    function showTheDays() {
        const goal = entryAt(today >= 0 ? today : calendar.next >= 0 ? calendar.next : entries.count - 1);
        const end = Math.max(0, list.contentWidth - list.width);
        list.contentX = calendar.scrollTime > 0 ? end : 0;
        scroll.to = goal ? Math.max(0, Math.min(end, row.x + (goal.x + goal.width / 2) * row.scale - list.width / 2)) : 0;
        // A wave runs from the last card to the first, and is ahead of the scrolling.
        for (let i = 0; i < entries.count; ++i)
            entryAt(i).playEnterAnimation((entries.count - 1 - i) * Math.min(100, (400 + calendar.scrollTime / 2) / entries.count));
        if (calendar.scrollTime === 0)
            list.contentX = scroll.to;
        scrolling.start();
    }
    function celebrate(entry: CalendarEntry) {
        entry.taken = true;
        teaser.comeBack = true;
        note.text = DailyLoginBonusV2.headerText(); // the last gift ends the calendar
        fountain.points = [entry.picture.mapToItem(fountain, entry.picture.width / 2, 40)];
        fountain.play();
        jukebox.playTrack("gift");
        wallet.receive(entry.reward ? [entry.reward] : [], entry.picture);
        leaving.start();
    }

    title: Tr.text("daily-login-bonus-v2.title")
    backdrop: "daily/dawn"
    help: "dailyloginbonusv2/scenes/helplayer"
    until: today < 0 ? calendar.nextLogin : new Date(NaN)
    onEnded: DailyLoginBonusV2.turnThePage()
    onEnteredChanged: if (entered) drop.start()
    header: [
        SkyNote {
            id: note
            anchors.centerIn: parent
            scale: parent.width < 480 ? 0.75 : 1 // three lines would be higher than the head
            maximumWidth: parent.width / scale
            opacity: 1 - wallet.opacity
            text: DailyLoginBonusV2.headerText()
        },
        GiftWallet { id: wallet; anchors.centerIn: parent }
    ]
    Component.onCompleted: {
        if (!DailyLoginBonusV2.initialized) {
            console.error("DailyLoginBonusV2: DataResponse is null. -> Close Scene");
            closeScene();
        }
    }

    Connections {
        target: DailyLoginBonusV2.collecting

        function onSucceeded() {
            if (scene.chosen)
                scene.celebrate(scene.chosen);
        }
    }
    Jukebox {
        id: jukebox
        associatedFeature: DailyLoginBonusV2.name

        Track { name: "morning"; address: "dailyloginbonusv2/morning" }
        Track { name: "gift"; address: "daily/gift" }
    }

    Item {
        id: holder
        y: -800
        width: parent.width
        height: parent.height
        opacity: 0

        Flickable {
            id: list
            x: -holder.parent.x
            width: teaser.x + 6 - x
            height: parent.height
            contentWidth: row.x + row.width * row.scale + Theme.space.group
            flickableDirection: Flickable.HorizontalFlick
            clip: true
            onDragStarted: {
                scrolling.stop();
                homing.stop();
            }
            onMovementStarted: homesick.stop()
            onMovementEnded: homesick.restart()

            Row {
                id: row

                /// On a tablet a few whole days fill the room beside the window: today's, and two or three more.
                readonly property real few: 230 + spacing + Math.floor((teaser.x - 230 - spacing) / (150 + spacing)) * (150 + spacing)

                x: holder.parent.x
                y: 317 * (1 - scale) // the middle of the cards stays
                scale: scene.width < 1280 ? teaser.x / few : 1
                transformOrigin: Item.TopLeft
                spacing: Theme.space.tile

                Repeater {
                    id: entries
                    model: RecordModel { records: scene.calendar.days }

                    CalendarEntry {
                        id: entry

                        required property dailyReward record

                        y: today ? 112 : 180
                        day: record
                        onCollectBonusRequested: {
                            if (leaving.running || DailyLoginBonusV2.collecting.busy)
                                return;
                            scene.chosen = entry;
                            DailyLoginBonusV2.collect();
                        }
                    }
                }
            }
        }
        CalendarTeaser {
            id: teaser
            x: parent.width - width
            y: 58
            kind: scene.calendar.teaserName
            nextDay: entries.count > 0 && scene.calendar.next >= 0 ? scene.calendar.days[scene.calendar.next] : undefined
            comeBack: scene.today < 0
            grown: scene.calendar.grown
        }
    }
    ParticleFlight {
        id: intro
        anchors.fill: parent
        points: [Qt.point(width, 140), Qt.point(width * 0.6, -90), Qt.point(width * 0.3, 200), Qt.point(0, 40)]
        pictures: ["daily/sparkle"]
        spawnCount: 36
        spread: 50
        noise: 70
        interval: 25
        shortest: 900
        longest: 1400
        scales: [0.3, 2, 0]
    }
    ParticleFlight {
        id: fountain

        readonly property var reward: scene.today >= 0 ? RewardHelper.of(scene.calendar.days[scene.today].reward)[0] : undefined

        pictures: !reward || reward.key === "chips" ? ["daily/chip 0", "daily/chip 1", "daily/chip 2"] : [reward.image]
        anchors.fill: parent
        anchors.bottomMargin: -60
        mode: ParticleFlight.Fountain
        reach: Qt.size(820, 300)
        size: 56
        spawnCount: 44
        interval: 30
        shortest: 1100
        longest: 1600
    }

    ParallelAnimation {
        id: drop
        onStarted: scene.showTheDays()
        onFinished: {
            if (scene.today >= 0) {
                intro.play();
                jukebox.playTrack("morning");
            }
        }

        NumberAnimation { target: holder; property: "y"; to: 0; duration: 500; easing.type: Easing.OutElastic; easing.period: 0.7 }
        NumberAnimation { target: holder; property: "opacity"; to: 1; duration: 500 }
        NumberAnimation { target: holder; property: "scale"; from: 0.7; to: 1; duration: 250 }
    }
    SequentialAnimation {
        id: scrolling
        PauseAnimation { duration: 700 }
        NumberAnimation {
            id: scroll
            target: list
            property: "contentX"
            duration: scene.calendar.scrollTime
            easing.type: Easing.InOutQuad
        }
    }
    // The gift that waits comes back into view by itself.
    Timer {
        id: homesick
        interval: 3000
        onTriggered: if (scene.today >= 0 && !leaving.running) homing.start()
    }
    NumberAnimation { id: homing; target: list; property: "contentX"; to: scroll.to; duration: 700; easing.type: Easing.InOutQuad }
    Timer { id: leaving; interval: 6500; onTriggered: scene.finishVisit() }
}

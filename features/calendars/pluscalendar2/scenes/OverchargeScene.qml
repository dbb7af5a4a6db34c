import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The older screen of the chest: all three tiers of today, and the chest's own bar.
SeasonScreen {
    id: scene

    readonly property seasonDay today: calendar.today

    heading: Tr.text("pluscalendar2.chest")

    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 30
        width: Math.min(parent.width, 900)
        spacing: Theme.space.group

        Headline {
            width: parent.width
            text: scene.calendar.hasToday ? Tr.text("pluscalendar2.next_day", {hours: day.hours, minutes: day.minutes}) : Tr.text("pluscalendar2.season_over")
            horizontalAlignment: Text.AlignHCenter
            style: Text.Outline
            styleColor: AssetManager.color("pluscalendar2/palette/edge")
            color: AssetManager.color("pluscalendar2/palette/light")

            NextDay { id: day }
        }
        Row {
            visible: scene.calendar.hasToday
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.space.card

            SlotGift { width: 270; height: 156; tier: "free"; reward: scene.today.free }
            SlotGift { visible: scene.today.hasPlus; width: 270; height: 156; tier: "plus"; reward: scene.today.plus; locked: !scene.calendar.ownsPlus }
            SlotGift { width: 270; height: 156; tier: "ultimate"; reward: scene.today.ultimate; locked: !scene.calendar.ownsUltimate }
        }
        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 520
            height: 100

            OverloadBar { width: 520; height: 100; scale: collect.visible ? 0 : 1; calendar: scene.calendar }
            SeasonButton {
                id: collect
                visible: scene.calendar.olderChestCollectable
                anchors.centerIn: parent
                width: 340
                hero: true
                text: Tr.text("pluscalendar2.collect")
                name: Tr.text("pluscalendar2.collect_chest")
                follows: PlusCalendar2.acting
                onClicked: PlusCalendar2.collectChest(scene.calendar.slug)
            }
        }
        Plate {
            look: "card"
            anchors.horizontalCenter: parent.horizontalCenter
            width: 620
            height: 92

            Label {
                x: 24
                width: parent.width - x - (scene.calendar.ownsUltimate ? 100 : 250)
                anchors.verticalCenter: parent.verticalCenter
                text: Tr.text(scene.calendar.ownsUltimate ? "pluscalendar2.overcharge_desc2" : "pluscalendar2.overcharge_desc1")
            }
            Tick { visible: scene.calendar.ownsUltimate; x: parent.width - 80; y: 18; width: 56; height: 56 }
            SeasonButton {
                visible: !scene.calendar.ownsUltimate
                x: parent.width - width - 18
                y: 18
                width: 210
                kind: DefaultButton.Price
                text: Tr.text("pluscalendar2.ultimate")
                onClicked: PlusCalendar2.showPlusScene(scene.calendar.slug)
            }
        }
    }
}

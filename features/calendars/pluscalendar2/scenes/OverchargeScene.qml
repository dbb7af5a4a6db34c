import Casino.PlusCalendar2
import Casino.Ui
import QtQuick

/// The older screen of the chest: it pays all three tiers of today.
SeasonScreen {
    id: scene

    readonly property seasonDay today: calendar.today

    needed: 960
    heading: Tr.text("pluscalendar2.chest")

    ChestStage {
        id: stage
        anchors.fill: parent
        calendar: scene.calendar
        title: Tr.text(
            !calendar.hasToday ? "pluscalendar2.season_over"
                : !calendar.ownsUltimate ? "pluscalendar2.overcharge_subheader1"
                : collect.visible ? "pluscalendar2.overcharge_subheader3"
                : "pluscalendar2.overcharge_subheader2"
        )
        first: calendar.ownsUltimate ? "" : Tr.text("pluscalendar2.overcharge_desc1")
        second: Tr.text("pluscalendar2.overcharge_desc2")
        buttons: [
            SeasonButton {
                id: collect
                visible: scene.calendar.olderChestCollectable
                width: parent.width
                height: stage.buttonHeight
                hero: true
                text: Tr.text("pluscalendar2.collect")
                name: Tr.text("pluscalendar2.collect_chest")
                follows: PlusCalendar2.acting
                onClicked: PlusCalendar2.collectChest(scene.calendar.slug)
            },
            UltimateButton { width: parent.width; height: stage.buttonHeight; calendar: scene.calendar }
        ]

        SlotGift {
            visible: scene.calendar.hasToday
            width: stage.cellWidth
            height: stage.cellHeight
            tier: "ultimate"
            reward: scene.today.ultimate
            locked: !scene.calendar.ownsUltimate
        }
        SlotGift {
            visible: scene.calendar.hasToday && scene.today.hasPlus
            width: stage.cellWidth
            height: stage.cellHeight
            tier: "plus"
            reward: scene.today.plus
            locked: !scene.calendar.ownsPlus
        }
        SlotGift {
            visible: scene.calendar.hasToday
            width: stage.cellWidth
            height: stage.cellHeight
            tier: "free"
            reward: scene.today.free
        }
    }
}

import Casino.PlusCalendar2
import Casino.Ui
import QtQuick

/// The chest of a season: what it needs, how far it is, and what it holds.
SeasonScreen {
    id: scene

    /// The words of each state; an empty one isn't there.
    readonly property var words: [
        {head: "overcharge_subheader1", first: "overcharge_desc1", second: "overcharge_desc2"},
        {head: "overcharge_subheader4", first: "overcharge_desc2", second: "ultimate_desc"},
        {head: "overcharge_subheader3", first: "overcharge_desc5", second: "overcharge_desc2"},
        {head: "overcharge_subheader2", first: "overcharge_desc3", second: "overcharge_desc4"},
        {head: "overcharge_subheader2", first: "", second: "overcharge_desc2"}
    ][calendar.chestState]

    needed: 960
    heading: Tr.text("pluscalendar2.chest")

    ChestStage {
        id: stage
        anchors.fill: parent
        calendar: scene.calendar
        boosted: PlusCalendar2.boosted && !collect.visible && !ultimate.visible
        title: Tr.text(calendar.hasToday ? "pluscalendar2." + scene.words.head : "pluscalendar2.season_over")
        sign: calendar.hasToday && calendar.chestState === SeasonCalendar.FirstTimeProgress ? "pluscalendar2/hourglass" : ""
        first: calendar.hasToday && scene.words.first ? Tr.text("pluscalendar2." + scene.words.first) : ""
        second: calendar.hasToday ? Tr.text("pluscalendar2." + scene.words.second) : ""
        buttons: [
            SeasonButton {
                id: collect
                visible: scene.calendar.chestCollectable
                width: parent.width
                height: stage.buttonHeight
                hero: true
                text: Tr.text("pluscalendar2.collect")
                name: Tr.text("pluscalendar2.collect_chest")
                follows: PlusCalendar2.acting
                onClicked: PlusCalendar2.collectChest(scene.calendar.slug)
            },
            UltimateButton {
                id: ultimate
                width: parent.width
                height: stage.buttonHeight
                calendar: scene.calendar
                icon: scene.calendar.chestIsLent ? "" : "icons/lock"
            }
        ]

        SlotGift {
            visible: scene.calendar.hasToday
            width: stage.cellWidth
            height: stage.cellHeight
            tier: "ultimate"
            reward: scene.calendar.today.ultimate
            locked: !scene.calendar.ownsUltimate
        }
        SlotGift {
            visible: scene.calendar.hasToday
            width: stage.cellWidth
            height: stage.cellHeight
            tier: "free"
            reward: scene.calendar.today.free
            locked: !scene.calendar.chestIsLent && !scene.calendar.ownsUltimate
        }
    }
}

import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The older screen of the chest: it pays all three tiers of today.
SeasonScreen {
    id: scene

    readonly property seasonDay today: calendar.today

    heading: Tr.text("pluscalendar2.chest")

    ChestStand { id: stand; height: parent.height; calendar: scene.calendar }
    Column {
        x: stand.end
        y: 34
        width: Math.min(600, parent.width - x)
        spacing: Theme.space.card

        Headline {
            width: parent.width
            text: Tr.text(!scene.calendar.hasToday ? "pluscalendar2.season_over" : !scene.calendar.ownsUltimate ? "pluscalendar2.overcharge_subheader1" : collect.visible ? "pluscalendar2.overcharge_subheader3" : "pluscalendar2.overcharge_subheader2")
            wrapMode: Text.NoWrap
            minimumPixelSize: Theme.size.text
            font.pixelSize: Theme.size.popup
            style: Text.Outline
            styleColor: AssetManager.color("pluscalendar2/palette/edge")
            color: AssetManager.color("pluscalendar2/palette/light")
        }
        Plate {
            look: "card"
            width: parent.width
            height: words.height + 36

            Paragraph {
                id: words
                x: 20
                y: 18
                width: parent.width - 40
                text: Tr.text(scene.calendar.ownsUltimate ? "pluscalendar2.overcharge_desc2" : "pluscalendar2.overcharge_desc1")
                color: Ink.main
                font.pixelSize: Theme.size.tile
            }
        }
        Row {
            id: gifts

            readonly property real cell: (width - 2 * spacing) / 3

            visible: scene.calendar.hasToday
            width: parent.width
            spacing: Theme.space.tile

            SlotGift { width: gifts.cell; height: width * 0.6; tier: "free"; reward: scene.today.free }
            SlotGift { visible: scene.today.hasPlus; width: gifts.cell; height: width * 0.6; tier: "plus"; reward: scene.today.plus; locked: !scene.calendar.ownsPlus }
            SlotGift { width: gifts.cell; height: width * 0.6; tier: "ultimate"; reward: scene.today.ultimate; locked: !scene.calendar.ownsUltimate }
        }
        Row {
            spacing: Theme.space.card

            SeasonButton {
                id: collect
                visible: scene.calendar.olderChestCollectable
                width: 290
                height: 80
                hero: true
                text: Tr.text("pluscalendar2.collect")
                name: Tr.text("pluscalendar2.collect_chest")
                follows: PlusCalendar2.acting
                onClicked: PlusCalendar2.collectChest(scene.calendar.slug)
            }
            SeasonButton {
                visible: !scene.calendar.ownsUltimate
                width: 290
                height: 80
                kind: DefaultButton.Price
                text: Tr.text("pluscalendar2.ultimate")
                onClicked: PlusCalendar2.showPlusScene(scene.calendar.slug)
            }
        }
    }
}

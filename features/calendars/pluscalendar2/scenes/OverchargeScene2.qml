import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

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
    readonly property bool waitsForToday: calendar.chestState === SeasonCalendar.FirstTimeProgress

    heading: Tr.text("pluscalendar2.chest")

    ChestStand { id: stand; height: parent.height; calendar: scene.calendar; boosted: PlusCalendar2.boosted && !collect.visible && !ultimate.visible }
    Column {
        id: column

        readonly property real half: (width - Theme.space.card) / 2

        x: stand.end
        y: 34
        width: Math.min(600, parent.width - x)
        spacing: Theme.space.card

        Headline {
            width: parent.width
            text: Tr.text(scene.calendar.hasToday ? "pluscalendar2." + scene.words.head : "pluscalendar2.season_over")
            wrapMode: Text.NoWrap
            minimumPixelSize: Theme.size.text
            font.pixelSize: Theme.size.popup
            style: Text.Outline
            styleColor: AssetManager.color("pluscalendar2/palette/edge")
            color: AssetManager.color("pluscalendar2/palette/light")
        }
        Plate {
            visible: scene.calendar.hasToday
            look: "card"
            width: parent.width
            height: lines.height + 36

            Column {
                id: lines
                x: 20
                y: 18
                width: parent.width - 40
                spacing: Theme.space.tile

                Row {
                    visible: scene.words.first !== ""
                    spacing: Theme.space.tile

                    SkinableImage { id: hourglass; visible: scene.waitsForToday; width: 44; height: 44; address: "pluscalendar2/hourglass" }
                    Paragraph { font.pixelSize: Theme.size.tile; color: Ink.main; width: lines.width - (hourglass.visible ? 56 : 0); text: scene.words.first ? Tr.text("pluscalendar2." + scene.words.first) : "" }
                }
                Paragraph { width: parent.width; text: Tr.text("pluscalendar2." + scene.words.second) }
            }
        }
        Row {
            visible: scene.calendar.hasToday
            spacing: Theme.space.card

            SlotGift { width: Math.min(236, column.half); height: width * 0.575; tier: "ultimate"; reward: scene.calendar.today.ultimate; locked: !scene.calendar.ownsUltimate }
            SlotGift { width: Math.min(236, column.half); height: width * 0.575; tier: "free"; reward: scene.calendar.today.free; locked: !scene.calendar.chestIsLent && !scene.calendar.ownsUltimate }
        }
        Row {
            spacing: Theme.space.card

            SeasonButton {
                id: collect
                visible: scene.calendar.chestCollectable
                width: Math.min(290, column.half)
                height: 80
                hero: true
                text: Tr.text("pluscalendar2.collect")
                name: Tr.text("pluscalendar2.collect_chest")
                follows: PlusCalendar2.acting
                onClicked: PlusCalendar2.collectChest(scene.calendar.slug)
            }
            SeasonButton {
                id: ultimate
                visible: !scene.calendar.ownsUltimate
                width: Math.min(290, column.half)
                height: 80
                kind: DefaultButton.Price
                icon: scene.calendar.chestIsLent ? "" : "icons/lock"
                text: Tr.text("pluscalendar2.ultimate")
                onClicked: PlusCalendar2.showPlusScene(scene.calendar.slug)
            }
        }
    }
}

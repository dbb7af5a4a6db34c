import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// What waits at the end of the season, and how many days are still missing.
BonusScreen {
    id: scene

    readonly property bool runs: !special.freeTaken && !special.collectable

    SkinableImage { x: Math.max(0, (parent.width - 1120) / 2); y: 60; width: 340; height: 340; address: `pluscalendar2/${scene.theme}/hero` }
    Column {
        id: words

        readonly property real cell: Math.min(300, (width - Theme.space.card) / 2)

        x: Math.max(360, (parent.width - 1120) / 2 + 380)
        y: 24
        width: Math.min(700, parent.width - x)
        spacing: Theme.space.card

        Plate {
            look: "card"
            width: parent.width
            height: text.height + 32

            Label { id: text; x: 20; y: 16; width: parent.width - 40; text: scene.description; font.pixelSize: Theme.size.tile }
        }
        Row {
            spacing: Theme.space.card

            SlotGift { width: words.cell; height: width * 0.575; tier: "ultimate"; reward: scene.special.ultimate; taken: scene.special.ultimateTaken }
            SlotGift { width: words.cell; height: width * 0.575; tier: "free"; reward: scene.special.free; taken: scene.special.freeTaken }
        }
        Plate {
            look: "card"
            visible: scene.runs
            width: 2 * words.cell + Theme.space.card
            height: 84

            SkinableImage { x: 16; y: 12; width: 60; height: 60; address: "icons/trophy" }
            ProgressBar { x: 90; y: 26; width: parent.width - 110; height: 32; progress: scene.calendar.seasonProgress; progressText: scene.calendar.seasonLabel }
        }
        Row {
            visible: scene.special.freeTaken && !scene.special.collectable
            spacing: Theme.space.tile

            Tick { width: 56; height: 56 }
            Headline { height: 56; verticalAlignment: Text.AlignVCenter; text: Tr.text("pluscalendar2.collected"); style: Text.Outline; styleColor: AssetManager.color("pluscalendar2/palette/edge"); color: AssetManager.color("pluscalendar2/palette/light") }
        }
        Row {
            spacing: Theme.space.card

            SeasonButton {
                visible: scene.special.collectable
                width: words.cell
                height: 80
                hero: true
                text: Tr.text("pluscalendar2.collect")
                name: Tr.text("pluscalendar2.collect_bonus")
                follows: PlusCalendar2.acting
                onClicked: PlusCalendar2.collectStage(scene.calendar.slug, scene.special.number)
            }
            SeasonButton {
                visible: !scene.calendar.ownsUltimate
                width: words.cell
                height: 80
                kind: DefaultButton.Price
                text: Tr.text("pluscalendar2.ultimate")
                onClicked: PlusCalendar2.showPlusScene(scene.calendar.slug)
            }
        }
    }
}

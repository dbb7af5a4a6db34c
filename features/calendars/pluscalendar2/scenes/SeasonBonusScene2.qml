import Casino.PlusCalendar2
import Casino.Ui

/// The season's bonus: its golden and its free part.
BonusScreen {
    id: scene

    buttons: [
        SeasonButton {
            visible: scene.special.collectable
            width: parent.width
            height: scene.buttonHeight
            hero: true
            text: Tr.text("pluscalendar2.collect")
            name: Tr.text("pluscalendar2.collect_bonus")
            follows: PlusCalendar2.acting
            onClicked: PlusCalendar2.collectStage(scene.calendar.slug, scene.special.number)
        },
        UltimateButton { width: parent.width; height: scene.buttonHeight; calendar: scene.calendar }
    ]

    SlotGift {
        width: scene.cellWidth
        height: scene.cellHeight
        tier: "ultimate"
        reward: scene.special.ultimate
        taken: scene.special.ultimateTaken
    }
    SlotGift { width: scene.cellWidth; height: scene.cellHeight; tier: "free"; reward: scene.special.free; taken: scene.special.freeTaken }
}

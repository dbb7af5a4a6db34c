import Casino.PlusCalendar2
import Casino.Ui

/// The older screen of the season's bonus: all three tiers, those that can be bought lead to the passes, and the ways to
/// finish the season at once.
BonusScreen {
    id: scene

    finishes: calendar.unlocksAll || calendar.collectsAll
    buttons: [
        FinishAll { width: parent.width; height: scene.buttonHeight; calendar: scene.calendar },
        SeasonButton {
            visible: !scene.finishes && scene.special.collectable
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
        locked: !scene.calendar.ownsUltimate
        sells: scene.calendar
        taken: scene.special.ultimateTaken
    }
    SlotGift {
        visible: scene.special.hasPlus
        width: scene.cellWidth
        height: scene.cellHeight
        tier: "plus"
        reward: scene.special.plus
        locked: !scene.calendar.ownsPlus
        sells: scene.calendar
        taken: scene.special.plusTaken
    }
    SlotGift { width: scene.cellWidth; height: scene.cellHeight; tier: "free"; reward: scene.special.free; taken: scene.special.freeTaken }
}

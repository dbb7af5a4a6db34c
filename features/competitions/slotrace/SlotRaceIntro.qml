import Casino.SlotRace
import Casino.Ui

/// Introduces the race, once a day. Who has driven before only hears that there is another one.
StagePopup {
    id: scene

    title: Tr.text(SlotRace.titleKey)
    text: Tr.text(parameter.again ? "slotrace.again" : "slotrace.intro")
    stage: SlotRace.world === "goldrush" ? "stages/sun" : "stages/sky"
    hero: SlotRace.world + "/hero"
    help: SlotRace.world + "/help"
    rewards: SlotRace.greatest
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("slotrace.start")
        onClicked: {
            SlotRace.openPanel();
            scene.closeScene();
        }
    }

    Paragraph { width: parent.width; text: Tr.text("slotrace.intro_ladder") }
}

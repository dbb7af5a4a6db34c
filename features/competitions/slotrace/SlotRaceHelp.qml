import Casino.SlotRace
import Casino.Ui

HelpScene {
    mood: SlotRace.world === "goldrush" ? "sun" : "sky"
    steps: [
        {picture: SlotRace.world + "/hero", text: Tr.text("slotrace.help_spin")},
        {picture: SlotRace.world + "/flag", text: Tr.text("slotrace.help_flags")},
        {picture: "slotrace/chest", text: Tr.text("slotrace.help_ladder")}
    ]
}

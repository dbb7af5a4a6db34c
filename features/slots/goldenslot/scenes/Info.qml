import QtQuick
import Casino.GoldenSlot
import Casino.Ui

HelpScene {
    steps: [
        {picture: "icons/free spins", text: Tr.text("goldenslot.help_choose")},
        GoldenSlot.goldenGame ? {view: "goldenslot/golden icon", text: Tr.text("goldenslot.help_shines")}
                              : {picture: "rewards/goldenslot", text: Tr.text("goldenslot.help_shines")},
        {picture: "goldenslot/journeys", text: Tr.text("goldenslot.help_play")}
    ]
}

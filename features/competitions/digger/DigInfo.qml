import Casino.Digger
import Casino.Ui

/// How to dig, and the way there.
HelpScene {
    mood: "sun"
    steps: [
        {picture: "dinodigger/card spin", text: Tr.text("dinodigger.help_spin")},
        {picture: "dinodigger/card dig", text: Tr.text("dinodigger.help_dig")},
        {picture: "dinodigger/card scan", text: Tr.text("dinodigger.help_scan")},
        {picture: "dinodigger/card together", text: Tr.text("dinodigger.help_together")}
    ]
    perPage: 4
    lastWord: Tr.text("teaser.play")

    function finish() {
        closeScene();
        Digger.openPanel();
    }
}

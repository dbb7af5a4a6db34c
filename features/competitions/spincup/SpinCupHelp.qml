import Casino.SpinCup
import Casino.Ui

HelpScene {
    function finish() {
        SpinCup.openPanel();
        closeScene();
    }

    mood: SpinCup.world === "spincup" ? "sky" : "rose"
    steps: [
        {picture: "icons/free spins", text: Tr.text("spincup.help_spin")},
        {picture: SpinCup.world + "/tile", text: Tr.text("spincup.help_rank")},
        {picture: "spincup/rocket", text: Tr.text("spincup.help_boost")}
    ]
    lastWord: Tr.text("teaser.play")
}

import Casino.Derby
import Casino.Ui

HelpScene {
    function finish() {
        Derby.openPanel();
        closeScene();
    }

    mood: "forest"
    steps: [
        {picture: "icons/chips", text: Tr.text("derby.help_play")},
        {picture: "derby/hero", text: Tr.text("derby.help_run")},
        {picture: "icons/trophy", text: Tr.text("derby.help_win")}
    ]
    lastWord: Tr.text("derby.play_now")
}

import Casino.Play
import Casino.Suitcases
import Casino.Ui

HelpScene {
    mood: "rose"
    seeThrough: true // the tile opens it as an overlay
    lastWord: Tr.text("richspoils.play_now")
    steps: [
        {picture: "richspoils/help collect", text: Tr.text("richspoils.help_collect")},
        {picture: "richspoils/help keep", text: Tr.text("richspoils.help_keep")},
        {picture: "richspoils/help offer", text: Tr.text("richspoils.help_offer")}
    ]

    function finish() {
        if (PlayScene.active)
            closeScene();
        else
            RichSpoils.playLastGame();
    }
}

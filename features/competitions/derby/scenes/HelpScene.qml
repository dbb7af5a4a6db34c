import Casino.Derby
import Casino.Ui

HelpScene {
    id: scene

    mood: "forest"
    steps: [
        {picture: "icons/chips", text: Tr.text("derby.help_play")},
        {picture: "derby/hero", text: Tr.text("derby.help_run")},
        {picture: "icons/trophy", text: Tr.text("derby.help_win")}
    ]
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("derby.play_now")
        onClicked: {
            Derby.openPanel();
            scene.closeScene();
        }
    }
}

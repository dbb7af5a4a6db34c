import QtQuick
import Casino.Play
import Casino.Ui

/// Some features live beside a game. Whoever taps their booth reads so before a game opens.
StagePopup {
    id: scene

    needs: ["feature"]
    title: Tr.text("play.beside")
    text: Tr.text("play.beside_text")
    stage: "stages/sky"
    actors: TeaserHolder {
        x: 84
        y: 122
        width: 140
        height: 164
        scale: 1.5
        enabled: false
        teaser: PlayScene.boothOf(scene.parameter.feature)
    }
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("play.beside_go")
        onClicked: scene.closeScene(true)
    }
}

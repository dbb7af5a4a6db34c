import QtQuick
import Casino.ChipOlymp
import Casino.Ui

/// A dry spell has cost a step. Quiet, with the way back up.
StagePopup {
    id: scene

    title: Tr.text("chipolymp.step_down")
    text: Tr.text("chipolymp.step_down_text")
    stage: "chipolymp/stage"
    front: ""
    perks: [{picture: "chipolymp/step mark", text: Tr.text("chipolymp.next_target"), amount: ChipOlymp.step.targetText}]
    actors: SkinableImage {
        id: lantern
        x: 64
        width: 180
        height: 180
        address: "chipolymp/medal"

        NumberAnimation on y { from: 20; to: 150; duration: 900; easing.type: Easing.OutBounce }
        NumberAnimation on rotation { from: 0; to: 12; duration: 900; easing.type: Easing.OutCubic }
    }
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("chipolymp.to_the_ladder")
        onClicked: {
            ChipOlymp.showLeaderboardPopup();
            scene.closeScene();
        }
    }
    Component.onCompleted: fall.play()

    SkinableAudioInjector { id: fall; address: "chipolymp/audio/step down"; feature: ChipOlymp.name }
}

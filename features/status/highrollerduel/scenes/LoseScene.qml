import QtQuick
import Casino.HighrollerDuel
import Casino.Ui

/// The duel is lost: short and kind.
StagePopup {
    id: scene

    title: Tr.text("highrollerduel.lost")
    text: Tr.text("highrollerduel.lost_text")
    stage: "stages/sea"
    hero: "highrollerduel/images/win_duels/drv_rank2"
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.ok"); onClicked: scene.closeScene() }
    seeThrough: true
    undisturbed: true // what has waited for the end of the duel comes after it
    onClosing: HighrollerDuel.leaveResult()
    Component.onCompleted: lose.play()

    Item {
        width: parent.width
        height: 200

        Row {
            anchors.centerIn: parent
            spacing: 100

            DuelFace { own: true; racer: HighrollerDuel.player; color: Ink.main; scale: 1.5 }
            DuelFace { racer: HighrollerDuel.rival; color: Ink.main; scale: 1.5 }
        }
    }
    SkinableAudioInjector { id: lose; address: "highrollerduel/sounds/lose"; feature: "highrollerduel" }
}

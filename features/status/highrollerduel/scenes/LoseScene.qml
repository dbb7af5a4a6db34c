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
    onClosing: HighrollerDuel.leaveResult()
    Component.onCompleted: lose.play()

    Item {
        width: parent.width
        height: 150

        Row {
            anchors.centerIn: parent
            spacing: 70

            DuelFace { own: true; withName: false; racer: HighrollerDuel.player; scale: 1.2 }
            DuelFace { withName: false; racer: HighrollerDuel.rival; scale: 1.2 }
        }
    }
    SkinableAudioInjector { id: lose; address: "highrollerduel/sounds/lose"; feature: "highrollerduel" }
}

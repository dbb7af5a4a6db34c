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

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 70

        DuelFace { own: true; withName: false; racer: HighrollerDuel.player; scale: 1.3 }
        DuelFace { withName: false; racer: HighrollerDuel.rival; scale: 1.3 }
    }
    SkinableAudioInjector { id: lose; address: "highrollerduel/sounds/lose"; feature: "highrollerduel" }
}

import QtQuick
import Casino.Ui

/// The backend takes long to open the game that was tapped. The wait goes on until the player gives up.
PopupScene {
    id: scene

    title: Tr.text("play.still_opening")
    buttons: DefaultButton {
        height: Theme.measure.big
        text: Tr.text("play.give_up")
        onClicked: scene.closeScene()
    }

    BusyRing { anchors.horizontalCenter: parent.horizontalCenter }
}

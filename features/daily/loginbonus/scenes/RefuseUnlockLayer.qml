import QtQuick
import Casino.Ui

/// Whether the missed day is given up. It closes with true for yes.
PopupScene {
    id: scene

    picture: "dailyloginbonus/hourglass"
    closable: false
    buttons: [
        DefaultButton { height: Theme.measure.big; text: Tr.text("div.no_button"); onClicked: scene.closeScene(false) },
        DefaultButton {
            height: Theme.measure.big
            kind: DefaultButton.Primary
            costs: true
            text: Tr.text("dailyLoginBonus.restart_yes")
            onClicked: scene.closeScene(true)
        }
    ]

    Headline {
        width: parent.width
        text: Tr.text("dailyLoginBonus.restart_title")
        font.pixelSize: Theme.size.popup
        horizontalAlignment: Text.AlignHCenter
    }
    Paragraph {
        width: parent.width
        text: Tr.text("dailyLoginBonus.restart_text")
        font.pixelSize: Theme.size.tile
        horizontalAlignment: Text.AlignHCenter
    }
}

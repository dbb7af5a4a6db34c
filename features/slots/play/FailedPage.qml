import QtQuick
import Casino.Ui

/// The game's page can't be shown: another try, or the way back.
Panel {
    id: panel

    width: 560
    height: text.height + buttons.height + 3 * Theme.space.edge

    Label {
        id: text
        x: Theme.space.edge
        y: Theme.space.edge
        width: panel.width - 2 * x
        text: Tr.text("play.page_failed")
        font.pixelSize: 20
        fontSizeMode: Text.FixedSize
        horizontalAlignment: Text.AlignHCenter
    }
    ButtonRow {
        id: buttons
        x: Theme.space.edge
        y: text.y + text.height + Theme.space.edge
        width: panel.width - 2 * x

        DefaultButton {
            height: Theme.measure.big
            text: Tr.text("play.to_lobby")
            onClicked: BaseScenes.goToLobbyScene()
        }
        DefaultButton {
            height: Theme.measure.big
            kind: DefaultButton.Primary
            text: Tr.text("play.try_again")
            onClicked: BaseScenes.tryAgain()
        }
    }
}

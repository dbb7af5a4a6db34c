import QtQuick
import Casino.Ui

/// Asks once whether adverts may know the player. It closes with true or false.
PopupScene {
    id: scene

    picture: "outside/consent"
    closable: false
    buttons: [
        DefaultButton {
            height: Theme.measure.big
            text: Tr.text("outside.consent_no")
            onClicked: scene.closeScene(false)
        },
        DefaultButton {
            height: Theme.measure.big
            kind: DefaultButton.Primary
            text: Tr.text("outside.consent_yes")
            onClicked: scene.closeScene(true)
        }
    ]

    Headline {
        width: parent.width
        text: Tr.text("outside.consent")
        font.pixelSize: Theme.size.popup
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.WordWrap
    }
    Paragraph {
        width: parent.width
        text: Tr.text("outside.consent_desc")
        horizontalAlignment: Text.AlignHCenter
    }
}

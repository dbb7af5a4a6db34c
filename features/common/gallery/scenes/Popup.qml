import QtQuick
import Casino.Gallery
import Casino.Ui

PopupScene {
    id: scene
    buttons: [
        DefaultButton { text: Words.say("Leave"); kind: DefaultButton.Danger; onClicked: scene.closeScene(true) },
        DefaultButton { text: Words.say("Stay"); onClicked: scene.closeScene(false) }
    ]
    title: parameter.title ?? Words.say("Leave the club?")

    Paragraph {
        width: parent.width
        text: Words.say("Your stars stay with the club. You can come back whenever there is a free place.")
    }
}

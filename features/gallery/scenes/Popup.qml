import QtQuick
import Casino.Ui

PopupScene {
    id: scene
    title: parameter.title ?? "Leave the club?"

    Paragraph {
        width: parent.width
        text: "Your stars stay with the club. You can come back whenever there is a free place."
    }
    Row {
        spacing: Theme.space.card
        DefaultButton { text: "Stay"; width: 200; onClicked: scene.closeScene(false) }
        DefaultButton { text: "Leave"; kind: DefaultButton.Danger; width: 200; onClicked: scene.closeScene(true) }
    }
}

import QtQuick
import Casino.Ui

PopupScene {
    id: scene

    title: Tr.text("goldenslot.title")
    picture: "rewards/goldenslot"
    buttons: DefaultButton { text: Tr.text("div.ok"); onClicked: scene.closeScene() }

    Paragraph { width: parent.width; text: Tr.text("goldenslot.explained"); horizontalAlignment: Text.AlignHCenter }
}

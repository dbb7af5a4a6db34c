import QtQuick
import Casino.GoldenSlot
import Casino.Ui

PopupScene {
    id: scene

    picture: "rewards/goldenslot"
    buttons: DefaultButton { text: Tr.text("div.ok"); onClicked: scene.closeScene() }

    Headline { width: parent.width; text: Tr.text("goldenslot.title"); font.pixelSize: Theme.size.popup; horizontalAlignment: Text.AlignHCenter }
    Paragraph { width: parent.width; text: Tr.text("goldenslot.explained"); horizontalAlignment: Text.AlignHCenter }
    Loader {
        active: GoldenSlot.goldenGame !== ""
        source: ScenesManager.viewAt("goldenslot/golden icon")
        anchors.horizontalCenter: parent.horizontalCenter
    }
}

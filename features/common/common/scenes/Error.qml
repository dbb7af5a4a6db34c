import QtQuick
import Casino.Ui

/// Says what went wrong. There is one way on; whoever opened it decides where that leads.
PopupScene {
    id: scene

    picture: parameter.Picture || "common/error"
    closable: false
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        height: Theme.measure.big
        text: Tr.text("div.ok")
        onClicked: scene.closeScene()
    }

    Label {
        width: parent.width
        text: scene.parameter.ErrorMessage ?? ""
        font.pixelSize: 20
        fontSizeMode: Text.FixedSize
        horizontalAlignment: Text.AlignHCenter
    }
    Label {
        width: parent.width
        visible: text !== ""
        text: scene.parameter.ErrorMessageCode ?? ""
        color: Ink.quiet
        font.pixelSize: Theme.size.least
        horizontalAlignment: Text.AlignHCenter
    }
}

import QtQuick
import Casino.Ui

/// Asks for the money of a purchase. It closes with "paid", "later" or "declined", or without an answer.
PopupScene {
    id: scene

    needs: ["price"]
    picture: "icons/shop"
    buttons: [
        DefaultButton {
            height: Theme.measure.big
            text: Tr.text("outside.pay_later")
            onClicked: scene.closeScene("later")
        },
        DefaultButton {
            height: Theme.measure.big
            kind: DefaultButton.Primary
            text: Tr.text("outside.pay", { price: scene.parameter.price ?? "" })
            onClicked: scene.closeScene("paid")
        }
    ]

    Headline {
        width: parent.width
        text: scene.parameter.price ?? ""
        color: Ink.value
        font.pixelSize: Theme.size.screen
        horizontalAlignment: Text.AlignHCenter
    }
    Paragraph {
        width: parent.width
        text: Tr.text("outside.pay_desc")
        horizontalAlignment: Text.AlignHCenter
    }
    DefaultButton {
        anchors.horizontalCenter: parent.horizontalCenter
        height: Theme.measure.small
        text: Tr.text("outside.pay_declined")
        onClicked: scene.closeScene("declined")
    }
}

import QtQuick
import Casino.AddressForm
import Casino.Ui

PopupScene {
    id: scene

    picture: "address/gift"
    panelWidth: 680
    closable: false
    buttons: [
        DefaultButton {
            height: Theme.measure.big
            kind: DefaultButton.Danger
            costs: true
            text: Tr.text("address.never")
            onClicked: {
                AddressForm.dontShowLayerLater();
                scene.closeScene();
            }
        },
        DefaultButton {
            height: Theme.measure.big
            text: Tr.text("address.later")
            onClicked: {
                AddressForm.showLayerLater();
                scene.closeScene();
            }
        },
        DefaultButton {
            height: Theme.measure.big
            kind: DefaultButton.Primary
            text: Tr.text("address.now")
            onClicked: {
                scene.closeScene();
                AddressForm.showNow();
            }
        }
    ]

    Headline {
        width: parent.width
        text: Tr.text("address.cancel_title")
        font.pixelSize: Theme.size.popup
        horizontalAlignment: Text.AlignHCenter
    }
    Paragraph {
        width: parent.width
        text: Tr.text("address.cancel_text")
        font.pixelSize: Theme.size.tile
        horizontalAlignment: Text.AlignHCenter
    }
}

import QtQuick
import Casino.AddressForm
import Casino.Ui

/// The reward as a parcel, which gets its bow when the form is complete, and the button that sends it.
Panel {
    id: card

    required property var reward

    signal saveWanted

    SkinableImage {
        x: 12
        y: 12
        width: 324
        height: 300
        address: "address/stage"

        SkinableImage {
            x: 42
            y: 44
            address: "address/parcel"

            SkinableImage {
                x: 50
                y: 2
                address: "address/bow"
                scale: AddressForm.complete ? 1 : 0

                Behavior on scale { NumberAnimation { duration: 420; easing.type: Easing.OutBack } }
            }
        }
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 330
        spacing: Theme.space.tile

        RewardPicture { width: 64; height: 64; reward: card.reward; counted: true }
        Amount {
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, 230)
            text: card.reward?.amountText || (card.reward?.name ?? "")
            font.pixelSize: Theme.size.screen
        }
    }
    ProgressBar {
        x: Theme.space.edge
        y: 420
        width: card.width - 2 * x
        progress: AddressForm.filled / AddressForm.fields.length
        kind: ProgressBar.Done
        moveSpeed: 0.3
    }
    Label {
        x: Theme.space.edge
        y: 452
        width: card.width - 2 * x
        text: AddressForm.complete ? Tr.text("address.ready")
            : Tr.text("address.progress", {filled: AddressForm.filled, all: AddressForm.fields.length})
        color: AddressForm.complete ? Ink.done : Ink.soft
        horizontalAlignment: Text.AlignHCenter
    }
    DefaultButton {
        x: Theme.space.edge
        y: card.height - height - x
        width: card.width - 2 * x
        height: Theme.measure.big
        kind: DefaultButton.Primary
        text: Tr.text("address.save")
        follows: AddressForm.saving
        onClicked: card.saveWanted()
    }
}

import QtQuick
import Casino.Ui

/// A question with up to three answers. It closes with the number of the button: 1 confirm, 2 cancel, 3 the third one.
PopupScene {
    id: scene

    readonly property var layout: parameter.layout ?? {}

    picture: layout.icon ?? ""
    closable: !layout.confirm && !layout.cancel // a way to somewhere alone can be left unused
    buttons: [
        DefaultButton {
            visible: text !== ""
            height: Theme.measure.big
            kind: scene.layout.cancelLoses ? DefaultButton.Danger : DefaultButton.Secondary
            costs: !!scene.layout.cancelLoses
            text: scene.layout.cancel ?? ""
            onClicked: scene.closeScene(2)
        },
        DefaultButton {
            visible: text !== ""
            height: Theme.measure.big
            kind: scene.layout.confirm ? DefaultButton.Secondary : DefaultButton.Primary
            text: scene.layout.custom ?? ""
            onClicked: scene.closeScene(3)
        },
        DefaultButton {
            visible: text !== ""
            height: Theme.measure.big
            kind: DefaultButton.Primary
            costs: !scene.layout.cancelLoses
            icon: scene.layout.jokers > 0 ? "icons/joker" : ""
            text: scene.layout.confirm ?? ""
            onClicked: scene.closeScene(1)
        }
    ]
    Component.onCompleted: {
        if (typeof parameter.layout !== "object") {
            console.error("ConfirmationLayout missing!");
            closeScene();
        }
    }

    Headline {
        width: parent.width
        visible: text !== ""
        text: scene.layout.headline ?? ""
        font.pixelSize: Theme.size.popup
        horizontalAlignment: Text.AlignHCenter
    }
    Label {
        width: parent.width
        visible: text !== ""
        text: scene.layout.description ?? ""
        color: Ink.soft
        font.pixelSize: 20
        fontSizeMode: Text.FixedSize
        horizontalAlignment: Text.AlignHCenter
    }
    Balance {
        visible: scene.layout.jokers > 0
        anchors.horizontalCenter: parent.horizontalCenter
        icon: "icons/joker"
        isValue: false
        amount: Tr.text("confirmation.balance", {amount: UserData.jokersText})
        name: Tr.text("div.jokers")
    }
}

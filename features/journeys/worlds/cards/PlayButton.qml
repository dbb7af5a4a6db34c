import QtQuick
import Casino.Ui

/// The one pink button of a card. A light sweeps over it when it comes.
DefaultButton {
    id: button

    objectName: "play-btn"
    kind: DefaultButton.Primary
    clickSoundAddress: "journeyworlds/sounds/button-click"
    width: 300
    height: 74

    Item {
        anchors.fill: parent
        anchors.margins: 3
        clip: true

        SkinableImage {
            id: shine
            address: "journeyworlds/shine"
            height: parent.height
            x: -width
            NumberAnimation on x { running: button.visible; from: -60; to: 310; duration: 1500 }
        }
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Digger
import Casino.Ui

/// Supply crates under a tent roof: shovels and scanners for jokers.
PopupScene {
    id: scene

    readonly property var offers: Digger.offersIn(parameter.items)

    title: Tr.text("dinodigger.shop")
    panelWidth: Math.max(560, Math.min(4, offers.length) * 212 + 40)
    // Where popups have a roof of their own, that one does.
    ornaments: SkinableImage {
        visible: Theme.measure.popupTop === 0
        anchors.horizontalCenter: parent.horizontalCenter
        y: 16 - height
        width: scene.panelWidth + 24
        height: width * 84 / 720
        address: "dinodigger/awning"
    }

    Grid {
        anchors.horizontalCenter: parent.horizontalCenter
        columns: Math.max(1, Math.min(4, scene.offers.length))
        spacing: Theme.space.card

        Repeater {
            model: scene.offers

            Plate {
                id: card

                required property var modelData

                look: "card"
                width: 196
                height: 296

                SkinableImage { x: 13; y: 8; width: 170; height: 170; address: card.modelData.icon }
                Label {
                    x: 10
                    y: 182
                    width: 176
                    height: 40
                    text: Digger.nameOf(card.modelData)
                    font.pixelSize: Theme.size.tile
                    fontSizeMode: Text.Fit
                    horizontalAlignment: Text.AlignHCenter
                    verticalAlignment: Text.AlignVCenter
                }
                DefaultButton {
                    x: 14
                    y: 228
                    width: 168
                    kind: DefaultButton.Price
                    icon: "icons/joker"
                    text: card.modelData.price
                    name: Digger.nameOf(card.modelData) + ", " + card.modelData.price
                    follows: Digger.acting
                    onClicked: Digger.buy(card.modelData.id)
                }
            }
        }
    }
}

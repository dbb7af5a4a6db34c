import QtQuick
import Casino.TrophyShop
import Casino.Ui

/// The back of a card: what the item is, or the question before it is bought.
Item {
    id: back

    required property trophyItem item
    required property var reward
    property bool sells: false

    signal closed

    SkinableImage { x: -8; y: -8; address: "premiumshop/card back" }
    Label {
        visible: !back.sells
        x: 16
        y: 16
        width: back.width - 32
        height: 166
        fontSizeMode: Text.Fit
        minimumPixelSize: Theme.size.badge
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        color: AssetManager.color("premiumshop/palette/text")
        text: back.item.description.toLowerCase() === "xmas key" ? Tr.text("rewards.inventory") : back.item.description
    }
    Item {
        visible: back.sells

        RewardPicture { x: 60; y: 14; width: 64; height: 64; reward: back.reward }
        TrophyPrice { x: 16; y: 84; height: 40; look: "pill"; item: back.item }
        DefaultButton {
            x: 16
            y: 134
            width: 152
            height: 48
            kind: DefaultButton.Primary
            costs: true
            text: Tr.text("premiumshop.buy")
            disabled: back.item.isTooDear
            follows: TrophyShop.buying
            onClicked: TrophyShop.buy(back.item.id)
        }
    }
    DefaultButton {
        x: 16
        y: 190
        width: 152
        height: Theme.measure.small
        text: Tr.text(back.sells ? "premiumshop.cancel" : "premiumshop.back")
        onClicked: back.closed()
    }
}

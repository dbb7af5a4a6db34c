pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Asks for the money of a purchase. It closes with "paid", "later" or "declined", or without an answer.
PopupScene {
    id: scene

    /// The product that is paid for month by month; empty for all others.
    readonly property string subscription: scene.parameter.subscription ?? ""
    /// What is paid for, where the backend tells it.
    readonly property var goods: RewardHelper.of(scene.parameter.goods)

    needs: ["price"]
    picture: goods.length > 5 ? "" : "icons/shop" // the goods need its room
    panelWidth: 740 // both buttons side by side
    buttons: [
        DefaultButton {
            height: Theme.measure.big
            text: Tr.text("outside.pay_later")
            onClicked: scene.closeScene("later")
        },
        DefaultButton {
            height: Theme.measure.big
            kind: DefaultButton.Primary
            costs: true
            text: Tr.text("outside.pay", { price: scene.parameter.price ?? "" })
            onClicked: scene.closeScene("paid")
        }
    ]

    Headline {
        visible: scene.subscription !== ""
        width: parent.width
        text: Tr.text(scene.subscription.includes("joker") ? "outside.pay_daily_jokers" : "outside.pay_daily_chips")
        horizontalAlignment: Text.AlignHCenter
    }
    Headline {
        visible: text !== "" && scene.subscription === ""
        width: parent.width
        text: scene.parameter.title ?? ""
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
    Headline {
        width: parent.width
        text: scene.subscription ? Tr.text("subscription.price_per_month", {amount: scene.parameter.price}) : scene.parameter.price ?? ""
        color: Ink.value
        font.pixelSize: Theme.size.screen
        horizontalAlignment: Text.AlignHCenter
    }
    RewardGrid {
        id: things

        visible: rewards.length > 0 && scene.subscription === ""
        width: parent.width
        height: 132 * rows
        most: 5
        rewards: scene.goods
        delegate: RewardTile {
            required property var modelData

            width: things.tileWidth
            height: things.tileHeight
            reward: modelData
            amount: modelData.key === "chips" ? modelData.amountText : modelData.amountOnCard
        }
    }
    Paragraph {
        visible: scene.subscription !== ""
        width: parent.width
        text: Tr.text("outside.pay_monthly")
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

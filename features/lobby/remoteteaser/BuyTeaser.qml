import QtQuick
import Casino.RemoteTeaser
import Casino.Ui

/// The backend's picture of an offer, and the button that buys it.
RemoteImageTeaser {
    id: tile

    title: Tr.text("remoteteaser.offer")
    picture: "icons/gift"
    onClicked: offer.open ? buy.click() : offer.ask()

    TeaserOffer {
        id: offer
        slug: tile.parameters[0] ?? ""
    }
    BuyButton {
        id: buy
        visible: offer.tier > 0
        anchors { right: parent.right; bottom: parent.bottom; margins: Theme.space.row }
        width: 112
        height: Theme.measure.small
        tier: offer.tier
        itemSlug: offer.itemSlug
        cartId: offer.cartId
        buysOnClick: offer.open

        PaintedLabel { button: buy }
    }
    DefaultButton {
        visible: offer.slug !== "" && !buy.visible
        anchors.fill: buy
        text: Tr.text("div.show")
        busy: offer.asking
        onClicked: offer.ask()
    }
}

import QtQuick
import Casino.Shop
import Casino.Ui

/// The banner of a sale: its goods, its multiplier and how long it still runs.
Plate {
    id: banner

    required property shopSale sale
    /// The clock has a place of its own.
    property bool wide: false
    /// Changes only with what the player can see.
    readonly property string subject: sale.picture
    /// Days alone have room here.
    readonly property string timeLeft: saleEnd.left < 86400 ? saleEnd.text : Format.readable(saleEnd.left, 1)

    look: "offer"
    visible: subject !== ""
    width: wide ? 400 : 276
    onSubjectChanged: entry.restart()
    Accessible.role: Accessible.StaticText
    Accessible.name: visible
        ? Tr.text(
            sale.section === ShopCategory.Chips ? "shop.sale_chips"
                : sale.section === ShopCategory.Joker ? "shop.sale_jokers"
                : "shop.sale_spins"
        )
        + " "
        + sale.text
        : ""

    Countdown { id: saleEnd; until: banner.sale.end }
    SkinableImage { x: 10; y: 4; width: 52; height: 52; address: banner.sale.picture }
    Caption { x: 64; width: 62; height: parent.height; text: banner.sale.text; color: Ink.value; size: Theme.size.big }
    Paragraph {
        x: 134
        width: (banner.wide ? clock.x : parent.width) - x - 12
        height: parent.height
        text: Tr.text("shop.sale_time", {amount: banner.wide ? "" : banner.timeLeft}).trim()
        font.pixelSize: Theme.size.small
        lineHeight: 1
        verticalAlignment: Text.AlignVCenter
    }
    TimeLeft {
        id: clock

        visible: banner.wide
        x: parent.width - width - 12
        y: (parent.height - height) / 2
        height: 40
        text: banner.timeLeft
        size: Theme.size.text
    }
    ParallelAnimation {
        id: entry

        NumberAnimation { target: banner; property: "y"; from: 50; to: 0; duration: Theme.motion.popupIn; easing.type: Easing.OutBack }
        NumberAnimation { target: banner; property: "opacity"; from: 0; to: 1; duration: Theme.motion.cover }
    }
}

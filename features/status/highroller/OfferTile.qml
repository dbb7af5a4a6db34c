import QtQuick
import Casino.Highroller
import Casino.Ui

/// One of the six offers and its price. Without one behind it the tile is pale and can't be tapped.
TapPlate {
    id: tile

    required property highrollerOffer record
    readonly property bool open: record.enabled
    readonly property string preview: "highroller/offer " + record.type
    readonly property string title: Tr.text("highroller.offer_" + record.type)

    look: !open ? "row" : record.type === "limited-offer" ? "best" : "card" // one alone has the golden rim
    disabled: !open
    onTapped: Highroller.openOffer(record)

    Accessible.role: Accessible.Button
    Accessible.name: open ? title + (price.text ? ", " + price.text : "") : `${title}, ${Tr.text("highroller.offer_later")}`
    Accessible.onPressAction: tile.click()

    StorePrice { id: price; tier: tile.open ? tile.record.data.firstPoint.priceMobile : 0 }
    Glow {
        visible: tile.open
        anchors.centerIn: picture
        width: picture.width * 1.5
        height: width
        color: Theme.color.glowValue
        opacity: 0.5
    }
    SkinableImage {
        id: picture
        anchors.horizontalCenter: parent.horizontalCenter
        y: 8
        width: tile.height - (told.visible ? 112 : 76)
        height: width
        address: tile.open ? tile.preview : tile.preview + "-disabled"
    }
    Headline {
        x: 12
        y: tile.height - (told.visible ? 92 : tile.open ? 50 : 62)
        width: parent.width - 24
        text: tile.title
        font.pixelSize: Theme.size.section
        horizontalAlignment: Text.AlignHCenter
    }
    Label {
        visible: !tile.open
        x: 12
        y: tile.height - 34
        width: parent.width - 24
        text: Tr.text("highroller.offer_later")
        color: Ink.soft
        font.pixelSize: Theme.size.small
        horizontalAlignment: Text.AlignHCenter
    }
    Plate {
        id: told
        look: "pill value"
        visible: price.text !== ""
        anchors.horizontalCenter: parent.horizontalCenter
        y: tile.height - height - 14
        width: amount.width + 40
        height: 36

        Caption { id: amount; anchors.centerIn: parent; text: price.text; size: Theme.size.section; color: Ink.main }
    }
}

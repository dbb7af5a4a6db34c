import QtQuick
import Casino.Highroller
import Casino.Ui

/// One of the six offers. Without one behind it the tile is pale and can't be tapped.
TapPlate {
    id: tile

    required property highrollerOffer record
    readonly property bool open: record.enabled
    readonly property string preview: "highroller/offer " + record.type
    readonly property string title: Tr.text("highroller.offer_" + record.type)

    look: open ? "best" : "row"
    disabled: !open
    onTapped: Highroller.openOffer(record)

    Accessible.role: Accessible.Button
    Accessible.name: open ? title : `${title}, ${Tr.text("highroller.offer_later")}`
    Accessible.onPressAction: tile.click()

    Glow { visible: tile.open; anchors.centerIn: picture; width: picture.width * 1.5; height: width; color: Theme.color.glowValue; opacity: 0.5 }
    SkinableImage {
        id: picture
        anchors.horizontalCenter: parent.horizontalCenter
        y: 10
        width: tile.height - 76
        height: width
        address: tile.open ? tile.preview : tile.preview + "-disabled"
    }
    Headline {
        x: 12
        y: tile.height - (tile.open ? 50 : 62)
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
}

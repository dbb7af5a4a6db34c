import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The great thing of a season on its rock, and beside it one card: what it is, what is in it, what to do.
Item {
    id: stage

    /// The SlotGifts, in cells of one size. They stand side by side, or one above the other.
    default property alias gifts: gifts.data
    required property string theme
    /// What stands on the rock: 700 x 604, whose middle is the rock's. Its top is at 420.
    property alias thing: thing.data
    property real light: 0.6
    property string title
    property string first
    property string second
    /// A small picture before the first words.
    property string sign
    property bool upright: false
    /// One above the other, the main one first.
    property alias buttons: buttons.data

    readonly property real cellWidth: upright ? (gifts.width - gifts.spacing * (gifts.count - 1)) / gifts.count : gifts.width
    readonly property real cellHeight: upright ? Math.min(196, gifts.room, cellWidth * 1.44)
        : Math.min(114, (gifts.room - gifts.spacing * (gifts.count - 1)) / gifts.count)
    readonly property real buttonHeight: buttons.visibleChildren.length > 1 ? 60 : 76

    Item {
        id: thing

        readonly property real room: card.x - Theme.space.edge

        x: (room - width) / 2
        y: parent.height - height
        width: 700
        height: 604
        transformOrigin: Item.Bottom
        scale: Math.min(1, room / width)

        Glow { x: -80; y: -90; width: 860; height: 640; color: Theme.color.glowValue; opacity: stage.light }
        Beams { visible: stage.light > 0.7; x: -200; y: -360; width: 1100; height: 1100; opacity: 0.8 }
        SkinableImage { y: 366; address: `pluscalendar2/${stage.theme}/rock` }
    }
    Plate {
        id: card
        look: "card"
        x: parent.width - width
        width: 340
        height: parent.height

        Column {
            id: words
            x: Theme.space.tile
            y: Theme.space.edge
            width: parent.width - 2 * x
            spacing: Theme.space.row

            Headline {
                visible: text !== ""
                width: parent.width
                text: stage.title
                font.pixelSize: 32
                fontSizeMode: Text.FixedSize
                horizontalAlignment: Text.AlignHCenter
            }
            SkinableImage {
                visible: stage.sign !== ""
                anchors.horizontalCenter: parent.horizontalCenter
                width: 44
                height: 44
                address: stage.sign
            }
            Label {
                visible: text !== ""
                width: parent.width
                text: stage.first
                font.pixelSize: Theme.size.tile
                fontSizeMode: Text.FixedSize
                horizontalAlignment: Text.AlignHCenter
            }
            Label {
                visible: text !== ""
                width: parent.width
                text: stage.second
                color: Ink.soft
                fontSizeMode: Text.FixedSize
                horizontalAlignment: Text.AlignHCenter
            }
        }
        Grid {
            id: gifts

            readonly property int count: Math.max(1, visibleChildren.length)
            readonly property real room: buttons.y - words.y - words.height - (buttons.visibleChildren.length > 0 ? 2 : 1) * Theme.space.inner

            x: Theme.space.inner
            y: buttons.y - height - (buttons.visibleChildren.length > 0 ? Theme.space.inner : 0)
            width: parent.width - 2 * x
            columns: stage.upright ? count : 1
            spacing: Theme.space.tile
        }
        Column {
            id: buttons
            x: Theme.space.edge
            y: parent.height - height - Theme.space.edge
            width: parent.width - 2 * x
            height: visibleChildren.length > 0 ? implicitHeight : 0
            spacing: Theme.space.tile
        }
    }
}

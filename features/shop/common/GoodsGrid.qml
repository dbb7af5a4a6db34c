pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// All goods of an offer, each with its picture and amount, in a field of any size. What has no room scrolls.
Flickable {
    id: grid

    /// From RewardHelper.
    property var goods: []
    property int columns: goods.length > 1 ? 2 : 1
    property real cellHeight: 64
    property real largest: 188
    property real gap: 8
    readonly property int rows: Math.ceil(goods.length / columns)
    readonly property real cellWidth: Math.min(largest, (width - (columns - 1) * gap) / columns)
    /// Else the picture has to say what it is.
    property bool named: cellHeight >= 50 && cellWidth >= 110

    implicitHeight: contentHeight
    contentHeight: rows > 0 ? rows * (cellHeight + gap) - gap : 0
    interactive: contentHeight > height + 1
    clip: interactive
    boundsBehavior: Flickable.StopAtBounds

    Repeater {
        model: grid.goods

        Plate {
            id: good

            required property var modelData
            required property int index
            readonly property int row: Math.floor(index / grid.columns)
            /// Of the last row, which stands in the middle.
            readonly property int free: Math.max(0, (row + 1) * grid.columns - grid.goods.length)
            /// "At least one with 3 stars" is no number, and needs room.
            readonly property bool isSentence: modelData.amountOnCard.length > 12
            readonly property bool narrow: width < 110
            readonly property bool counted: modelData.amountOnCard !== "" && (!isSentence || !narrow)
            /// The only one of its row has that to itself.
            readonly property bool alone: free > 0 && free === grid.columns - 1

            look: "well"
            x: alone ? (grid.width - width) / 2
                : (grid.width - grid.columns * (width + grid.gap) + grid.gap) / 2 + (index % grid.columns + free / 2) * (width + grid.gap)
            y: row * (height + grid.gap)
            width: alone ? Math.min(grid.largest, grid.width) : grid.cellWidth
            height: grid.cellHeight

            Accessible.role: Accessible.StaticText
            Accessible.name: modelData.plainPhrase

            RewardPicture {
                id: picture
                x: good.counted || !good.narrow ? 6 : (good.width - width) / 2
                anchors.verticalCenter: parent.verticalCenter
                // In a narrow field a long amount needs the room more.
                width: Math.min(48, good.height - 8, good.width * (good.narrow && good.modelData.amountOnCard.length > 5 ? 0.25 : 0.42))
                height: width
                reward: good.modelData
            }
            Column {
                x: picture.x + picture.width + 6
                width: good.width - x - 6
                anchors.verticalCenter: parent.verticalCenter

                Amount {
                    visible: good.counted
                    width: parent.width
                    text: good.modelData.amountOnCard
                    font.pixelSize: Math.min(
                        Theme.size.title,
                        good.height * (grid.named ? 0.46 : 0.56),
                        good.isSentence ? good.width * 0.1 : 100
                    )
                }
                Label {
                    visible: grid.named || (!good.counted && !good.narrow)
                    width: parent.width
                    text: good.counted ? good.modelData.countedName : good.modelData.name
                    color: Ink.soft
                    font.pixelSize: Theme.size.least
                    minimumPixelSize: good.counted ? 11 : font.pixelSize
                    maximumLineCount: good.counted ? 1 : 2
                    elide: Text.ElideRight
                }
            }
        }
    }
}

import QtQuick
import Casino.Ui

/// A reward, or a picture with a word, on a tile of any size: for where a RewardItem is too large.
Plate {
    id: tile

    property var reward
    property string picture
    /// A narrow tile has no room for a sentence.
    property string amount: (width < 130 ? told?.amountPlain : told?.amountOnCard) ?? ""
    property string text: !told || told.name === amount ? "" : amount ? told.countedName : told.name
    /// With a green arrow: this grows faster.
    property bool boosted: false
    /// Where the name would leave nothing of the picture, this and the number tell enough.
    readonly property bool named: text !== "" && (amount === "" || height - count.height - name.height - Theme.space.tile > 24)

    /// Reading the language makes its texts follow it.
    readonly property var told: reward && LocalizationManager.locale ? RewardHelper.retold(reward) : reward

    look: "card"
    implicitWidth: 122
    implicitHeight: 172

    Item {
        id: art
        x: (tile.width - width) / 2
        y: (words.y - height) / 2 + 3
        width: Math.min(tile.width - 24, words.y - (tile.height < 150 ? 2 : 12))
        height: width

        Glow { anchors.centerIn: parent; width: parent.width * 1.4; height: width; color: Theme.color.art; opacity: 0.5 }
        SkinableImage { anchors.fill: parent; address: tile.picture }
        RewardPicture { anchors.fill: parent; reward: tile.reward; counted: tile.amount !== "" }
        SkinableImage { address: tile.boosted ? "stages/boost" : ""; x: parent.width - 28; y: parent.height - 32 }
    }
    Column {
        id: words

        /// In a row of tiles all amounts stand on one line, however many lines the names below them take.
        readonly property real room: tile.amount && tile.named ? count.height + (tile.height < 150 ? 1 : 2) * 22 : 0

        x: 6
        y: tile.height - Math.max(height, room) - Theme.space.tile
        width: tile.width - 2 * x

        Amount {
            id: count
            visible: tile.amount !== ""
            width: parent.width
            text: tile.amount
            font.pixelSize: Theme.size.title
            horizontalAlignment: Text.AlignHCenter
        }
        WordLabel {
            id: name
            visible: tile.named
            width: parent.width
            text: tile.text
            color: tile.amount ? Ink.soft : Ink.main
            size: tile.amount ? Theme.size.small : Theme.size.text
        }
    }
}

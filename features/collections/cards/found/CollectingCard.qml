import QtQuick
import Casino.Cards
import Casino.Ui

/// A card of the collection. It lies on its face while `turned` is 0, and shows it at 1.
Item {
    id: card

    property collectionCard record
    /// In the album, what the player doesn't own is grey.
    property bool inAlbum: false
    property bool fresh: record.isNew
    property bool better: record.isHighBetSize
    property real turned: 1
    readonly property bool faceUp: turned > 0.5
    readonly property bool owned: !inAlbum || record.isOwned
    readonly property string theme: owned ? record.themeName.toLowerCase() : "gray"
    readonly property var colors: AssetManager.palette("symbols")

    implicitWidth: 176
    implicitHeight: 240

    Item {
        width: 176
        height: 240
        transformOrigin: Item.TopLeft
        scale: card.width / 176
        transform: Scale { origin.x: 88; xScale: Math.max(0.01, Math.abs(Math.cos(card.turned * Math.PI))) }

        // Both sides are painted before it turns over. In the album it never does.
        SkinableImage {
            visible: !card.faceUp
            address: card.inAlbum ? "" : "symbols/cards/card_back_" + (card.record.isQuickWin ? "gray" : card.theme)
        }
        SkinableImage {
            visible: card.faceUp
            address: card.record.isQuickWin ? "symbols/quickwin/quickwin_card" : "symbols/cards/card_front_" + card.theme
        }
        Item {
            visible: card.faceUp && !card.record.isQuickWin
            anchors.fill: parent

            RemoteImage {
                x: 20
                y: 18
                width: 136
                height: 136
                url: card.record.symbolUrl
                opacity: card.owned ? 1 : 0.28
            }
            Caption {
                x: (176 - width) / 2
                y: 171
                width: Math.min(implicitWidth, 156)
                text: card.record.betText === "–" ? "–" : Tr.text("symbols.card_bet", {amount: card.record.betText})
                size: 21
                family: Theme.font.display
                color: card.owned ? card.colors.main : card.colors.soft
            }
            SkinableImage {
                x: 28
                y: 199
                address: card.record.rarity > 0 ? "symbols/stars " + Math.min(5, card.record.rarity) : ""
                opacity: card.owned ? 1 : 0.35
            }
        }
        Caption {
            visible: card.faceUp && card.record.isQuickWin
            x: 14
            y: 186
            width: 148
            text: Tr.text("symbols.quick_win")
            size: 24
            family: Theme.font.display
            color: card.colors.value
        }
        Badge {
            visible: card.faceUp && text !== ""
            x: -8
            y: -8
            kind: card.better ? Badge.Best : Badge.New
            text: !card.owned ? ""
                : card.better ? Theme.buttonText(Tr.text("symbols.better"))
                : card.fresh ? Theme.buttonText(Tr.text("symbols.new"))
                : ""
            size: 17
        }
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// What the full album pays, how far it is, and the ways to more stickers.
SkinableImage {
    id: card

    readonly property stickerCollectionObject collection: StickerCollection.collection
    readonly property string look: `stickercollection/content/collections/${StickerCollection.season}/`
    readonly property var colors: AssetManager.palette("stickercollection")

    address: look + "card"

    SkinableImage { x: 66; y: 8; width: 220; height: 170; address: card.look + "logo" }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 180
        spacing: 10

        Caption { height: 36; text: Tr.text("sticker.sets"); size: 22; family: Theme.font.text; color: card.colors.soft }
        Caption { height: 36; text: card.collection.setsText; size: 30; family: Theme.font.display; color: card.colors.value }
    }
    ProgressBar { x: 36; y: 224; width: 280; height: 20; progress: card.collection.progress }
    Caption {
        x: 26
        y: 252
        width: 300
        height: 26
        text: Tr.text("sticker.all_stickers", {count: card.collection.stickersText})
        size: 18
        family: Theme.font.text
        color: card.colors.soft
    }
    Label {
        x: 26
        y: 288
        width: 300
        height: 50
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        font.family: Theme.font.display
        font.pixelSize: Theme.size.section
        text: card.collection.isFinished ? Tr.text("sticker.finished")
            : Tr.text("sticker.finish_to_win", {amount: card.collection.totalSets})
        color: card.collection.isFinished ? Theme.inkOn("well").done : card.colors.main
    }
    Tick { visible: card.collection.isFinished; x: 126; y: 356; width: 100; height: 100 }
    RewardGrid {
        visible: !card.collection.isFinished
        x: 22
        y: 340
        width: 308
        height: 166
        most: 4
        rewards: RewardHelper.of(card.collection.rewards)
    }
    DefaultButton {
        x: 26
        y: 514
        width: offer.visible ? 214 : 300
        height: 76
        kind: DefaultButton.Secondary
        text: Tr.text("sticker.star_shop")
        onClicked: StickerScenes.open("starshop")
    }
    OfferButton { id: offer; x: 250; y: 514 }
}

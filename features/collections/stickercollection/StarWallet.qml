import QtQuick
import Casino.Stickers
import Casino.Ui

/// The player's stars, and the way to the shop that takes them.
Balance {
    id: wallet

    /// False: it keeps the number that it began with, and counts on with forceIncrease().
    property bool autoUpdate: true
    property int extra: 0
    property int began: -1

    function forceIncrease() {
        extra += 1;
        swell.restart();
    }

    icon: "stickercollection/graphics/common/icon-star"
    name: Tr.text("sticker.stars")
    amount: autoUpdate ? StickerCollection.starsText : Format.toChipString(began + extra)
    Component.onCompleted: began = StickerCollection.collection.stars
    onClicked: StickerScenes.open("starshop")

    SequentialAnimation {
        id: swell
        ScaleAnimator { target: wallet; to: 1.1; duration: 90 }
        ScaleAnimator { target: wallet; to: 1; duration: 140 }
    }
}

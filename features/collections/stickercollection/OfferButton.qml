import QtQuick
import Casino.Stickers
import Casino.Ui

/// The album's offer of the day; without one, or once the season is over, it isn't there. It shakes now and then.
TapPlate {
    id: button

    readonly property stickerOffer offer: StickerCollection.collection.offer

    visible: offer.slug !== "" && season.running
    look: "icon"
    implicitWidth: 76
    implicitHeight: 76
    onTapped: StickerCollection.triggerOffer()

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("sticker.offer")
    Accessible.onPressAction: button.click()

    Countdown { id: season; until: StickerCollection.collection.end }
    SkinableImage {
        id: icon
        anchors.centerIn: parent
        width: 62
        height: 84
        address: button.visible
            ? StickerLook.art("stickercollection/graphics/common/sidelash-icon-sticker-pack-" + button.offer.theme.toLowerCase())
            : ""
    }
    SequentialAnimation {
        running: button.visible
        loops: Animation.Infinite

        PauseAnimation { duration: 4000 }
        SequentialAnimation {
            loops: 5
            RotationAnimator { target: icon; to: 16; duration: 50 }
            RotationAnimator { target: icon; to: -16; duration: 100 }
            RotationAnimator { target: icon; to: 0; duration: 50 }
        }
    }
}

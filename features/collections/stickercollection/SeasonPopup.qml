import QtQuick
import Casino.Stickers
import Casino.Ui

/// A small popup in the season's own world. A pack may stand on its stage, with stickers looking out of it.
StagePopup {
    id: scene

    property string season: StickerCollection.season
    property string tier

    stage: `stickercollection/content/collections/${season}/stage`
    actors: Item {
        id: bundle

        property real out

        visible: scene.tier !== ""
        width: 308
        height: 464

        NumberAnimation on out { running: !scene.waiting; from: 0; to: 1; duration: 700; easing.type: Easing.OutBack }
        Sticker { x: 99 - 56 * bundle.out; y: 156 - 64 * bundle.out; width: 110; turn: 180; rotation: -17 * bundle.out }
        Sticker { x: 99 + 56 * bundle.out; y: 156 - 64 * bundle.out; width: 110; turn: 180; rotation: 17 * bundle.out }
        Sticker { x: 99; y: 156 - 92 * bundle.out; width: 110; turn: 180; record: StickerCollection.stickerIn({isExchangeable: true}) }
        PackPicture { x: 70; y: 124; width: 168; height: 235; tier: scene.tier }
    }
}

import QtQuick
import Casino.Stickers
import Casino.Ui

/// A pack where there is room: what it promises, above and below it.
RewardView {
    id: view

    replacesPicture: true

    PackPromise { id: promise; reward: view.reward }
    SkinableImage {
        id: pack
        anchors.centerIn: parent
        height: parent.height * 0.94
        width: height * 300 / 420
        address: StickerLook.art("stickercollection/graphics/booster/pack-" + promise.kind)
    }
    Badge {
        x: pack.x + pack.width - width * 0.7
        y: pack.y - height * 0.2
        kind: Badge.Best
        size: Math.max(16, view.height * 0.1)
        text: view.reward?.data ?? ""
    }
    Plate {
        visible: promise.best || promise.stars > 0
        look: "pill"
        anchors.horizontalCenter: parent.horizontalCenter
        y: pack.y + pack.height * 0.64
        width: Math.max(top.implicitWidth, bottom.implicitWidth) + 24
        height: top.height + bottom.height + 8

        Label {
            id: top
            anchors.horizontalCenter: parent.horizontalCenter
            y: 4
            font.pixelSize: Math.max(14, view.height * 0.075)
            text: promise.above
        }
        Label {
            id: bottom
            anchors.horizontalCenter: parent.horizontalCenter
            y: top.y + top.height
            font.pixelSize: top.font.pixelSize
            text: promise.below
        }
    }
    PackInfo { reward: view.reward }
}

import QtQuick
import Casino.Shop
import Casino.Ui

/// The picture of a card: the backend's, else our own, and beside it the game that spins are for.
Item {
    id: art

    required property shopCardFace face
    /// The card's background has a picture in it.
    property bool painted
    property real size: Math.min(width, height)
    readonly property bool withGame: face.gamePicture !== ""
    readonly property bool small: face.size === ShopCardSize.Small

    Glow {
        visible: !art.painted
        anchors.centerIn: parent
        width: Math.min(art.size * 1.6, art.width)
        height: Math.min(width, art.height * 1.3)
        color: art.face.best || art.face.size === ShopCardSize.Big ? Theme.color.glowValue : Theme.color.art
        opacity: 0.5
    }
    RemoteImage {
        x: art.width / 2 - art.size * (art.small ? 0.03 : 0.09)
        anchors.verticalCenter: parent.verticalCenter
        anchors.verticalCenterOffset: art.small ? 0 : -art.size * 0.06
        width: art.size * (art.small ? 0.56 : 0.62)
        height: width * 1.2
        rotation: 8
        url: art.face.gamePicture
    }
    Item {
        anchors.centerIn: parent
        anchors.horizontalCenterOffset: art.withGame ? -art.size * (art.small ? 0.22 : 0.27) : 0
        anchors.verticalCenterOffset: art.withGame ? art.size * (art.small ? 0.05 : 0.17) : 0
        width: art.size * (!art.withGame ? 1 : art.small ? 0.62 : 0.66)
        height: width

        SkinableImage { anchors.fill: parent; address: icon.absent && !art.painted ? art.face.picture : "" }
        TilePicture { id: icon; anchors { fill: parent; margins: parent.width * 0.08 } choices: art.face.icons }
    }
}

import QtQuick
import Casino.Ui

/// What a milestone opens, above its billboard. It sways a little; before the player has come so far it is a violet shape.
Item {
    id: picture

    property string slug
    property bool lit: false
    property real size: 132
    /// Its lower edge.
    property real foot: 0
    property bool sways: false

    readonly property string address: "levelroadmap/images/milestones/" + slug

    x: -size / 2
    y: foot - size * 0.94

    SkinableImage {
        id: art
        width: picture.size
        height: picture.size
        address: !picture.slug ? "" : AssetManager.doesAddressableExist(picture.address) ? picture.address : "icons/shining star"
        opacity: picture.lit ? 1 : 0.8
        colorAddress: picture.lit ? "" : "levelroadmap/locked"
        transform: Rotation { id: turn; origin { x: art.width / 2; y: art.height / 2 } axis { x: 0; y: 1; z: 0 } }
    }
    SequentialAnimation {
        running: picture.sways
        loops: Animation.Infinite

        ParallelAnimation {
            NumberAnimation { target: turn; property: "angle"; to: -20; duration: 2000; easing.type: Easing.InOutQuad }
            NumberAnimation { target: art; property: "y"; to: -10; duration: 2000; easing.type: Easing.InOutQuad }
        }
        ParallelAnimation {
            NumberAnimation { target: turn; property: "angle"; to: 20; duration: 2000; easing.type: Easing.InOutQuad }
            NumberAnimation { target: art; property: "y"; to: 0; duration: 2000; easing.type: Easing.InOutQuad }
        }
    }
}

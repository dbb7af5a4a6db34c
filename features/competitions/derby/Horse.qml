import QtQuick
import Casino.Racing
import Casino.Ui

/// A horse with its jockey. Where it stands is where its hooves are.
Item {
    id: horse

    property string userId
    property bool own: false
    property int color: 0
    property int number: 0
    property bool gallops: false
    property bool toTheLeft: false
    readonly property var colors: AssetManager.palette("derby")
    readonly property real side: toTheLeft ? -1 : 1

    transformOrigin: Item.TopLeft

    SkinableImage { visible: horse.own; x: -70; y: -80; address: "derby/halo" }
    SkinableImage {
        id: dust
        visible: horse.gallops
        x: horse.toTheLeft ? 14 : -104
        y: -44
        address: "derby/dust"
        mirror: horse.toTheLeft

        SequentialAnimation {
            running: dust.visible
            loops: Animation.Infinite

            OpacityAnimator { target: dust; from: 0.4; to: 1; duration: 180 }
            OpacityAnimator { target: dust; from: 1; to: 0.4; duration: 180 }
        }
    }
    Item {
        id: body

        SkinableImage {
            x: -width / 2
            y: -height + 6
            address: "derby/horse " + horse.color
            transform: Scale { origin.x: 60; xScale: horse.side }
        }
        Caption {
            x: -15 * horse.side - 14
            y: -54
            width: 28
            height: 22
            text: horse.number || ""
            size: 22
            color: horse.colors.saddle
        }
        RaceDriver { x: 2 * horse.side - width / 2; y: -122; width: 44; userId: horse.userId; own: horse.own }
        SequentialAnimation {
            running: horse.gallops && horse.visible
            loops: Animation.Infinite
            alwaysRunToEnd: true

            ParallelAnimation {
                YAnimator { target: body; from: 0; to: -7; duration: 130; easing.type: Easing.OutQuad }
                RotationAnimator { target: body; from: 3 * horse.side; to: -4 * horse.side; duration: 130 }
            }
            ParallelAnimation {
                YAnimator { target: body; from: -7; to: 0; duration: 130; easing.type: Easing.InQuad }
                RotationAnimator { target: body; from: -4 * horse.side; to: 3 * horse.side; duration: 130 }
            }
        }
    }
}

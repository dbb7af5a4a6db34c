pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// A player's round picture with what they wear: a wreath as its frame, a hat, and an effect that floats around it.
Item {
    id: avatar

    /// AvatarData, or an object with the same members.
    property alias player: look.player
    /// Without a player it follows the signed-in one; else it shows nobody then.
    property alias own: look.own
    readonly property alias picture: image
    /// What the addresses of the division's rings begin with; without it there is none.
    property string ring
    /// How large the hat is and how far it is raised, in widths of the picture.
    property real hatSize: 0.62
    property real hatLift: 0

    component Motif: Image {
        required property var bundle
        source: bundle.contents.cosmetic ?? ""
        sourceSize.width: width > 100 ? 256 : 128
        sourceSize.height: width > 100 ? 256 : 128
        height: width
        mipmap: true
    }

    implicitWidth: Theme.measure.avatar
    implicitHeight: width

    AvatarLook { id: look }
    DlcBundle { id: hat; address: look.hat }
    DlcBundle { id: frame; address: look.frame }
    DlcBundle { id: effect; address: look.effect }

    Plate {
        look: "disc"
        visible: !image.ready
        anchors.fill: parent

        SkinableImage {
            address: look.nobody ? "avatars/unknown" : look.picture === "" || image.hasFailed ? "avatars/fox" : ""
            anchors.centerIn: parent
            width: parent.width * 0.8
            height: width
        }
    }
    RemoteImage {
        id: image
        url: look.picture
        anchors.fill: parent
        fills: true
        radius: width / 2
    }
    SkinableImage {
        address: avatar.ring && look.division > 0 ? avatar.ring + look.division : ""
        anchors.centerIn: parent
        width: parent.width * 1.26
        height: width
    }
    Repeater {
        model: frame.ready ? 12 : 0

        Motif {
            required property int index
            readonly property real angle: index * Math.PI / 6
            bundle: frame
            width: avatar.width * 0.27
            x: (avatar.width - width) / 2 + Math.sin(angle) * avatar.width * 0.5
            y: (avatar.height - height) / 2 - Math.cos(angle) * avatar.height * 0.5
            rotation: index * 30
        }
    }
    Repeater {
        model: effect.ready ? 3 : 0

        Motif {
            id: floating
            required property int index
            bundle: effect
            width: avatar.width * [0.36, 0.28, 0.22][index]
            x: avatar.width * [-0.14, 0.82, 0.66][index]
            y: avatar.height * [0.62, 0.5, 0.86][index]

            SequentialAnimation on scale {
                loops: 6 // then it rests, as the screen does
                NumberAnimation { to: 1.15; duration: 900 + floating.index * 170; easing.type: Easing.InOutSine }
                NumberAnimation { to: 1; duration: 900 + floating.index * 170; easing.type: Easing.InOutSine }
            }
        }
    }
    Motif {
        bundle: hat
        width: avatar.width * avatar.hatSize
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.horizontalCenterOffset: avatar.width * 0.1
        y: -height * 0.62 - avatar.width * avatar.hatLift
        rotation: 12
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// A player's round picture, with the level and the way to the next one around it.
Item {
    id: avatar

    /// A picture of ours; without one the player's own is shown, with what they wear.
    property string address
    /// AvatarData, or an object with the same members.
    property var player
    property string level
    /// Below 0: no ring.
    property real progress: -1
    property bool own: false
    /// As in Avatar.
    property string ring

    implicitWidth: Theme.measure.avatar
    height: width

    ProgressRing {
        anchors.fill: parent
        visible: avatar.progress >= 0
        progress: avatar.progress
        thickness: avatar.width * 0.09
    }
    Plate {
        look: avatar.own ? "disc own" : "disc"
        anchors.fill: parent
        anchors.margins: avatar.progress < 0 ? 0 : avatar.width * 0.13

        SkinableImage {
            address: avatar.address || (avatar.own || avatar.player !== undefined ? "" : "avatars/unknown")
            anchors.centerIn: parent
            width: parent.width * 0.8
            height: width
        }
        Repeater {
            model: avatar.address === "" && (avatar.own || avatar.player !== undefined) ? 1 : 0

            Avatar {
                anchors.fill: parent
                anchors.margins: 2
                player: avatar.player
                own: avatar.own
                ring: avatar.ring
            }
        }
    }
    Badge {
        text: avatar.level
        kind: Badge.Best
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: parent.bottom
        anchors.bottomMargin: -6
    }
}

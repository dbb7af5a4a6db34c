import QtQuick
import Casino.Ui

/// The player's picture with the level around it. It leads to the profile.
TapPlate {
    id: player

    /// Without the name there is room for other things.
    property bool withName: true

    implicitWidth: withName ? 184 : avatar.width
    implicitHeight: avatar.height
    onTapped: PlayerLinks.openProfile()

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("topbar.profile", {name: UserData.userName, level: UserData.level})
    Accessible.onPressAction: player.click()

    AvatarDisc {
        id: avatar
        width: 60
        height: 60
        level: UserData.level
        progress: UserData.levelProgress
        own: true

        RewardPlace { anchors.fill: parent }
        Plate {
            look: "dot"
            visible: PlayerLinks.hasSupportMessage
            width: 16
            height: 16
            x: avatar.width - width
        }
    }
    Caption {
        visible: player.withName
        x: avatar.width + 18
        y: 8
        width: Math.min(implicitWidth, player.width - x)
        text: UserData.userName
        color: Ink.main
        size: 17
        elides: implicitWidth > 1.2 * (player.width - x) // a little too long: it shrinks
    }
    ProgressBar {
        visible: player.withName
        x: avatar.width + 18
        y: 34
        width: 104
        height: 12
        progress: UserData.levelProgress
    }
}

import QtQuick
import Casino.Clubs
import Casino.Ui

/// A member's framed portrait. The leader wears the crown.
Item {
    id: portrait

    property clubMemberCard member
    readonly property alias name: person.name

    implicitWidth: 110
    implicitHeight: 140
    opacity: member.confirmed ? 1 : 0.55

    KnownPlayer { id: person; userId: portrait.member.userId }
    SkinableImage { anchors.fill: parent; address: portrait.member.leader ? "clubs/frame leader" : "clubs/frame" }
    Avatar {
        anchors.horizontalCenter: parent.horizontalCenter
        y: portrait.height * 0.09
        width: portrait.height * 0.5
        height: width
        player: person.player
    }
    SkinableImage {
        visible: portrait.member.leader
        anchors.horizontalCenter: parent.horizontalCenter
        y: -height * 0.55
        width: portrait.width * 0.46
        height: width
        address: "icons/crown"
    }
    SkinableImage {
        visible: portrait.member.contributor
        x: portrait.width - width + 4
        y: -6
        width: 34
        height: 34
        address: "clubs/icons/best"
    }
    NameLabel {
        x: 12 // inside its frame
        y: portrait.height * 0.66
        width: portrait.width - 2 * x
        text: person.name || Tr.text("clubs.someone")
        color: AssetManager.color("clubs/palette/cloth")
        font.pixelSize: Theme.size.small
        horizontalAlignment: Text.AlignHCenter
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: portrait.height * 0.81
        spacing: 5

        SkinableImage {
            width: 12
            height: 12
            anchors.verticalCenter: parent.verticalCenter
            address: portrait.member.online ? "clubs/icons/online" : "clubs/icons/offline"
        }
        Caption {
            width: Math.min(implicitWidth, portrait.width - 34)
            height: 20
            text: portrait.member.requested ? Tr.text("clubs.asks") : Tr.text(portrait.member.online ? "clubs.online" : "clubs.offline")
            color: AssetManager.color("clubs/palette/clothSoft")
            family: Theme.font.text
            size: Theme.size.least
        }
    }
}

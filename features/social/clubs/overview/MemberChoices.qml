pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.Ui

/// What the leader can do with a member, in a small menu beside the row's dots. A tap elsewhere closes it.
TapPlate {
    id: menu

    property string userId
    property string userName
    /// The middle of the dots.
    property point from
    readonly property bool above: from.y + 40 + box.height > height

    function openFor(row: MemberRow) {
        userId = row.member.userId;
        userName = row.name;
        from = row.mapToItem(menu, row.width - 36, row.height / 2);
        visible = true;
    }

    visible: false
    animate: false
    clickSound: false
    solid: true
    onTapped: visible = false

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("div.close")
    Accessible.onPressAction: menu.click()

    component Choice: TapPlate {
        id: choice

        property alias picture: picture.address
        property alias text: label.text
        property alias color: label.color

        signal chosen

        width: 242
        height: 64
        animate: false
        onTapped: {
            menu.visible = false;
            chosen();
        }

        Accessible.role: Accessible.Button
        Accessible.name: text + ": " + menu.userName
        Accessible.onPressAction: choice.click()

        SkinableImage { id: picture; x: 18; anchors.verticalCenter: parent.verticalCenter; width: 34; height: 34 }
        Label {
            id: label
            x: 68
            width: choice.width - x - 14
            anchors.verticalCenter: parent.verticalCenter
            font.pixelSize: Theme.size.tile
        }
    }

    Rectangle {
        x: box.x
        y: box.y + 6
        width: box.width
        height: box.height
        radius: 18
        color: Theme.color.ground
        opacity: 0.6
    }
    Plate {
        look: "bubble own tail"
        x: menu.from.x - 9
        y: menu.above ? menu.from.y - 40 : menu.from.y + 26
        width: 18
        height: 18
        rotation: 45
    }
    Plate {
        id: box
        look: "bubble own"
        x: Math.min(menu.width - width, menu.from.x - width + 36)
        y: menu.above ? menu.from.y - 30 - height : menu.from.y + 32
        width: 242
        height: choices.height

        Column {
            id: choices

            Choice { picture: "icons/crown"; text: Tr.text("clubs.make_leader"); onChosen: ClubMembership.makeClubLeader(menu.userId) }
            Choice {
                picture: "clubs/icons/door"
                text: Tr.text("clubs.remove_member")
                color: Ink.danger
                onChosen: ClubMembership.kickMember(menu.userId)
            }
        }
        Rectangle { x: 16; y: 64; width: parent.width - 32; height: 1; color: Ink.quiet; opacity: 0.5 }
    }
}

import QtQuick
import Casino.Profile
import Casino.Ui

/// The player's own screen: four views, and the menu that leads through them.
FeatureScene {
    id: scene

    readonly property var rooms: [
        {name: "0", picture: "avatars/fox", text: "profile.title"},
        {name: "1", picture: "profile/hat", text: "profile.avatar"},
        {name: "2", picture: "profile/keys", text: "profile.account"},
        {name: "3", picture: "profile/card", text: "profile.personal"}
    ]
    property int current: Profile.firstView(String(parameter.startView ?? ""))

    /// Taking the keys from a field ends its edit, which saves it.
    function show(view: int) {
        forceActiveFocus();
        current = view;
    }

    title: Tr.text("profile.title")
    backdrop: "profile/room"
    apart: true
    drawingShift: narrower * 0.49
    header: [
        Item {
            anchors { right: jokers.left; rightMargin: Theme.space.card; verticalCenter: parent.verticalCenter }
            width: 36
            height: 36
            visible: opacity > 0
            opacity: Profile.personal.busy || Profile.room.busy || Profile.upload.uploading.busy ? 1 : 0

            Accessible.role: Accessible.Indicator
            Accessible.name: Tr.text("profile.updating")

            Behavior on opacity {
                NumberAnimation { duration: Theme.motion.hide }
            }
            BusyRing { anchors.fill: parent }
        },
        WalletJoker { id: jokers; width: 164; anchors { right: parent.right; verticalCenter: parent.verticalCenter } }
    ]
    world: [
        ProfileView { distance: 0 - scene.current; onAvatarWanted: scene.show(1) },
        AvatarView { distance: 1 - scene.current },
        AccountView { distance: 2 - scene.current },
        PersonalView { distance: 3 - scene.current },
        SideRail {
            lying: scene.narrower > 0
            x: 24
            y: lying ? 82 : 92
            width: lying ? parent.width - 48 : 116
            height: lying ? 68 : 604
            rooms: scene.rooms
            current: scene.current
            onChosen: name => scene.show(Number(name))
        }
    ]
    Component.onCompleted: Profile.enterProfile()
    onClosing: {
        show(current);
        Profile.leaveProfile(current);
    }

    ToastMessage { parent: scene }
}

import QtQuick
import Casino.Profile
import Casino.Ui

/// The player's id, which a tap copies.
TapPlate {
    id: button

    property string prefix

    look: "tray"
    implicitWidth: 280
    implicitHeight: Theme.measure.touch
    onTapped: {
        Profile.copyUserId();
        mark.restart();
    }

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("profile.copy_id")
    Accessible.onPressAction: button.click()

    NameLabel {
        x: Theme.space.inner
        width: sign.x - x - 4
        anchors.verticalCenter: parent.verticalCenter
        text: mark.running ? Tr.text("profile.copied") : button.prefix + UserData.id
        color: mark.running ? Ink.done : Ink.soft
        font.pixelSize: Theme.size.small
        horizontalAlignment: Text.AlignHCenter
    }
    SkinableImage {
        id: sign
        visible: !mark.running
        x: button.width - width - 10
        anchors.verticalCenter: parent.verticalCenter
        width: 30
        height: 30
        address: "profile/copy"
    }
    Tick { id: tick; visible: mark.running; anchors.fill: sign }
    SequentialAnimation {
        id: mark
        NumberAnimation { target: tick; property: "scale"; from: 0; to: 1; duration: Theme.motion.popupIn; easing.type: Easing.OutBack }
        PauseAnimation { duration: 4000 }
    }
}

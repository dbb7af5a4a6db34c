import QtQuick
import Casino.Ui

Item {
    LoadingRows { x: 24; y: 92; width: 600 }
    Panel {
        x: 656
        y: 92
        width: 600
        height: 604
        EmptyState {
            anchors.centerIn: parent
            title: Words.say("No friends here yet")
            text: Words.say("Invite one and both of you get 100,000 chips.")
            action: Words.say("Invite")
        }
    }
}

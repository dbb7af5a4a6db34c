import QtQuick
import Casino.Ui

/// A game that takes long can be left, and so can one that had to be opened anew.
Column {
    id: hint

    property bool waiting: false

    spacing: Theme.space.card
    opacity: late || waiting && BaseScenes.interrupted ? 1 : 0
    visible: opacity > 0

    property bool late: false

    onWaitingChanged: late = false

    Behavior on opacity { NumberAnimation { duration: Theme.motion.screen } }

    Timer {
        interval: 5000
        running: hint.waiting
        onTriggered: hint.late = true
    }
    Well { // the art of some games is light there
        anchors.horizontalCenter: parent.horizontalCenter
        width: words.implicitWidth + 2 * Theme.space.card
        height: words.implicitHeight + Theme.space.card

        Label {
            id: words
            anchors.centerIn: parent
            text: Tr.text(BaseScenes.interrupted ? "play.interrupted" : "play.still_opening")
        }
    }
    DefaultButton {
        id: home
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.max(implicitWidth, 340)
        text: Tr.text("play.to_lobby")
        onClicked: BaseScenes.goToLobbyScene()

        SequentialAnimation {
            running: hint.late
            ScaleAnimator { target: home; to: 1.05; duration: 250; easing.type: Easing.OutQuad }
            ScaleAnimator { target: home; to: 1; duration: 250; easing.type: Easing.InOutQuad }
        }
    }
}

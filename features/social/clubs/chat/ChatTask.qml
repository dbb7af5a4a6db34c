import QtQuick
import Casino.Clubs
import Casino.Ui

/// A finished task leads to its reward, as long as that waits.
Plate {
    id: task

    required property ChatRow line
    readonly property clubChatRow record: line.record

    look: "tile sky"
    implicitHeight: Math.max(66, words.height + 20)

    SkinableImage { x: 12; anchors.verticalCenter: parent.verticalCenter; width: 54; height: 54; address: "icons/key" }
    Column {
        id: words
        x: 84
        width: button.x - x - 12
        anchors.verticalCenter: parent.verticalCenter

        NewsText { width: parent.width; row: task.record }
        Label {
            visible: task.record.open
            width: parent.width
            text: Tr.text("clubs.task_collect_bubble")
            color: Ink.soft
            font.pixelSize: Theme.size.small
        }
    }
    DefaultButton {
        id: button
        x: task.width - width - 14
        width: 160
        height: 48
        anchors.verticalCenter: parent.verticalCenter
        text: Tr.text("clubs.to_task")
        disabled: !task.record.open
        onClicked: task.line.challengeWanted()
    }
}

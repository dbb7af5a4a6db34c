import QtQuick
import Casino.Clubs
import Casino.Ui

/// How far the club's task is, while the player plays for it. A finished one waits in the club.
Toast {
    property int quarters
    readonly property bool done: quarters === 4

    width: done ? 520 : 400
    icon: "clubs/challenge/vault/img_safe_1"
    text: done ? Tr.text("clubs.task_done") : Tr.text("clubs.task_progress", {percent: quarters * 25})
    action: done ? Tr.text("clubs.collect") : ""
    onClicked: Clubs.openFeature("challenges")
}

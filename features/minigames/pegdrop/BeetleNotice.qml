import QtQuick
import Casino.PegDrop
import Casino.Ui

/// Another beetle has come. A tap leads to the tomb.
Toast {
    id: notice

    property int bugsCollected
    property int bugsNeeded

    text: Tr.text(bugsCollected >= 3 ? "zudezuziv.notification_spin_desc" : bugsCollected === 2 ? "zudezuziv.notification_need_desc" : "zudezuziv.notification_need_multi_desc", {amount: bugsNeeded})
    implicitWidth: 470
    implicitHeight: 124
    action: " "
    Accessible.name: text
    onClicked: PegDrop.openGameScene()

    Row {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 8 }
        spacing: Theme.space.tile

        Repeater {
            model: 3

            SkinableImage {
                required property int index
                width: 46
                height: 51
                address: index < notice.bugsCollected ? "zudezuziv/beetle" : "zudezuziv/beetle outline"
            }
        }
    }
}

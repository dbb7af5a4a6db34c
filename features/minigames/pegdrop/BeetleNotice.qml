pragma ComponentBehavior: Bound

import QtQuick
import Casino.PegDrop
import Casino.Ui

/// Another beetle has come. A tap leads to the tomb.
Toast {
    id: notice

    property int bugsCollected
    property int bugsNeeded

    readonly property string news: Tr.text(
        bugsNeeded <= 0 ? "zudezuziv.notification_spin_desc"
            : bugsNeeded === 1 ? "zudezuziv.notification_need_desc"
            : "zudezuziv.notification_need_multi_desc",
        {amount: bugsNeeded}
    )
    implicitWidth: 470
    implicitHeight: 134
    interactable: true
    Accessible.role: Accessible.Button
    Accessible.name: news
    onClicked: PegDrop.openGameScene()

    Label {
        x: 22
        y: 10
        width: parent.width - 44
        height: 56
        text: Tr.text("zudezuziv.title") + ": " + notice.news
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }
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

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
    implicitWidth: 600
    action: Tr.text("div.show")
    Accessible.name: news + ", " + action
    onClicked: PegDrop.openGameScene()

    Row {
        id: beetles
        x: 16
        anchors.verticalCenter: parent.verticalCenter
        spacing: 4

        Repeater {
            model: 3

            SkinableImage {
                required property int index
                width: 36
                height: 40
                address: index < notice.bugsCollected ? "zudezuziv/beetle" : "zudezuziv/beetle outline"
            }
        }
    }
    Label {
        x: beetles.x + beetles.width + 12
        width: notice.width - x - 108
        height: notice.height
        text: Tr.text("zudezuziv.title") + ": " + notice.news
        verticalAlignment: Text.AlignVCenter
        fontSizeMode: Text.FixedSize
    }
}

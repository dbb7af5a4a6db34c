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
    implicitWidth: 520
    implicitHeight: 134
    action: Tr.text("div.show")
    Accessible.name: news + ", " + action
    onClicked: PegDrop.openGameScene()

    Column {
        x: 22
        width: notice.width - 130
        anchors.verticalCenter: parent.verticalCenter
        spacing: 4

        Label {
            width: parent.width
            height: 56
            text: Tr.text("zudezuziv.title") + ": " + notice.news
            verticalAlignment: Text.AlignVCenter
        }
        Row {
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
}

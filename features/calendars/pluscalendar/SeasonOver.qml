pragma ComponentBehavior: Bound

import QtQuick
import Casino.PlusCalendar
import Casino.Ui

/// The last goal is over: what waits, and how to get the rest of it.
Panel {
    id: layer

    readonly property var free: RewardHelper.of(PlusCalendar.today.free)
    readonly property var plus: RewardHelper.of(PlusCalendar.today.plus)
    readonly property bool fitsOneRow: free.length + plus.length < 4

    signal closed

    TapArea {}
    SkinableImage { x: (parent.width - width) / 2; y: 28; width: 150; height: 150; address: "icons/gift" }
    Headline {
        x: 16
        y: 188
        width: parent.width - 32
        text: Tr.text(PlusCalendar.key("over"))
        font.pixelSize: Theme.size.amount
        color: Ink.value
        horizontalAlignment: Text.AlignHCenter
    }
    Paragraph {
        x: 16
        y: 236
        width: parent.width - 32
        text: Tr.text(PlusCalendar.key("over_text"))
        horizontalAlignment: Text.AlignHCenter
    }
    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: layer.fitsOneRow ? 322 : 308
        spacing: Theme.space.row

        Repeater {
            model: layer.fitsOneRow ? [layer.free.concat(layer.plus)] : [layer.free.slice(0, 4), layer.plus.slice(0, 4)]

            Row {
                id: row

                required property var modelData

                anchors.horizontalCenter: parent?.horizontalCenter
                spacing: Theme.space.row

                Repeater {
                    model: row.modelData

                    RewardTile {
                        required property var modelData

                        width: layer.fitsOneRow ? 108 : 86
                        height: layer.fitsOneRow ? 130 : 104
                        reward: modelData
                    }
                }
            }
        }
    }
    DefaultButton {
        x: 20
        y: parent.height - 84
        width: parent.width - 40
        height: 64
        kind: DefaultButton.Primary
        text: Tr.text(PlusCalendar.key("show_all"))
        onClicked: layer.closed()
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.PlusCalendar
import Casino.Ui

/// The last goal is over: what waits, and how to get the rest of it.
Panel {
    id: layer

    readonly property var free: RewardHelper.of(PlusCalendar.today.free)
    readonly property var plus: RewardHelper.of(PlusCalendar.today.plus)

    signal closed

    MouseArea { anchors.fill: parent }
    SkinableImage { x: (parent.width - width) / 2; y: 28; width: 150; height: 150; address: "icons/gift" }
    Headline { x: 16; y: 188; width: parent.width - 32; text: Tr.text(PlusCalendar.key("over")); font.pixelSize: Theme.size.amount; color: Ink.value; horizontalAlignment: Text.AlignHCenter }
    Paragraph { x: 16; y: 236; width: parent.width - 32; text: Tr.text(PlusCalendar.key("over_text")); horizontalAlignment: Text.AlignHCenter }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 322
        spacing: Theme.space.row

        Repeater {
            model: layer.free.concat(layer.plus).slice(0, 3)

            RewardTile {
                required property var modelData

                width: 108
                height: 130
                reward: modelData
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

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Signs that flip, each in a cell of its own.
Row {
    id: board

    property string text
    property real size: 68

    spacing: 4
    Accessible.role: Accessible.StaticText
    Accessible.name: text

    Repeater {
        model: board.text.length

        Item {
            id: cell

            required property int index
            readonly property string sign: board.text[index] ?? ""
            readonly property bool digit: sign >= "0" && sign <= "9"

            width: digit ? board.size * 0.78 : sign.trim() === "" ? board.size * 0.14 : sign === ":" ? board.size * 0.26 : board.size * 0.52
            height: board.size * 1.24

            Plate {
                visible: cell.digit
                look: "card"
                anchors.fill: parent

                Caption { anchors.fill: parent; text: cell.sign; size: board.size; color: Ink.main }
            }
            Caption { visible: !cell.digit; anchors.fill: parent; text: cell.sign; size: board.size; color: Theme.inkOn("well").main }
            Rectangle { visible: cell.digit; y: parent.height / 2 - 1; width: parent.width; height: 2; color: Theme.color.track }
        }
    }
}

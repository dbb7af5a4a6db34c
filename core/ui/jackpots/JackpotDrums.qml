pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// An amount on drums, a digit each.
Row {
    id: drums

    property string text
    /// Size of the digits.
    property real digit: 28

    spacing: 2

    Repeater {
        model: drums.text.length

        Plate {
            id: drum

            required property int index
            readonly property string letter: drums.text[index] ?? ""
            readonly property bool isDigit: letter >= "0" && letter <= "9"

            look: isDigit ? "drum" : ""
            width: isDigit ? Math.round(drums.digit * 0.86) : Math.round(drums.digit * 0.2)
            height: Math.round(drums.digit * 1.34)

            Headline {
                anchors.centerIn: parent
                anchors.verticalCenterOffset: drums.digit * Theme.font.baseline
                text: drum.letter
                color: Theme.inkOn("drum").value
                font.pixelSize: drums.digit
            }
        }
    }
}

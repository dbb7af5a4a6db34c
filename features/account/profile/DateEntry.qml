pragma ComponentBehavior: Bound

import QtQuick
import Casino.Profile
import Casino.Ui

/// A drum of the date picker. Its number can be typed too.
Column {
    id: entry

    required property DateDrums drums
    required property int part
    required property string name
    readonly property var numbers: drums.numbers[part]

    /// Takes over what has been typed.
    function finish() {
        drums.type(part, input.text === numbers[1] ? "" : input.text);
    }

    spacing: Theme.space.row
    onNumbersChanged: {
        if (input.text !== numbers[1])
            roll.restart();
        input.text = numbers[1];
    }

    Label { width: entry.width; text: entry.name; color: Ink.soft; horizontalAlignment: Text.AlignHCenter }
    Plate {
        id: drum

        look: "tray"
        width: entry.width
        height: 220

        DragHandler {
            /// The numbers that the finger has come past.
            readonly property int way: active ? Math.round((centroid.position.y - centroid.pressPosition.y) / 40) : 0
            property int turned: 0

            target: null
            xAxis.enabled: false
            onWayChanged: {
                if (active) {
                    drum.forceActiveFocus(); // what was being typed counts first
                    entry.drums.step(entry.part, way - turned);
                }
                turned = way;
            }
        }
        DateStep { width: entry.width; drums: entry.drums; part: entry.part; partName: entry.name; by: 1 }
        DateStep { y: parent.height - height; width: entry.width; drums: entry.drums; part: entry.part; partName: entry.name; by: -1 }
        Plate {
            look: input.activeFocus ? "field focus" : "own"
            anchors.centerIn: parent
            width: entry.width - 8
            height: 72

            TextInput {
                id: input
                anchors.fill: parent
                color: Ink.main
                selectionColor: Theme.color.focus
                font.family: Theme.font.display
                font.pixelSize: Theme.size.big
                horizontalAlignment: TextInput.AlignHCenter
                verticalAlignment: TextInput.AlignVCenter
                inputMethodHints: Qt.ImhDigitsOnly
                validator: RegularExpressionValidator { regularExpression: /[0-9]{0,4}/ }
                onActiveFocusChanged: activeFocus ? selectAll() : entry.finish()
                // Or a finger that is lifted would leave the old number there, and no room for another.
                onSelectedTextChanged: if (activeFocus && text === entry.numbers[1]) selectAll()
                onAccepted: entry.finish()

                Accessible.role: Accessible.EditableText
                Accessible.name: entry.name

                NumberAnimation on scale {
                    id: roll
                    running: false
                    from: 0.7
                    to: 1
                    duration: Theme.motion.release
                    easing.type: Easing.OutBack
                }
            }
        }
    }
}

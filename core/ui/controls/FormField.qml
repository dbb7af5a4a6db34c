pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// A line to type in, with its label above and one line for a hint or an error below.
Item {
    id: field

    property string label
    property alias text: input.text
    property string placeholder
    property string hint
    /// Says what is wrong and how to mend it.
    property string error
    property bool accepted: false
    /// The look of an error, where something else says what it is.
    property bool refused: fault !== ""
    property bool secret: false
    property alias maximumLength: input.maximumLength
    property alias inputMethodHints: input.inputMethodHints
    property alias validator: input.validator
    property alias readOnly: input.readOnly
    readonly property alias editing: input.activeFocus

    /// Its own, until something is typed: it was left empty.
    property bool isMissing: false
    readonly property string fault: error || (isMissing ? Tr.text("div.fill_in") : "")

    signal edited
    signal confirmed

    function begin() {
        input.forceActiveFocus();
    }
    /// For a main button that still needs it.
    function ask() {
        isMissing = true;
        begin();
    }

    implicitWidth: 348
    implicitHeight: ground.y + ground.height + (note.text ? note.height + 8 : 0)

    Label {
        id: title
        x: 4
        width: field.width - 8
        text: field.label
        visible: text !== ""
        color: Ink.soft
        font.pixelSize: Theme.size.small
    }
    Plate {
        id: ground
        look: field.refused ? "field error" : input.activeFocus ? "field focus" : "field"
        y: field.label ? title.height + 6 : 0
        width: field.width
        height: Theme.measure.field

        TextInput {
            id: input
            anchors.fill: parent
            anchors.leftMargin: 18
            anchors.rightMargin: tail.visible || eye.visible ? 56 : 18
            verticalAlignment: TextInput.AlignVCenter
            clip: true
            color: Ink.main
            selectionColor: Theme.color.focus
            selectByMouse: true
            font.family: Theme.font.text
            font.pixelSize: Theme.size.tile
            echoMode: field.secret && !eye.isOpen ? TextInput.Password : TextInput.Normal
            passwordCharacter: "●"
            onTextEdited: field.edited()
            onTextChanged: {
                field.isMissing = false;
                if (!activeFocus)
                    cursorPosition = 0;
            }
            // Who doesn't write reads a long text from its beginning, and who comes back goes on at its end.
            onActiveFocusChanged: cursorPosition = activeFocus ? length : 0
            onAccepted: field.confirmed()

            Accessible.role: Accessible.EditableText
            Accessible.name: field.label || field.placeholder

            cursorDelegate: Rectangle {
                width: 2.5
                color: Ink.value
                visible: input.cursorVisible

                SequentialAnimation on opacity {
                    running: input.activeFocus
                    loops: Animation.Infinite
                    PropertyAction { value: 1 }
                    PauseAnimation { duration: 550 }
                    PropertyAction { value: 0 }
                    PauseAnimation { duration: 450 }
                }
            }
        }
        Label {
            anchors.fill: input
            verticalAlignment: Text.AlignVCenter
            text: field.placeholder
            visible: input.text === "" && input.preeditText === ""
            color: Ink.quiet
            font.pixelSize: Theme.size.text
        }
        Tick {
            id: tail
            visible: field.accepted && !field.fault && !field.secret
            anchors.verticalCenter: parent.verticalCenter
            x: parent.width - 44
            width: 28
            height: 28
        }
        TapPlate {
            id: eye

            property bool isOpen: false

            visible: field.secret
            anchors.verticalCenter: parent.verticalCenter
            x: parent.width - 50
            width: 36
            height: 36
            onTapped: isOpen = !isOpen

            Accessible.role: Accessible.Button
            Accessible.name: Tr.text(eye.isOpen ? "div.hide" : "div.show")
            Accessible.onPressAction: eye.click()

            Glyph {
                name: eye.isOpen ? "eye closed" : "eye"
                color: Ink.soft
                anchors.centerIn: parent
                width: 30
                height: 30
                thickness: 0.1
            }
        }
    }
    Plate {
        id: sign
        look: "alert"
        visible: field.fault !== ""
        x: 4
        y: ground.y + ground.height + 8
        width: 18
        height: 18

        Glyph {
            name: "alert"
            color: Ink.main
            anchors.centerIn: parent
            width: 11
            height: 11
            thickness: 0.2
        }
    }
    Label {
        id: note
        x: sign.visible ? 30 : 4
        y: ground.y + ground.height + 7
        width: field.width - x - 4
        text: field.fault || field.hint
        color: field.fault ? Ink.danger : Ink.quiet
        font.pixelSize: 15
    }
}

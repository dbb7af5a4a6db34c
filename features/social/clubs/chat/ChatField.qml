import QtQuick
import Casino.Clubs
import Casino.Ui

/// Where the player writes.
Item {
    id: field

    signal sent

    function send() {
        if (input.text.trim() === "")
            return;
        const text = input.text;
        input.clear();
        ClubChat.postMessage(text);
        sent();
    }

    implicitHeight: Theme.measure.field

    Plate {
        look: input.activeFocus ? "field focus" : "field"
        width: field.width - button.width - 12
        height: field.height

        TextInput {
            id: input
            x: 18
            width: left.x - x - 8
            height: parent.height
            verticalAlignment: TextInput.AlignVCenter
            clip: true
            color: Ink.main
            selectionColor: Theme.color.focus
            selectByMouse: true
            font.family: Theme.font.text
            font.pixelSize: Theme.size.text
            onTextChanged: {
                const fitting = ClubChat.fitting(text);
                if (fitting !== text)
                    text = fitting;
            }
            onAccepted: field.send()

            Accessible.role: Accessible.EditableText
            Accessible.name: Tr.text("clubs.chat_write")
        }
        Label {
            visible: input.text === "" && input.preeditText === ""
            x: 18
            width: left.x - x - 8
            anchors.verticalCenter: parent.verticalCenter
            text: Tr.text("clubs.chat_write")
            color: Ink.quiet
        }
        Label {
            id: left
            x: parent.width - width - 16
            anchors.verticalCenter: parent.verticalCenter
            text: Tr.text("clubs.chat_left", {amount: ClubChat.charactersLeft(input.text)})
            color: Ink.quiet
            font.pixelSize: Theme.size.small
            wrapMode: Text.NoWrap
        }
    }
    DefaultButton {
        id: button
        x: field.width - width
        width: Math.max(120, implicitWidth)
        height: field.height
        text: Tr.text("clubs.chat_send")
        onClicked: field.send()
    }
    Connections {
        target: ClubChat

        // A message that comes back goes before what was typed meanwhile.
        function onReturned(text: string) {
            input.insert(0, input.text === "" ? text : text + " ");
        }
        function onArrived(text: string) {
            if (input.text === text)
                input.clear();
        }
    }
}

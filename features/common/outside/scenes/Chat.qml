pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// A chat with the support, which answers after a moment.
PopupScene {
    id: scene

    function send() {
        if (message.text.trim() === "")
            return;
        said.append({ text: message.text, mine: true });
        message.text = "";
        answer.restart();
    }

    title: Tr.text("outside.support")

    ListModel {
        id: said
        Component.onCompleted: append({ text: Tr.text("outside.support_hello"), mine: false })
    }
    Timer {
        id: answer
        interval: 2500
        onTriggered: said.append({ text: Tr.text("outside.support_answer"), mine: false })
    }
    Repeater {
        model: said

        Item {
            id: line
            required property string text
            required property bool mine
            width: parent.width
            height: bubble.height

            Bubble {
                id: bubble
                x: line.mine ? line.width - width - 8 : 8
                maximumWidth: 380
                from: line.mine ? "" : Tr.text("outside.support")
                text: line.text
            }
        }
    }
    FormField {
        id: message
        width: parent.width
        label: Tr.text("outside.write")
        onConfirmed: scene.send()
    }
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        height: Theme.measure.big
        text: Tr.text("outside.send")
        onClicked: scene.send()
    }
}

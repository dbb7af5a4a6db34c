pragma ComponentBehavior: Bound

import QtQuick
import Casino.Framework
import Casino.Outside
import Casino.Ui

/// A chat with the support, which answers after a moment.
PopupScene {
    id: scene

    function send() {
        if (message.text.trim() === "")
            return;
        conversation.write(message.text.trim());
        message.text = "";
    }

    title: Tr.text("outside.support")

    SupportConversation {
        id: conversation
        onNotSent: text => {
            message.text = message.text || text;
            Notifications.showFailure();
        }
    }
    ListView {
        id: said
        width: parent.width
        height: 300
        spacing: Theme.space.tile
        clip: true
        boundsBehavior: Flickable.StopAtBounds
        model: RecordModel { records: conversation.lines }
        onContentHeightChanged: if (!moving) positionViewAtEnd()

        delegate: Item {
            id: line
            required property supportLine record
            width: said.width
            height: bubble.height

            Bubble {
                id: bubble
                x: line.record.own ? line.width - width - 8 : 8
                maximumWidth: 380
                from: line.record.own ? "" : Tr.text("outside.support")
                text: line.record.own ? line.record.text : Tr.text(line.record.text)
            }
        }
    }
    FormField {
        id: message
        width: parent.width
        label: Tr.text("outside.write")
        maximumLength: 500
        onConfirmed: scene.send()
    }
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        height: Theme.measure.big
        text: Tr.text("outside.send")
        onClicked: scene.send()
    }
}

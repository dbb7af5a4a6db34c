pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs

/// A line of the chat, with the face of its kind.
Loader {
    id: line

    required property clubChatRow record
    readonly property string kind: record.view

    signal challengeWanted

    ListView.onPooled: visible = false
    ListView.onReused: visible = true
    onKindChanged: setSource("Chat" + kind + ".qml", {line: line, width: Qt.binding(() => line.width)})
}

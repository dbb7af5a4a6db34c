import QtQuick
import Casino.Clubs
import Casino.Ui

/// Something that happened in the club, or to one of its members elsewhere.
Plate {
    id: news

    required property ChatRow line
    readonly property clubChatRow record: line.record

    look: "tray"
    implicitHeight: Math.max(44, words.height + 18)

    SkinableImage { x: 12; anchors.verticalCenter: parent.verticalCenter; width: 36; height: 36; address: news.record.picture }
    SkinableImage { x: 36; y: parent.height / 2 + 2; width: 18; height: 18; address: news.record.state }
    NewsText {
        id: words
        x: 58
        width: news.width - x - (sum.visible ? sum.width + 12 : 0) - 76
        anchors.verticalCenter: parent.verticalCenter
        row: news.record
        color: Ink.soft
    }
    Amount {
        id: sum
        visible: text !== ""
        x: news.width - width - 76
        anchors.verticalCenter: parent.verticalCenter
        text: news.record.amount
    }
    Label {
        x: news.width - width - 16
        anchors.verticalCenter: parent.verticalCenter
        text: news.record.time
        color: Ink.quiet
        font.pixelSize: Theme.size.least
        wrapMode: Text.NoWrap
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.Ui

/// What a member has written. The player's own words stand at the right.
Item {
    id: post

    required property ChatRow line
    readonly property clubChatRow record: line.record
    readonly property bool own: record.userId === Clubs.userId

    implicitHeight: Math.max(60, bubble.height)

    KnownPlayer { id: author; userId: post.record.userId }
    AvatarDisc {
        id: face
        x: post.own ? post.width - width : 0
        width: 52
        player: author.player
    }
    TextMetrics { id: words; font: said.font; text: said.text }
    TextMetrics { id: called; font: name.font; text: name.text }
    SkinableImage {
        x: face.x + 38
        y: 37
        width: 17
        height: 17
        address: Clubs.online[post.record.userId] ? "clubs/icons/online" : "clubs/icons/offline"
    }
    Plate {
        id: bubble
        look: post.own ? "bubble own" : "bubble"
        x: post.own ? face.x - 16 - width : 68
        width: Math.min(post.width - 150, Math.ceil(Math.max(words.width, called.width + time.width + 20)) + 40)
        height: said.y + said.height + 10

        Plate {
            look: bubble.look + " tail"
            z: -1
            width: 17
            height: 17
            rotation: 45
            x: post.own ? bubble.width - 12 : -5
            y: 19
        }
        NameLabel {
            id: name
            x: 18
            y: 6
            width: bubble.width - time.width - 42
            text: author.name || Tr.text("clubs.someone")
            color: Ink.link
            font.pixelSize: Theme.size.least
        }
        Label {
            id: time
            x: bubble.width - width - 16
            y: 8
            text: post.record.time
            color: Ink.soft
            font.pixelSize: Theme.size.least
            wrapMode: Text.NoWrap
        }
        Label {
            id: said
            x: 18
            y: 27
            width: bubble.width - 36
            text: post.record.text
            fontSizeMode: Text.FixedSize
            wrapMode: Text.Wrap
        }
    }
    Repeater {
        model: Clubs.leader ? 1 : 0

        PinButton {
            x: post.own ? bubble.x - width - 4 : bubble.x + bubble.width + 4
            y: 6
            messageId: post.record.messageId
        }
    }
}

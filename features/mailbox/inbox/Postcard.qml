pragma ComponentBehavior: Bound

import QtQuick
import Casino.Inbox
import Casino.Ui

/// The picture side of a message.
TapPlate {
    id: card

    required property mailboxMessage message
    required property mailboxWords words
    property bool unfolded
    readonly property var colors: AssetManager.palette("mailbox")
    readonly property bool collects: message.headerShowsReward && message.hasGift
    /// What has no room here is read in the letter.
    readonly property string cutTitle: title.truncated ? words.title : ""
    readonly property string cutSubtitle: subtitle.truncated ? words.subtitle : ""
    readonly property string timeLeft: LocalizationManager.locale ? Format.readable(expiry.left, 4, Format.Hours) : ""

    signal toggled

    height: message.large ? 220 : 120
    animate: false
    clickSound: false
    holdThreshold: 0
    minTimeBetweenClicks: 0.5 // two quick taps would close what the first has opened
    onTapped: toggled()

    Accessible.role: Accessible.Button
    Accessible.name: words.title || words.sentDate
    Accessible.description: words.sentDate
    Accessible.onPressAction: card.click()

    Countdown { id: expiry; until: card.message.expiresAt }
    Rectangle { y: 5; width: card.width; height: card.height; radius: 14; color: Theme.color.ground; opacity: 0.6 }
    Rectangle {
        anchors.fill: parent
        radius: 14
        gradient: Gradient {
            GradientStop { position: 0; color: card.colors.frame[0] }
            GradientStop { position: 1; color: card.colors.frame[1] }
        }
    }
    Rectangle {
        id: sky
        anchors.fill: parent
        anchors.margins: 5
        radius: 10
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: Qt.darker(card.colors.skies[card.message.type], 1.8) }
            GradientStop { position: 1; color: card.colors.skies[card.message.type] }
        }

        RemoteImage { anchors.fill: parent; url: card.message.picture; fills: true; radius: sky.radius }
        Rectangle {
            width: parent.width * 0.64
            height: parent.height
            radius: sky.radius
            gradient: Gradient {
                orientation: Gradient.Horizontal
                GradientStop { position: 0.55; color: Qt.alpha(card.colors.scrim, 0.5) }
                GradientStop { position: 1; color: Qt.alpha(card.colors.scrim, 0) }
            }
        }
    }
    SkinableImage {
        x: 24
        y: 18
        address: "mailbox/postmark"
        visible: card.words.day !== ""
        rotation: -9

        Caption {
            x: 12
            y: 14
            width: 60
            height: 36
            text: card.words.day
            size: 29
            color: card.colors.postmark
        }
        Caption {
            x: 16; y: 46; width: 52; height: 20
            text: card.words.month
            family: Theme.font.text
            size: 15
            color: card.colors.postmark
        }
    }
    TextMetrics { id: oneLine; font.family: Theme.font.display; font.pixelSize: Theme.size.amount; text: card.words.title }
    Column { // two long texts share the card's height
        id: texts
        x: 124
        y: (card.height - height) / 2 - (scale < 1 ? 0 : 4)
        transformOrigin: Item.Left
        scale: Math.min(1, (card.height - 20) / height)
        width: card.message.headerShowsReward ? badge.x - x - Theme.space.tile : card.width * (card.message.large ? 0.52 : 0.56) - x
        spacing: 4

        Headline {
            id: title

            readonly property int fitting: 0.98 * Theme.size.amount * texts.width / Math.max(1, oneLine.width)

            width: parent.width
            text: card.words.title
            color: card.colors.letters
            // One line, as long as it can be large.
            font.pixelSize: card.message.large && fitting >= Theme.size.title ? Math.min(Theme.size.big, fitting)
                : card.message.large ? Theme.size.amount
                : card.message.headerShowsReward || oneLine.width > texts.width ? Theme.size.title
                : Theme.size.amount
            maximumLineCount: 2
            elide: Text.ElideRight
        }
        Label {
            id: subtitle
            width: parent.width
            text: card.words.subtitle
            color: card.colors.letters
            font.pixelSize: card.message.large ? Theme.size.section : Theme.size.text
            maximumLineCount: 2
            elide: Text.ElideRight
        }
    }
    Row {
        id: badge
        x: card.message.headerShowsReward ? card.width * 0.62 - width : buttons.x - width - Theme.space.tile
        y: (card.message.headerShowsReward ? 60 : buttons.y + 24) - height / 2

        Repeater {
            model: card.message.headerShowsReward ? 1 : 0
            RefundPlate { reward: RewardHelper.of(card.message.rewards)[0] }
        }
        Repeater {
            model: card.message.headerShowsLogo ? 1 : 0
            SenderLogo { }
        }
    }
    Row {
        id: buttons
        x: card.width - width - 18
        y: card.timeLeft || card.message.large ? 22 : 36
        spacing: Theme.space.tile

        Repeater {
            model: card.collects ? 1 : 0

            DefaultButton {
                y: -3
                width: 148
                height: 54
                kind: DefaultButton.Done
                text: Tr.text("mailbox.collect")
                busy: card.message.collecting
                onClicked: Mailbox.collect(card.message.id)
            }
        }
        IconButton {
            visible: !card.collects
            width: 48
            height: 48
            glyph: card.unfolded ? "up" : "down"
            name: Tr.text(card.unfolded ? "mailbox.fold" : "mailbox.unfold")
            minTimeBetweenClicks: card.minTimeBetweenClicks
            onClicked: card.toggled()
        }
        IconButton {
            width: 48
            height: 48
            glyph: "bin"
            name: Tr.text("mailbox.delete")
            onClicked: Mailbox.remove(card.message.id)
        }
    }
    TimeLeft { visible: text !== ""; x: card.width - width - 18; y: 80; text: card.timeLeft }
    SkinableImage { address: card.message.pinned ? "mailbox/pin" : ""; x: 92; y: -18; width: 48; height: 48 }
    // Who has read it may still forget what lies in it.
    Badge { x: -9; y: -9; text: card.message.alreadyRead && card.message.hasGift ? "!" : ""; size: Theme.size.small }
    UnreadDot { x: -7; y: -6; shown: !card.message.alreadyRead; Accessible.name: Tr.text("mailbox.unread") }
}

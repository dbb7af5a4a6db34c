pragma ComponentBehavior: Bound

import QtQuick
import Casino.Inbox
import Casino.Ui

/// The paper that unfolds below a postcard: its words, a stamp for each reward, and what can be done.
TapPlate {
    id: letter

    required property mailboxMessage message
    required property mailboxWords words
    /// Where the postcard has no room for all of them.
    property string title
    property string subtitle
    readonly property var colors: AssetManager.palette("mailbox")
    readonly property var rewards: LocalizationManager.locale ? RewardHelper.of(message.rewards) : []
    /// So much of it lies below the postcard.
    property real tucked: 16
    /// Beside a gift or a button a long text scrolls, so that these stay in sight.
    readonly property real textHeight: actions.height > 0 ? Math.min(text.height, 300) : text.height

    height: tucked + Math.max(132, textHeight + 44, stamps.height + 22, actions.height + 28)
    animate: false
    clickSound: false
    holdThreshold: 0

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("mailbox.fold_letter")
    Accessible.onPressAction: letter.click()

    Rectangle {
        anchors.fill: parent
        radius: 14
        gradient: Gradient {
            GradientStop { position: 0; color: letter.colors.paper[0] }
            GradientStop { position: 64 / letter.height; color: letter.colors.paper[1] }
            GradientStop { position: 1; color: letter.colors.paper[2] }
        }
    }
    Item {
        anchors.fill: parent
        anchors.topMargin: letter.tucked

        Flickable {
            id: page
            x: Theme.space.edge
            width: (stamps.visible ? stamps.x - 14 : actions.height > 0 ? actions.x : letter.width) - x - Theme.space.edge + 12 // for the mark
            height: letter.textHeight
            anchors.verticalCenter: parent.verticalCenter
            anchors.verticalCenterOffset: -4
            contentHeight: text.height
            interactive: contentHeight > height
            clip: interactive
            boundsBehavior: Flickable.StopAtBounds

            TapArea { visible: page.interactive }
            ScrollMark { list: page; color: letter.colors.ink; opacity: 0.4 }
            Column {
                id: text
                width: page.width - 12
                spacing: Theme.space.tile

                Headline { visible: letter.title !== ""; width: parent.width; text: letter.title; color: letter.colors.ink }
                Paragraph {
                    visible: letter.subtitle !== ""
                    width: parent.width
                    text: letter.subtitle
                    color: letter.colors.ink
                    font.bold: true
                }
                Paragraph { width: parent.width; text: letter.words.text; color: letter.colors.ink }
            }
        }
        Glyph {
            x: page.x + (text.width - width) / 2
            y: parent.height - 19
            width: 14
            height: 14
            name: "up"
            color: letter.colors.ink
            opacity: 0.4
        }
        Rectangle { visible: stamps.visible; x: stamps.x - 20; y: 16; width: 2; height: parent.height - 32; color: letter.colors.paper[0] }
        Grid {
            id: stamps
            visible: letter.rewards.length > 0
            x: actions.x - width - Theme.space.edge
            anchors.verticalCenter: parent.verticalCenter
            columns: 3
            spacing: 10

            Repeater {
                model: letter.rewards

                SkinableImage {
                    id: stamp

                    required property var modelData
                    required property int index

                    address: index === 0 ? "mailbox/stamp gold" : "mailbox/stamp"
                    width: 106
                    height: 110

                    Accessible.role: Accessible.StaticText
                    Accessible.name: modelData.plainPhrase

                    RewardPicture { x: 21; y: 3; width: 64; height: 64; reward: stamp.modelData }
                    Caption {
                        x: 8
                        y: 65
                        width: 90
                        height: 23
                        text: stamp.modelData.amountPlain
                        size: 20
                        color: letter.colors.gold
                    }
                    Caption {
                        x: 8
                        y: 86
                        width: 90
                        height: 16
                        text: stamp.modelData.countedName
                        size: 13
                        color: letter.colors.gold
                    }
                    Tick { visible: !letter.message.hasGift; x: 80; y: -4; width: 30; height: 30 }
                }
            }
        }
        Column {
            id: actions
            x: letter.width - width - 22
            width: 194
            anchors.verticalCenter: parent.verticalCenter
            spacing: Theme.space.tile

            DefaultButton {
                visible: letter.message.hasGift
                width: parent.width
                height: letter.message.hasAction ? Theme.measure.button : 72
                kind: DefaultButton.Primary
                text: (!letter.message.hasAction && letter.words.button) || Tr.text("mailbox.collect") // the words are the action's
                busy: letter.message.collecting
                onClicked: Mailbox.collect(letter.message.id)
            }
            Label {
                visible: stamps.visible && !letter.message.hasGift
                width: parent.width
                text: Tr.text("mailbox.collected_date", {collectionDate: letter.words.collectionDate})
                color: letter.colors.done
                fontSizeMode: Text.FixedSize
                horizontalAlignment: Text.AlignHCenter
            }
            DefaultButton {
                visible: letter.message.hasAction
                width: parent.width
                height: stamps.visible ? Theme.measure.button : 72
                kind: letter.message.hasGift ? DefaultButton.Secondary : DefaultButton.Primary
                text: letter.words.button || Tr.text("mailbox.open")
                onClicked: Mailbox.runAction(letter.message.id)
            }
        }
    }
}

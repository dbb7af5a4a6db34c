pragma ComponentBehavior: Bound

import QtQuick
import Casino.Calendars
import Casino.Ui

/// One pass: how many chips it brings in all, what else, and its price. Its other face lists everything.
Plate {
    id: card

    property passBox box
    property string title
    property string subTitle
    property bool told: false
    readonly property var cosmetic: RewardHelper.of(box.cosmetic)[0]
    readonly property var extras: RewardHelper.of(box.summary)

    look: box.best ? "best" : "card"
    opacity: box.disabled && !box.bought ? 0.5 : 1

    Headline {
        id: headline
        x: Theme.space.inner
        y: card.told ? 18 : 142
        width: parent.width - 2 * x
        text: card.title
        color: Ink.value
        font.pixelSize: card.told ? Theme.size.amount : Theme.size.big
        horizontalAlignment: Text.AlignHCenter
    }
    Item {
        width: parent.width
        height: buy.y - 12
        visible: !card.told

        Glow { anchors.horizontalCenter: parent.horizontalCenter; y: -30; width: 380; height: 220; color: Theme.color.art; opacity: 0.5 }
        SkinableImage {
            readonly property real side: card.cosmetic ? 78 : 134 // inside the wreath that comes with it

            anchors.horizontalCenter: parent.horizontalCenter
            y: 72 - side / 2
            width: side * 1.5
            height: side
            address: card.box.best ? "chips/6" : "chips/4"
        }
        RewardPicture {
            visible: card.cosmetic !== undefined
            anchors.horizontalCenter: parent.horizontalCenter
            y: 6
            width: 140
            height: 134
            reward: card.cosmetic
        }
        Paragraph {
            x: Theme.space.inner
            y: headline.y + headline.height
            width: parent.width - 2 * x
            text: card.subTitle
            lineHeight: 1
            horizontalAlignment: Text.AlignHCenter
        }
        Row {
            id: extras

            readonly property real side: Math.min(124, (card.width - 32 - spacing * 3) / Math.min(4, Math.max(1, more.count)))

            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height - height
            spacing: Theme.space.row

            Repeater {
                id: more
                model: card.extras.slice(0, 4)

                RewardTile {
                    required property var modelData

                    width: extras.side
                    height: 118
                    reward: modelData
                }
            }
        }
    }
    Flickable {
        x: Theme.space.inner
        y: headline.y + headline.height + 8
        width: parent.width - 2 * x
        height: buy.y - y - 12
        visible: card.told
        contentHeight: lines.height
        clip: true
        boundsBehavior: Flickable.StopAtBounds

        Column {
            id: lines
            width: parent.width
            spacing: Theme.space.row

            Repeater {
                model: card.box.rows

                Row {
                    id: line

                    required property passRow modelData

                    spacing: Theme.space.row

                    Repeater {
                        model: RewardHelper.of(line.modelData.rewards)

                        Well {
                            id: entry

                            required property var modelData

                            width: line.modelData.wide ? lines.width : (lines.width - line.spacing) / 2
                            height: 60

                            RewardPicture { x: 8; y: 6; width: 48; height: 48; reward: entry.modelData }
                            Column {
                                x: 62
                                width: parent.width - x - 8
                                anchors.verticalCenter: parent.verticalCenter

                                Label { id: amount; width: parent.width; text: PassTexts.amount(entry.modelData) }
                                Label {
                                    visible: text !== "" && !amount.text.includes(text)
                                    width: parent.width
                                    text: entry.modelData.countedName
                                    color: Ink.soft
                                    font.pixelSize: Theme.size.small
                                }
                            }
                        }
                    }
                }
            }
        }
    }
    Tick {
        visible: card.box.bought
        width: 64
        height: 64
        anchors.horizontalCenter: parent.horizontalCenter
        y: buy.y
        Accessible.role: Accessible.StaticText
        Accessible.name: Tr.text("calendars.owned")
    }
    BuyButton {
        id: buy
        visible: !card.box.bought && !card.box.disabled
        x: (parent.width - width) / 2
        y: parent.height - height - Theme.space.inner
        width: parent.width - 2 * Theme.space.edge
        height: 64
        tier: card.box.item.tier
        itemSlug: card.box.item.slug
    }
}

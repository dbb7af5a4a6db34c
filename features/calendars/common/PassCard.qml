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
    readonly property var extras: RewardHelper.of(box.summary)

    look: box.best ? "best" : "card"
    opacity: box.disabled && !box.bought ? 0.5 : 1

    Item {
        anchors { fill: parent; margins: 3 }
        clip: true
        visible: !card.told

        Beams {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 96 - height / 2
            width: 620
            height: 620
            color: card.box.best ? Theme.color.rays : Theme.color.art
            opacity: card.box.best ? 0.62 : 0.3
        }
        Glow {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 100 - height / 2
            width: 460
            height: 340
            color: card.box.best ? Theme.color.glowValue : Theme.color.art
            opacity: 0.8
        }
    }
    Headline {
        id: headline
        visible: card.told
        x: Theme.space.inner
        y: 18
        width: parent.width - 2 * x
        text: card.title
        color: Ink.value
        font.pixelSize: Theme.size.amount
        horizontalAlignment: Text.AlignHCenter
    }
    Item {
        width: parent.width
        height: buy.y - 10
        visible: !card.told

        // The pile is what is sold: it stands out of its card, up to the words above it.
        SkinableImage {
            anchors.horizontalCenter: parent.horizontalCenter
            y: total.y + 4 - 0.94 * height
            width: Math.min(card.box.best ? 290 : 240, (total.y + 24) / 0.75)
            height: width
            address: card.box.best ? "chips/6" : "chips/4"
        }
        Lettering {
            id: total
            anchors.horizontalCenter: parent.horizontalCenter
            y: parts.y - height - 2
            width: Math.min(implicitWidth, parent.width - 2 * Theme.space.inner)
            size: 46
            text: card.title
        }
        Paragraph {
            id: parts
            x: Theme.space.inner
            y: goods.y - height - 8
            width: parent.width - 2 * x
            text: card.subTitle
            lineHeight: 1
            horizontalAlignment: Text.AlignHCenter
        }
        Row {
            id: goods

            /// What the avatar gets is a gift of its own. More than four are told of behind "All it brings".
            readonly property var shown: [...RewardHelper.of(card.box.cosmetic), ...card.extras].slice(0, 4)

            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height - height
            height: 112
            spacing: shown.length > 3 ? 8 : Theme.space.tile

            Repeater {
                model: goods.shown

                RewardTile {
                    id: good

                    required property var modelData

                    look: "tray"
                    width: Math.min(124, (card.width - 32 - goods.spacing * (goods.shown.length - 1)) / goods.shown.length)
                    height: goods.height
                    reward: modelData
                    amount: framesAvatar ? "" : told.amountPlain
                    // Side by side four are too narrow for their names, which stand behind "All it brings".
                    text: width < 90 ? "" : amount ? told.countedName : told.name

                    readonly property bool framesAvatar: modelData.key === "cosmetic" && modelData.kind.toLowerCase() === "frame"

                    // On whom it is to be seen.
                    Avatar {
                        visible: good.framesAvatar
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: 21
                        width: 40
                        player: ({avatarUrl: look.picture})

                        AvatarLook { id: look; own: true }
                    }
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

                                Label {
                                    id: amount
                                    width: parent.width
                                    text: PassTexts.amount(entry.modelData)
                                    wrapMode: Text.NoWrap
                                    scale: Math.min(1, width / Math.max(1, contentWidth)) // its icons don't shrink with the words
                                    transformOrigin: Item.Left
                                }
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

pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// One pass: what it brings at a glance, and all of it on its other side.
Item {
    id: card

    required property journeyPlusShopItem item
    readonly property int number: JourneyWorlds.passNumber(item.slug)
    readonly property bool owned: Array.from(JourneyWorlds.plusPasses).includes(item.slug)
    readonly property var rewards: RewardHelper.of(item.goods)
    readonly property var brief: rewards.filter(reward => reward.key.startsWith("journey4plus") || reward.key === "cosmetic").slice(0, 5)
    /// Seconds that each half of a turn takes.
    property real doFadeDuration: 0.25
    property bool turned: false

    function turn(wanted: bool) {
        flip.complete();
        flip.wanted = wanted;
        flip.start();
    }

    width: 262

    transform: Rotation { id: rotation; origin.x: card.width / 2; axis { x: 0; y: 1; z: 0 } }
    SequentialAnimation {
        id: flip
        property bool wanted: false
        NumberAnimation { target: rotation; property: "angle"; to: 90; duration: card.doFadeDuration * 1000; easing.type: Easing.OutQuad }
        PropertyAction { target: card; property: "turned"; value: flip.wanted }
        PropertyAction { target: facts; property: "contentY"; value: 0 }
        NumberAnimation { target: rotation; property: "angle"; to: 0; duration: card.doFadeDuration * 1000; easing.type: Easing.OutQuad }
    }
    Glow {
        anchors.centerIn: parent
        width: card.width * 1.5
        height: card.height * 1.1
        color: AssetManager.color("journeyworlds/palette/plus")
        opacity: 0.2 + 0.2 * card.number
    }
    Plate {
        look: card.number === 3 ? "best" : "panel"
        anchors.fill: parent
    }
    SkinableImage {
        address: "journeyworlds/plus/offers-season/new-plus-pass" + Math.min(3, card.number)
        anchors.horizontalCenter: parent.horizontalCenter
        y: card.turned ? -34 : -18
        width: card.turned ? 150 : 230
        height: card.turned ? 130 : 200
    }
    Headline {
        x: 16
        y: card.turned ? 92 : 182
        width: parent.width - 2 * x
        horizontalAlignment: Text.AlignHCenter
        text: Tr.text("journey-worlds.plus_pass", {tier: card.number})
    }
    Flickable {
        id: facts
        x: 14
        y: card.turned ? 132 : 222
        width: parent.width - 2 * x
        height: parent.height - y - 88
        contentHeight: card.turned ? details.height : glance.height
        interactive: contentHeight > height + 1
        clip: interactive
        boundsBehavior: Flickable.StopAtBounds

        Column {
            id: glance
            visible: !card.turned
            width: facts.width
            spacing: 6

            Repeater {
                model: card.brief

                Plate {
                    id: row
                    required property var modelData
                    look: "row"
                    width: parent?.width ?? 0
                    height: Math.min(58, (facts.height + glance.spacing) / card.brief.length - glance.spacing)

                    RewardPicture { reward: row.modelData; x: 8; y: 6; width: 46; height: row.height - 12 }
                    Label {
                        x: 62
                        width: parent.width - x - 6
                        height: parent.height
                        verticalAlignment: Text.AlignVCenter
                        font.pixelSize: Theme.size.tile
                        fontSizeMode: Text.Fit
                        lineHeight: 0.9
                        text: {
                            const reward = row.modelData;
                            return reward.key === "journey4pluspass" ? Tr.text("journey-worlds.plus-unlocked")
                                : reward.key === "journey4pluskeys"
                                ? Tr.text("rewards.counted", {amount: reward.amountShort, name: reward.name})
                                : reward.key === "cosmetic" ? reward.name
                                : reward.key === "journey4pluskeysstorage"
                                ? Tr.text("journey-worlds.keys_stored", {value: reward.amountShort})
                                : reward.amountText || reward.name;
                        }
                    }
                }
            }
        }
        Column {
            id: details
            visible: card.turned
            width: facts.width
            spacing: 8

            Paragraph {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                text: Tr.text("journey-worlds.pass_description", {number: JourneyWorlds.season.seasonNumber})
                    + (card.owned ? "" : " " + Tr.text("journey-worlds.buy_now"))
            }
            Grid {
                columns: 2
                spacing: 6

                Repeater {
                    model: card.turned ? card.rewards : []

                    RewardTile {
                        id: tile
                        required property var modelData
                        width: (card.width - 34) / 2
                        height: 92
                        reward: modelData
                        // Its own name would take two lines there, and the picture's room.
                        Binding on text {
                            when: card.width < 260 && tile.modelData.key === "journey4pluskeyproduction"
                            value: Tr.text("rewards.journey4pluskeys", {count: 5})
                        }
                    }
                }
            }
        }
    }
    IconButton {
        glyph: card.turned ? "back" : "help"
        name: Tr.text(card.turned ? "journey-worlds.pass_front" : "journey-worlds.pass_details", {tier: card.number})
        width: 44
        height: 44
        x: card.width - width - 10
        y: 10
        onClicked: card.turn(!card.turned)
    }
    BuyButton {
        visible: !card.owned
        x: 16
        y: card.height - height - 16
        width: parent.width - 32
        height: 64
        tier: card.item.mobileUsdPrice
        itemSlug: card.item.slug
    }
    Plate {
        visible: card.owned
        look: "pill done"
        x: 16
        y: card.height - height - 20
        width: parent.width - 32
        height: 52

        Tick { x: 14; y: 9; width: 34; height: 34 }
        Caption {
            x: 52
            width: parent.width - 66
            height: 52
            text: Theme.buttonText(Tr.text("journey-worlds.pass_owned"))
            size: 24
            color: Ink.main
        }
    }
}

pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

Item {
    id: page

    readonly property var offers: [
        { amount: "60,000,000", was: 9999, more: "+100 %", tier: 7999, flag: Words.say("BEST VALUE") },
        { amount: "24,000,000", was: 4999, more: "+60 %", tier: 3999 },
        { amount: "10,500,000", was: 2499, more: "+40 %", tier: 1999 },
        { amount: "4,800,000", was: 1299, more: "+20 %", tier: 999, flag: Words.say("MOST LOVED") },
        { amount: "2,200,000", was: 649, more: "+10 %", tier: 499 },
        { amount: "800,000", was: 0, more: "", tier: 499, subscription: "daily_login_bonus_chips_medium" }
    ]

    Lettering { x: 24; y: 16; look: "title"; text: Theme.buttonText(Words.say("Shop")); size: Theme.size.screen }
    Tabs { x: 216; y: 16; width: 352; model: ["Chips", Words.say("Jokers"), Words.say("Passes")] }
    Wallet { x: 800; y: 16; width: 244; canGetMore: false }
    WalletJoker { x: 1076; y: 16; width: 108; canGetMore: false }
    CloseButton { x: 1204; y: 12 }
    Plate {
        look: "offer"
        x: 24
        y: 92
        width: 340
        height: 604

        Lettering {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 30
            width: 290
            size: 48
            text: Theme.buttonText(Words.say("Moonlight\nchest"))
        }
        Beams { anchors.centerIn: parent; width: 336; height: 336; opacity: 0.6 }
        SkinableImage { anchors.horizontalCenter: parent.horizontalCenter; y: 150; width: 220; height: 220; address: "chips/6" }
        Headline {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 350
            text: "25,000,000"
            color: Ink.value
            font.pixelSize: Theme.size.big
        }
        Label { anchors.horizontalCenter: parent.horizontalCenter; y: 394; text: Words.say("and 60 jokers") }
        TimeLeft { anchors.horizontalCenter: parent.horizontalCenter; y: 428; width: 200; height: 40; text: "00:41:27"; size: 20 }
        DiscountBuyButton {
            id: chest
            x: 28
            y: 508
            width: 284
            height: 72
            tier: 999
            wasTier: 2999
            itemSlug: "gallery-chest"
            name: Words.say("Moonlight\nchest").replace("\n", " ") + ", " + text
            showSummary: false
            onBought: rewards => RewardFlights.send(rewards, chest)
        }
    }
    Repeater {
        model: page.offers

        Card {
            id: card
            required property var modelData
            required property int index
            x: 384 + index % 3 * 296
            y: 92 + Math.floor(index / 3) * 314
            width: 280
            height: 290
            best: index === 0

            Glow { anchors.horizontalCenter: parent.horizontalCenter; y: -30; width: 260; height: 240; opacity: 0.4 }
            SkinableImage {
                anchors.horizontalCenter: parent.horizontalCenter
                y: -8
                width: 166
                height: 166
                address: "chips/" + (6 - card.index)
            }
            Headline {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 150
                text: card.modelData.amount
                color: Ink.value
                font.pixelSize: Theme.size.amount
            }
            DiscountBuyButton {
                id: buy
                x: 30
                y: 219
                width: 220
                tier: card.modelData.tier
                wasTier: card.modelData.was
                gain: card.modelData.more
                itemSlug: subscriptionId ? "gallery-subscription" : "gallery-chips-" + tier
                subscriptionId: card.modelData.subscription ?? ""
                showSummary: false
                onBought: rewards => RewardFlights.send(rewards, buy)
            }
            Badge { x: 14; y: -12; text: card.modelData.flag ?? ""; kind: card.index === 0 ? Badge.Best : Badge.Count; size: 15 }
        }
    }
}

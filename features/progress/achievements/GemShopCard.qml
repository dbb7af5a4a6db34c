import QtQuick
import Casino.Achievements
import Casino.TrophyShop
import Casino.Ui

/// One of the goods, on velvet.
TurningCard {
    id: card

    required property trophyItem record
    readonly property var rewards: RewardHelper.of(record.rewards)
    readonly property var reward: rewards[0]
    readonly property string name: reward.plainPhrase
    readonly property string rank: Tr.named("achievements.rank_" + record.neededRank, String(record.neededRank))
    readonly property var colors: AssetManager.palette("achievements")
    /// Just bought: nothing but the reward, in its light.
    property bool onlyReward: false
    readonly property bool forSale: !record.isRankTooLow && !record.isSoldOut && !record.isTooDear

    width: 216
    height: 428
    enabled: !turning && !purchase.running
    onTurned: flip.play()
    Component.onCompleted: entry.start()

    Connections {
        target: Achievements.shop

        function onItemBought(id) {
            if (id !== card.record.id)
                return;
            card.onlyReward = true;
            card.turnTo(TurningCard.Front);
            purchase.restart();
        }
    }
    SkinableAudioInjector { id: flip; address: "achievements/flip" }
    SkinableAudioInjector { id: chime; address: "achievements/chime" }

    faces: [
        TapPlate {
            id: front
            visible: card.seen === TurningCard.Front
            anchors.fill: parent
            look: ""
            interactable: card.forSale || card.record.isRankTooLow
            onTapped: {
                card.buySideWanted();
                card.turnTo(card.record.isRankTooLow ? TurningCard.Rank : TurningCard.Buy);
            }

            Accessible.role: Accessible.Button
            Accessible.name: card.name
                + ", "
                + (
                    card.record.isRankTooLow ? Tr.text("achievements.shop_rank_short", {rank: card.rank})
                        : card.record.isSoldOut ? sold.text
                        : Tr.text(
                            card.record.isTooDear ? "achievements.shop_too_dear" : "achievements.shop_price",
                            {amount: card.record.priceText}
                        )
                )
            Accessible.onPressAction: front.click()

            SkinableImage { x: -8; y: -8; address: card.forSale || card.onlyReward ? "achievements/goods" : "achievements/goods dim" }
            Rays { visible: card.onlyReward; anchors.centerIn: picture; width: 380; height: 380 }
            RewardPicture {
                id: picture
                x: 38
                y: 62
                width: 140
                height: 140
                reward: card.reward
                counted: true
                opacity: card.forSale || card.onlyReward ? 1 : 0.55
            }
            Amount {
                x: 14
                y: 244
                width: card.width - 28
                horizontalAlignment: Text.AlignHCenter
                text: card.reward.amountText
                font.pixelSize: Theme.size.amount
                color: card.colors.gold
            }
            Caption {
                x: 14
                y: 288
                width: card.width - 28
                height: 26
                text: card.reward.countedName
                family: Theme.font.text
                size: Theme.size.text
                color: card.colors.ice
            }
            Plate {
                visible: !card.onlyReward && !card.record.isSoldOut
                look: card.forSale ? "price" : "pill"
                x: 24
                y: 344
                width: card.width - 48
                height: Theme.measure.button

                Row {
                    anchors { centerIn: parent; verticalCenterOffset: card.forSale ? -2 : 0 }
                    spacing: Theme.space.row

                    SkinableImage { width: 34; height: 34; address: "icons/gem"; grey: !card.forSale }
                    Caption {
                        anchors.verticalCenter: parent.verticalCenter
                        text: card.record.priceText
                        size: Theme.size.title
                        color: Ink.main
                    }
                }
            }
            Plate {
                visible: card.record.isSoldOut && !card.onlyReward
                look: "pill"
                x: 24
                y: 350
                width: card.width - 48
                height: 44

                Caption {
                    id: sold
                    anchors { fill: parent; margins: 6 }
                    text: Tr.text("achievements.shop_sold_out")
                    size: Theme.size.tile
                    color: Ink.main
                }
            }
            SkinableImage { visible: card.record.isSoldOut && !card.onlyReward; anchors.centerIn: picture; address: "achievements/sold" }
            SkinableImage {
                visible: card.record.isRankTooLow && !card.onlyReward
                x: 62
                y: 80
                width: 92
                height: 104
                address: Achievements.rankPicture(card.record.neededRank)

                SkinableImage { x: 62; y: 72; width: 38; height: 38; address: "icons/lock" }
            }
        },
        TapPlate {
            id: info
            visible: front.visible && !card.onlyReward
            look: "badge rank"
            x: card.width - 42
            y: 10
            width: 34
            height: 34
            onTapped: card.turnTo(TurningCard.Info)

            Accessible.role: Accessible.Button
            Accessible.name: Tr.text("achievements.shop_about", {name: card.name})
            Accessible.onPressAction: info.click()

            Caption { anchors.fill: parent; text: "i"; size: Theme.size.section; color: Ink.main }
        },
        Badge {
            visible: text !== "" && front.visible
            x: -8
            y: -8
            kind: Badge.Best
            size: Theme.size.text
            text: card.record.amountLeft > 0 && !card.record.isRankTooLow && !card.onlyReward ? card.record.amountLeft + "x" : ""
        },
        Item {
            visible: !front.visible
            anchors.fill: parent

            SkinableImage { x: -8; y: -8; address: "achievements/goods back" }
            SkinableImage {
                visible: card.seen === TurningCard.Rank
                anchors.horizontalCenter: parent.horizontalCenter
                y: 26
                address: Achievements.rankPicture(card.record.neededRank)
            }
            RewardPicture { visible: card.seen === TurningCard.Buy; x: 48; y: 26; width: 120; height: 120; reward: card.reward }
            Label {
                x: 18
                y: card.seen === TurningCard.Info ? 24 : 158
                width: parent.width - 2 * x
                height: (card.seen === TurningCard.Buy ? 274 : 344) - y
                text: card.seen === TurningCard.Info ? card.record.description
                    : card.seen === TurningCard.Rank ? Tr.text("achievements.shop_rank", {rank: card.rank})
                    : card.name
                color: card.colors.light
                font.pixelSize: Theme.size.tile
                fontSizeMode: Text.Fit
                minimumPixelSize: Theme.size.least
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
            }
            DefaultButton {
                visible: card.seen === TurningCard.Buy
                x: 18
                y: 282
                width: parent.width - 2 * x
                height: 64
                kind: DefaultButton.Price
                icon: "icons/gem"
                text: card.record.priceText
                name: `${Tr.text("achievements.buy")}, ${Tr.text("achievements.shop_price", {amount: card.record.priceText})}`
                disabled: !card.forSale
                follows: Achievements.shop.buying
                onClicked: Achievements.shop.buy(card.record.id)
            }
            DefaultButton {
                x: 18
                y: 362
                width: parent.width - 2 * x
                height: 48
                text: Tr.text(card.seen === TurningCard.Buy ? "achievements.cancel" : "achievements.back")
                onClicked: card.turnTo(TurningCard.Front)
            }
        },
        SkinableImage { id: glitter; x: -22; y: -16; opacity: 0; address: "achievements/glitter" }
    ]
    ParticleFlight {
        id: spent
        anchors.fill: parent
        mode: ParticleFlight.Fountain
        points: [Qt.point(108, 370)]
        pictures: ["icons/gem"]
        size: 30
        spawnCount: 14
        spread: 120
        interval: 20
        reach: Qt.size(200, 120)
        shortest: 500
        longest: 900
    }

    SequentialAnimation {
        id: entry

        PauseAnimation { duration: 100 + Math.random() * 650 }
        PropertyAction { target: card.holder; property: "opacity"; value: 1 }
        NumberAnimation { target: card; property: "angle"; from: -90; to: 0; duration: 250; easing.type: Easing.OutQuad }
    }
    SequentialAnimation {
        id: purchase

        PauseAnimation { duration: 500 }
        ScriptAction {
            script: {
                chime.play();
                spent.play();
                RewardFlights.send(card.rewards, card);
            }
        }
        OpacityAnimator { target: glitter; from: 1; to: 0; duration: 1000 }
        ParallelAnimation {
            NumberAnimation { target: picture; property: "y"; to: -90; duration: 1000; easing.type: Easing.InOutQuad }
            NumberAnimation { target: picture; property: "scale"; to: 1.25; duration: 1000 }
            SequentialAnimation {
                PauseAnimation { duration: 500 }
                NumberAnimation { target: card.holder; property: "opacity"; to: 0; duration: 500 }
            }
        }
        PauseAnimation { duration: 500 }
        ScriptAction {
            script: {
                card.onlyReward = false;
                picture.y = 62;
                picture.scale = 1;
                entry.start();
            }
        }
    }
}

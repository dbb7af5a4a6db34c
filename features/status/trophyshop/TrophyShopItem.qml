import QtQuick
import Casino.TrophyShop
import Casino.Ui

/// A card of the shop. It turns to its description or to its buy side, and flies off when it is bought.
Item {
    id: card

    enum Side { Front, Info, Buy }

    required property trophyItem record
    /// Where it flies in from, seen from its place.
    property point source
    readonly property var rewards: RewardHelper.of(record.rewards)
    readonly property var reward: rewards[0]
    readonly property string name: Markup.plain(reward.name + " " + reward.amountText)
    /// The side that it shows or is turning to, and the one that is seen.
    property int side: TrophyShopItem.Front
    property int seen: TrophyShopItem.Front
    property bool onlyReward: false

    signal buySideWanted

    function turnTo(wanted: int) {
        side = wanted;
        turn.restart();
    }
    function showSide() {
        seen = side;
    }
    function leaveBuySide() {
        if (side === TrophyShopItem.Buy)
            turnTo(TrophyShopItem.Front);
    }

    width: 184
    height: 248
    z: purchase.running || entry.running ? 1 : 0
    enabled: !turn.running && !purchase.running && !entry.running
    Component.onCompleted: entry.start()

    Connections {
        target: TrophyShop

        function onItemBought(id) {
            if (id !== card.record.id)
                return;
            card.onlyReward = true;
            card.turnTo(TrophyShopItem.Front);
            purchase.restart();
        }
    }
    SkinableAudioInjector { id: flick; address: "premiumshop/audio/flick" }
    SkinableAudioInjector { id: cheer; address: "premiumshop/audio/bought" }

    Item {
        id: holder
        width: card.width
        height: card.height
        opacity: 0
        transform: Rotation { id: swing; origin { x: card.width / 2; y: card.height / 2 } axis { x: 0; y: 1; z: 0 } }

        TrophyCardFront {
            visible: card.seen === TrophyShopItem.Front
            anchors.fill: parent
            item: card.record
            reward: card.reward
            name: card.name
            onlyReward: card.onlyReward
            onInfoClicked: card.turnTo(TrophyShopItem.Info)
            onTapped: {
                card.buySideWanted();
                card.turnTo(TrophyShopItem.Buy);
            }
        }
        TrophyCardBack {
            visible: card.seen !== TrophyShopItem.Front
            anchors.fill: parent
            item: card.record
            reward: card.reward
            sells: card.seen === TrophyShopItem.Buy
            onClosed: card.turnTo(TrophyShopItem.Front)
        }
        SkinableImage { id: shine; x: -28; y: -20; opacity: 0; address: "premiumshop/shine" }
    }

    SequentialAnimation {
        id: turn

        ScriptAction { script: flick.play() }
        NumberAnimation { target: swing; property: "angle"; to: 90; duration: 250; easing.type: Easing.InQuad }
        ScriptAction { script: card.showSide() }
        NumberAnimation { target: swing; property: "angle"; from: -90; to: 0; duration: 250; easing.type: Easing.OutQuad }
    }
    SequentialAnimation {
        id: entry

        property bool fresh: false

        PauseAnimation { duration: entry.fresh ? 0 : Math.random() * 300 }
        ParallelAnimation {
            NumberAnimation { target: holder; property: "x"; from: card.source.x; to: 0; duration: 450; easing.type: Easing.OutCubic }
            NumberAnimation { target: holder; property: "y"; from: card.source.y; to: 0; duration: 450; easing.type: Easing.OutCubic }
            NumberAnimation { target: holder; property: "scale"; from: 0; to: 1; duration: 450; easing.type: Easing.OutBack }
            NumberAnimation { target: holder; property: "rotation"; from: entry.fresh ? 90 : 0; to: 0; duration: 450 }
            NumberAnimation { target: holder; property: "opacity"; from: 0; to: 1; duration: 200 }
        }
    }
    SequentialAnimation {
        id: purchase

        PauseAnimation { duration: 500 }
        ScriptAction {
            script: {
                cheer.play();
                RewardFlights.send(card.rewards, card);
            }
        }
        NumberAnimation { target: holder; property: "y"; to: 50; duration: 250; easing.type: Easing.OutQuad }
        ParallelAnimation {
            NumberAnimation { target: holder; property: "y"; to: -150; duration: 750; easing.type: Easing.OutCubic }
            NumberAnimation { target: holder; property: "opacity"; to: 0; duration: 500; easing.type: Easing.InQuad }
            NumberAnimation { target: shine; property: "opacity"; from: 1; to: 0; duration: 750 }
        }
        ScriptAction {
            script: {
                card.onlyReward = false;
                entry.fresh = true;
                entry.restart();
            }
        }
    }
}
